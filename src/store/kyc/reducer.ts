import { deepSetIfChanged } from '~/lib/path';
import { decimal } from '~/lib/quantityRules';
import { open, text } from '~/lib/schema';
import { rehydrate } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { WALLET_REPLACED } from '../wallets/actions';
import {
  UPDATE_KYC_STATUS_SUCCESS,
  UPDATE_LANDING_PAGE_SUCCESS,
  UPDATE_RATE_SUCCESS,
  UPDATE_VERIFICATION_DATA,
  type updateKycStatusSuccess,
  type updateLandingPageSuccess,
  type updateRateSuccess,
  type updateVerificationData,
} from './actions';
import { type KycStatus, knownStatus } from './status';

export const STATE_KEY = 'kyc';

export type KycState = {
  readonly status: KycStatus | undefined;
  /** What one Ether costs in Swiss francs, as decimal text. */
  readonly rateEthChf: string | undefined;
  /** What the user will sign, to show that the address is theirs. */
  readonly verificationData: string | undefined;
  /** Where the identity service explains itself. */
  readonly url: string | undefined;
};

export const INITIAL_STATE: KycState = {
  status: undefined,
  rateEthChf: undefined,
  verificationData: undefined,
  url: undefined,
};

const readStored = open({ status: knownStatus, rateEthChf: decimal, verificationData: text, url: text });

/** A reset of the application keeps all of it: the next answers take its place. */
export default buildReducerForActions(INITIAL_STATE, {
  [UPDATE_KYC_STATUS_SUCCESS]: (state, { payload }: ReturnType<typeof updateKycStatusSuccess>) =>
    deepSetIfChanged(state, 'status', payload.status),
  [UPDATE_RATE_SUCCESS]: (state, { payload }: ReturnType<typeof updateRateSuccess>) =>
    deepSetIfChanged(state, 'rateEthChf', payload.rate),
  [UPDATE_LANDING_PAGE_SUCCESS]: (state, { payload }: ReturnType<typeof updateLandingPageSuccess>) =>
    deepSetIfChanged(state, 'url', payload.url),
  [UPDATE_VERIFICATION_DATA]: (state, { payload }: ReturnType<typeof updateVerificationData>) =>
    deepSetIfChanged(state, 'verificationData', payload.data),
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE, readStored),
  [WALLET_REPLACED]: ({ rateEthChf, url }) => ({ ...INITIAL_STATE, rateEthChf, url }),
});
