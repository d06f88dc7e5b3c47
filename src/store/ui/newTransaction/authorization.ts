import { call, put, type SagaGenerator, take } from 'typed-redux-saga';
import { type Authorization, isAuthorizationRequired, isAuthorizedToParticipate } from '~/api/offerings';
import type { Asset } from '~/lib/asset';
import type { TxParams } from '~/lib/txParams';
import { kycRequiredModal } from '../../kyc/dialogs';
import { popPage, pushPage, resetPageStack } from '../../navigator/actions';
import { showDialog } from '../../notifications/actions';
import type { Action } from '../../shared/actions';
import { inTime } from '../../shared/inTime';
import type { Dispatch } from '../../shared/requests';
import { underLoading } from '../underLoading';
import {
  fillInAuthAutomatically,
  proceedToKyc,
  skipAuthorizationToken,
  skipKycAndAuthorizationToken,
} from './authorizationActions';

/**
 * Some token sales take Ether only from those whom they know, or with their own word on the sender as the payment's data.
 * The user decides what to do about it. Gives the payment as it is to be sent, or nothing when it is not.
 */
export function* authorize(
  dispatch: Dispatch,
  payment: TxParams,
  asset: Asset,
): SagaGenerator<TxParams | undefined> {
  const authorization = yield* underLoading(() => ask(payment));
  if (authorization === 'not required') return payment;
  if (authorization === 'unknown') return undefined;
  if (authorization.authorized) return yield* offerToken(payment, authorization);
  return yield* offerVerification(dispatch, payment, asset);
}

function* ask({ from, to = '' }: TxParams): SagaGenerator<Authorization | 'not required' | 'unknown'> {
  try {
    const isRequired = yield* call(isAuthorizationRequired, to);
    if (!isRequired) return 'not required';
  } catch (error) {
    // A sale service that is away must not hold up all other payments.
    console.error(error);
    return 'not required';
  }
  try {
    return yield* inTime(() => call(isAuthorizedToParticipate, from, to));
  } catch (error) {
    console.error(error);
    return 'unknown';
  }
}

function* offerToken(payment: TxParams, { authorizationToken }: Authorization): SagaGenerator<TxParams> {
  yield* put(pushPage({ name: 'RC_USER_VERIFIED' }));
  const { type } = yield* take<Action>([fillInAuthAutomatically.type, skipAuthorizationToken.type]);
  yield* put(popPage());
  return type === fillInAuthAutomatically.type ? { ...payment, data: authorizationToken } : payment;
}

function* offerVerification(
  dispatch: Dispatch,
  payment: TxParams,
  { address, blockchain }: Asset,
): SagaGenerator<TxParams | undefined> {
  yield* put(pushPage({ name: 'RC_USER_NOT_VERIFIED' }));
  const { type } = yield* take<Action>([proceedToKyc.type, skipKycAndAuthorizationToken.type]);
  if (type === skipKycAndAuthorizationToken.type) {
    yield* put(popPage());
    return payment;
  }
  yield* put(
    resetPageStack([{ name: 'YOUR_ASSETS' }, { name: 'ASSET_DETAILS', props: { address, blockchain } }]),
  );
  yield* put(showDialog(kycRequiredModal(dispatch)));
  return undefined;
}
