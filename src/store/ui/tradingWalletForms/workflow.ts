import type { SagaGenerator } from 'typed-redux-saga';
import { takeLatest } from '../../shared/supervisor';
import { onDeposit } from './deposit';
import { DEPOSIT_REQUEST, WITHDRAW } from './forms';
import { onWithdraw } from './withdraw';

/** Moves funds into the trading wallet and out of it, once the user has confirmed what was prepared. */
export default function* tradingWalletForms(): SagaGenerator<void> {
  yield* takeLatest(DEPOSIT_REQUEST, onDeposit);
  yield* takeLatest(WITHDRAW, onWithdraw);
}
