import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { type Asset, ETHEREUM } from '~/lib/asset';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';
import { FEE_TIERS } from '~/lib/feePriority';
import { add0x } from '~/lib/hex';
import type { TxParams } from '~/lib/txParams';
import { getAdapters } from '~/wallet/adapters';
import { ARRIVED_ALREADY } from '~/wallet/errorCodes';
import { findChoice } from '../../outbox/coinNote';
import { purposeOf } from '../../outbox/etherNote';
import { getLeastGasPrice, getNotesOf, getSpendable } from '../../outbox/selectors';
import { findTaker } from '../../payments/doubts';
import { getMaxTransferable } from '../../payments/maxTransferable';
import { updateBalancesSuccess } from '../../personalBalances/actions';
import { readUnsettled } from '../../readings/read';
import { inTime } from '../../shared/inTime';
import { getActiveAccount, getAddress } from '../../wallets/selectors';
import { underLoading } from '../underLoading';
import { calculateEntireAmount, setMaxAmount, type TransactionData, validate } from './actions';
import {
  addressFieldValue,
  dataFieldValue,
  formValues,
  gasLimitFieldValue,
  getAsset,
  isValid,
  priorityFieldValue,
} from './selectors';
import { toTransactionData } from './transactionData';

type Question = ReturnType<typeof calculateEntireAmount>;
type Store = Parameters<typeof getAsset>[0] &
  Parameters<ReturnType<typeof getSpendable>>[0] &
  Parameters<ReturnType<typeof getAddress>>[0];

/** What a payment of all that there is holds by now. Fails with ARRIVED_ALREADY when an earlier payment has taken it. */
export function* takeEntireAmount(asset: Asset): SagaGenerator<TransactionData | undefined> {
  yield* underLoading(() => inTime(() => measureAgain(asset)));
  // Whatever else has been sent meanwhile has emptied the form.
  if (!(yield* select(isValid))) return undefined;
  const fields = yield* select(formValues);
  const payment = toTransactionData(asset, fields, (yield* select(getAddress(ETHEREUM))) ?? '');
  // Of a token nothing can be prepared too, and would cost a fee.
  if (asset.isToken && fields.amount?.value?.isZero()) {
    const purpose = purposeOf(payment as TxParams);
    if (yield* findTaker({ blockchain: ETHEREUM, purpose })) throw new Error(ARRIVED_ALREADY);
  }
  return payment;
}

function* measureAgain(asset: Asset): SagaGenerator<void> {
  const { blockchain, decimals, isToken } = asset;
  yield* readUnsettled(blockchain);
  yield* readBalance(asset);
  if (isToken) yield* put(setMaxAmount(yield* select(getSpendable(blockchain, asset.address)), decimals));
  // The fee may have changed since the amount was on the screen, or nobody knew it then.
  const question = yield* select(askEntireAmount);
  if (question) yield* findEntireAmount(question);
}

/** What a block has taken is not held any more, while the balance that is known may be older. */
function* readBalance({ address, blockchain }: Asset): SagaGenerator<void> {
  const total = yield* call(getAdapters(blockchain).getAssetBalance, address);
  const account = yield* select(getActiveAccount);
  if (total)
    yield* put(updateBalancesSuccess(account, blockchain, { [address]: { total: total.toFixed() } }));
}

/** Asks for the most that can be sent of what the form holds, with all that the fee depends on. */
export function askEntireAmount(state: Store): Question | undefined {
  const asset = getAsset(state);
  if (!asset) return undefined;
  const balance = toBigNumber(getSpendable(asset.blockchain, asset.address)(state));
  return calculateEntireAmount(
    getAddress(ETHEREUM)(state) ?? '',
    addressFieldValue(state),
    priorityFieldValue(state),
    gasLimitFieldValue(state),
    { ...asset, balance },
    dataFieldValue(state),
  );
}

/** The balance less the fee. While nobody can say what the fee is, the form keeps the maximum that it has. */
export function* findEntireAmount({ payload }: Question): SagaGenerator<void> {
  try {
    const maximum = yield* measure(payload);
    if (!maximum) return;
    const asset = yield* select(getAsset);
    // The user may have gone on to another asset.
    if (asset?.id !== payload.asset.id) return;
    yield* put(setMaxAmount(BigNumber.max(maximum, 0), asset.decimals));
    yield* put(validate());
  } catch (error) {
    console.error('Unable to calculate max transferable', error);
  }
}

/** In base units. Gives nothing for a token, whose fee is paid in Ether, and nothing without a recipient. */
function* measure({
  sender,
  receiver,
  priority,
  gas,
  asset: { balance, blockchain, isToken },
  data,
}: Question['payload']): SagaGenerator<BigNumber | undefined> {
  if (!receiver || isToken) return undefined;
  if (blockchain === ETHEREUM) {
    const callData = data && String(add0x(data));
    const leastPrice = yield* select(getLeastGasPrice);
    return (yield* call(getMaxTransferable, balance, sender, receiver, priority, gas, callData, leastPrice))
      .amount;
  }
  const { estimateFees, MIN_RELAY_TX_FEE } = getAdapters(blockchain);
  const amount = balance.minus(MIN_RELAY_TX_FEE);
  const payment = { to: receiver, amount, priority: FEE_TIERS[priority] };
  const choice = findChoice(yield* select(getNotesOf(blockchain)), payment);
  const fee = yield* call(estimateFees, { ...payment, choice });
  if (!fee) throw new Error(`Nobody can say what a payment of ${blockchain} costs.`);
  return amount.minus(fee);
}
