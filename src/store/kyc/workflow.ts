/*
 * Connects the actions of the identity verification to the calls that answer them. The handlers
 * wrapped in answerAll fetch or send something and return the action that tells the result. Events
 * of the wallet and the application merely put request actions, so automatic refreshes take the
 * same path as requested ones. The text that verify signs comes from the store, where a visit to
 * the identity page has put it, so that visit has to come first.
 */
import { eventChannel } from 'redux-saga';
import { call, put, type SagaGenerator, select, take } from 'typed-redux-saga';
import { fetchCurrentCurrencyRates } from '~/api/currencyRates';
import { fetchAddressVerification, fetchKycLandingPage, fetchKycStatus, sendTierOneEmail } from '~/api/kyc';
import { ETHEREUM } from '~/lib/asset';
import { get } from '~/lib/path';
import { toRpcSig } from '~/lib/signature';
import { followReturns } from '~/native/application';
import { isDevelopmentBrowser } from '~/native/device';
import { getAdapters } from '~/wallet/adapters';
import { APP_READY } from '../core/actions';
import { answerAll } from '../shared/answer';
import type { Services } from '../shared/services';
import { start, takeEvery, takeLatest } from '../shared/supervisor';
import { INIT_WALLET_SUCCESS, RESUME_WALLET, RESUME_WALLET_SUCCESS } from '../wallets/actions';
import { forThisWallet } from '../wallets/forThisWallet';
import { requireAddress } from '../wallets/requireAddress';
import { getAddress } from '../wallets/selectors';
import {
  OPEN_KYC,
  OPEN_URL_WITH_KYC,
  type openKyc,
  type openUrlWithKyc,
  RESEND_EMAIL_CONFIRMATION_REQUEST,
  type resendEmailConfirmation,
  resendEmailConfirmationFailure,
  resendEmailConfirmationSuccess,
  UPDATE_KYC_STATUS_REQUEST,
  UPDATE_LANDING_PAGE_REQUEST,
  UPDATE_RATE_REQUEST,
  updateKycStatus,
  updateKycStatusFailure,
  updateKycStatusSuccess,
  updateLandingPage,
  updateLandingPageFailure,
  updateLandingPageSuccess,
  updateRate,
  updateRateFailure,
  updateRateSuccess,
  VERIFY_ADDRESS_REQUEST,
  type verifyAddress,
  verifyAddressFailure,
  verifyAddressSuccess,
} from './actions';
import { getVerificationData } from './selectors';
import { toSignableBytes } from './signableText';
import { normalizeStatus } from './status';
import { onOpenKyc, onOpenUrlWithKyc } from './visit';

/** Knows how far the user's identity is verified, and leads through the verification. */
export default function* kyc({ dispatch }: Services): SagaGenerator<void> {
  // The status, and the proof in verify, depend on the wallet's address, hence forThisWallet; rate
  // and landing page do not and go without it.
  yield* takeLatest(UPDATE_KYC_STATUS_REQUEST, answerAll(updateKycStatusFailure, forThisWallet(fetchStatus)));
  yield* takeLatest(UPDATE_RATE_REQUEST, answerAll(updateRateFailure, fetchRate));
  yield* takeLatest(UPDATE_LANDING_PAGE_REQUEST, answerAll(updateLandingPageFailure, fetchLandingPage));
  // Who presses twice gets one page, and that one is heard.
  yield* takeLatest(
    [OPEN_KYC, OPEN_URL_WITH_KYC],
    (action: ReturnType<typeof openKyc | typeof openUrlWithKyc>) =>
      action.type === OPEN_KYC ? onOpenKyc(dispatch) : onOpenUrlWithKyc(action.payload.url),
  );
  yield* takeLatest(VERIFY_ADDRESS_REQUEST, answerAll(verifyAddressFailure, forThisWallet(verify)));
  yield* takeLatest(
    RESEND_EMAIL_CONFIRMATION_REQUEST,
    answerAll(resendEmailConfirmationFailure, resendEmail),
  );

  yield* takeEvery([INIT_WALLET_SUCCESS, RESUME_WALLET_SUCCESS], function* () {
    yield* put(updateKycStatus(yield* requireAddress(ETHEREUM)));
  });
  // Neither request needs an address, so they need not wait for the wallet as the status above
  // does.
  yield* takeEvery([APP_READY, INIT_WALLET_SUCCESS, RESUME_WALLET], function* () {
    yield* put(updateRate());
    yield* put(updateLandingPage());
  });
  if (isDevelopmentBrowser()) yield* start([followUser]);
}

/** A browser does not tell what the user does in its other windows: to be verified, or to confirm an e-mail. */
function* followUser(): SagaGenerator<never> {
  // An event channel without a buffer drops what arrives while nobody takes, so returns do not
  // pile up.
  const returns = yield* call(() => eventChannel<true>((emit) => followReturns(() => emit(true))));
  while (true) {
    yield* take(returns);
    // Before there is a wallet the address is missing; that return is passed over and the loop
    // waits for the next.
    const address = yield* select(getAddress(ETHEREUM));
    if (address) yield* put(updateKycStatus(address));
  }
}

/**
 * Looks up the address itself instead of using the one in the request. If normalizeStatus throws,
 * no success action is made and the status in the store stays as it was.
 */
function* fetchStatus() {
  const address = yield* requireAddress(ETHEREUM);
  return updateKycStatusSuccess(normalizeStatus(yield* call(fetchKycStatus, address)));
}

async function fetchRate() {
  const { ETH } = await fetchCurrentCurrencyRates(['ETH'], 'CHF');
  return updateRateSuccess(ETH);
}

async function fetchLandingPage() {
  const url = get(await fetchKycLandingPage(), 'url');
  // Without this check a reply that lacks the url would go out as a success.
  if (typeof url !== 'string') throw new Error('The identity service does not tell its address.');
  return updateLandingPageSuccess(url);
}

/** Shows the identity service that the user holds the address's key. */
function* verify({ payload }: ReturnType<typeof verifyAddress>) {
  let answer: unknown;
  try {
    const text = yield* select(getVerificationData);
    // Comes before the signing: a text that toSignableBytes refuses throws here, before the
    // password is handed to the adapter.
    const message = toSignableBytes(text);
    const address = yield* requireAddress(ETHEREUM);
    const { v, r, s } = yield* call(getAdapters(ETHEREUM).signMessage, message, payload.password, address);
    answer = (yield* call(fetchAddressVerification, text, toRpcSig(v, r, s))).data;
  } catch (error) {
    // Has to be thrown on: if it were swallowed, answer would stay undefined and the return below
    // would make a failure without its reason.
    console.error(error);
    throw error;
  }
  // A refusal is an answer, not an exception, so it is not logged; the service's own error goes
  // into the failure action.
  return get(answer, 'result') === 'success'
    ? verifyAddressSuccess()
    : verifyAddressFailure(get(answer, 'error'));
}

async function resendEmail({ payload }: ReturnType<typeof resendEmailConfirmation>) {
  const { status } = await sendTierOneEmail(payload.address);
  // Whatever the status is, if not 'success', the failure carries the fixed word 'error'.
  return status === 'success' ? resendEmailConfirmationSuccess() : resendEmailConfirmationFailure('error');
}
