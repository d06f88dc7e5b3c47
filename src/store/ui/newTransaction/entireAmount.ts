import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';
import { FEE_TIERS } from '~/lib/feePriority';
import { add0x } from '~/lib/hex';
import { getAdapters } from '~/wallet/adapters';
import { findChoice } from '../../outbox/coinNote';
import { getLeastGasPrice, getNotesOf, getSpendable } from '../../outbox/selectors';
import { getMaxTransferable } from '../../payments/maxTransferable';
import { getAddress } from '../../wallets/selectors';
import { calculateEntireAmount, setMaxAmount, validate } from './actions';
import {
  addressFieldValue,
  dataFieldValue,
  gasLimitFieldValue,
  getAsset,
  priorityFieldValue,
} from './selectors';

type Question = ReturnType<typeof calculateEntireAmount>;
type Store = Parameters<typeof getAsset>[0] &
  Parameters<ReturnType<typeof getSpendable>>[0] &
  Parameters<ReturnType<typeof getAddress>>[0];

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
