/*
 * Folds lists of actions through the kyc reducer and reads the result through six selectors, so
 * that both sides are checked together.
 */
import { expect, test } from 'vitest';
import { reset } from '../core/actions';
import type { Action } from '../shared/actions';
import { walletReplaced } from '../wallets/actions';
import {
  updateKycStatusSuccess,
  updateLandingPageSuccess,
  updateRateSuccess,
  updateVerificationData,
} from './actions';
import reduce from './reducer';
import {
  getLandingPage,
  getRate,
  getStatusId,
  getTier,
  getVerificationData,
  isKycActionable,
} from './selectors';
import { KYC_STATUSES } from './status';

/**
 * Without a slice this shows the selectors' defaults; results come in the order of this list.
 */
const read = (kyc?: ReturnType<typeof reduce>) =>
  [getStatusId, getTier, isKycActionable, getVerificationData, getRate, getLandingPage].map((select) =>
    select({ kyc }),
  );

test('another wallet inherits no status, a reset keeps it', () => {
  const run = (actions: readonly Action[]) => actions.reduce(reduce, reduce(undefined, { type: '' }));
  // The reset comes last, when each field is filled, so anything it cleared would show in the
  // second expectation.
  const known = [
    updateKycStatusSuccess(KYC_STATUSES.tier_2),
    updateVerificationData('sign me'),
    updateRateSuccess('3000.5'),
    updateLandingPageSuccess('https://id.example/'),
    reset(),
  ];
  expect(read()).toEqual(['not_verified', 0, false, '', 0, '']);
  expect(read(run(known))).toEqual(['tier_2', 2, true, 'sign me', '3000.5', 'https://id.example/']);
  // Status and text to sign go with the old wallet; rate and landing page do not depend on it.
  expect(read(run([...known, walletReplaced()]))).toEqual([
    ...['not_verified', 0, false, ''],
    ...['3000.5', 'https://id.example/'],
  ]);
});
