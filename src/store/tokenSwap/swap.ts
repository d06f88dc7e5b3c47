/*
 * Simulates swaps and sends them. Both begin with the check of the contract and build the call by
 * the swap's own `createCall`. An offer of Ether is one transaction, while one of a token is a
 * series that may begin with approvals. The gas price that a simulation returns can be handed to
 * sendSwap, so that the swap leaves at the price that the user has seen.
 */
import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { type Amount, createAmount } from '~/lib/amount';
import { ETHEREUM, etherAsset, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';
import type { TxParams } from '~/lib/txParams';
import { getAdapters } from '~/wallet/adapters';
import { INSUFFICIENT_FUNDS, INSUFFICIENT_GAS_FUNDS } from '~/wallet/errorCodes';
import { type Errand, purposeOf } from '../outbox/etherNote';
import { getSpendable } from '../outbox/selectors';
import { unlessArrived } from '../payments/doubts';
import { prepareAffordable } from '../payments/prepareToSend';
import { sendInOrder } from '../payments/sendInOrder';
import { signAndSend } from '../payments/signAndSend';
import { requireContract } from '../remoteConfig/requireContract';
import { requirePassword } from '../vault/requirePassword';
import { getAddress } from '../wallets/selectors';
import type { SwapSimulation } from './actions';
import { getPairGasLimit } from './selectors';
import { prepareTokenSeries, type TokenSpending } from './tokenSeries';

/** A swap of either generation. They differ in the call by which the contract takes what is offered. */
export type Swap = TokenSpending & { readonly offered: Amount; readonly errand: Errand };

/** Tells what a swap can cost, and sends nothing. Fails when the wallet cannot pay that. */
export function* simulateSwap(swap: Swap): SagaGenerator<SwapSimulation> {
  yield* requireContract(swap.smartContractAddress);
  const { offered, createCall, errand } = swap;
  // A call carries whole base units only, so a fraction is rounded up: 10.2 becomes 11.
  const value = offered.value.integerValue(BigNumber.ROUND_CEIL);
  const request = createCall((yield* select(getAddress(ETHEREUM))) ?? '', value);
  return yield* unlessArrived(toPayment(request, errand), function* () {
    if (!offered.asset.isToken) return yield* simulateEtherSwap(swap, request, value);
    const { estimatedFees, gasPrice } = yield* prepareTokenSeries(swap, value);
    // Ether has to cover only the fees here. These cannot be taken out of a token, so the net
    // amount is the whole offer.
    if (estimatedFees.gt(yield* select(getEtherBalance))) throw new Error(INSUFFICIENT_FUNDS);
    return { maxGasAmount: inEther(estimatedFees), gasPrice, netSendAmount: offered };
  });
}

/** Where the balance does not cover both, the fee is taken out of the Ether that is offered. */
function* simulateEtherSwap(
  { pair }: Swap,
  request: TxParams,
  value: BigNumber,
): SagaGenerator<SwapSimulation> {
  const { txParams } = yield* call(getAdapters(ETHEREUM).prepareTransaction, request);
  // The preparation serves for the gas price alone. The limit is the pair's, or 400,000 where it
  // names none.
  const gasLimit = yield* select(getPairGasLimit(pair.baseSymbol, pair.quoteSymbol));
  const gasPrice = toBigNumber(txParams.gasPrice);
  const maxGas = gasPrice.times(gasLimit);
  const isCovered = value.plus(maxGas).lte(yield* select(getEtherBalance));
  // With a limit of 400,000 and a gas price of 20 gwei the fee is 0.008 Ether. A wallet of 1 Ether
  // that offers all of it cannot pay both, so 0.992 is left to offer.
  const net = isCovered ? value : value.minus(maxGas);
  // An offer that is smaller than the fee would leave less than nothing.
  if (net.isNegative()) throw new Error(INSUFFICIENT_FUNDS);
  return { maxGasAmount: inEther(maxGas), gasPrice, netSendAmount: inEther(net) };
}

/**
 * Swaps, once the password and the balances have been found sufficient. The gas price is the one of which the user has been
 * told, or else the present one.
 */
export function* sendSwap(swap: Swap, password: string, gasPrice?: BigNumber): SagaGenerator<void> {
  // A wrong password ends the swap here, before anything is prepared. The key that it yields signs
  // the transactions below.
  const passwordKey = yield* requirePassword(password);
  yield* requireContract(swap.smartContractAddress);
  const { errand, offered } = swap;
  const { asset, value } = offered;
  const request = swap.createCall((yield* select(getAddress(ETHEREUM))) ?? '', value);
  if (!asset.isToken) {
    const agreed = { ...request, extra: { agreedGasPrice: gasPrice } };
    const { txParams } = yield* prepareAffordable(agreed, errand);
    yield* signAndSend(txParams, passwordKey, errand);
    return;
  }
  // Only the checks and the preparation run inside `unlessArrived`; the series is sent after it
  // has returned.
  const { txSeries } = yield* unlessArrived(toPayment(request, errand), function* () {
    // The token balance is compared first, as this needs no question to the network. The Ether for
    // the fees can be checked only when the series is known, and has an error code of its own.
    if (value.gt(yield* select(getSpendable(asset.blockchain, asset.address))))
      throw new Error(INSUFFICIENT_FUNDS);
    const series = yield* prepareTokenSeries(swap, value, gasPrice);
    if (series.estimatedFees.gt(yield* select(getEtherBalance))) throw new Error(INSUFFICIENT_GAS_FUNDS);
    return series;
  });
  yield* sendInOrder(txSeries, passwordKey, { ...errand, takes: { token: asset.address, quantity: value } });
}

const toPayment = (request: TxParams, { essence }: Errand) =>
  ({ blockchain: ETHEREUM, purpose: purposeOf(request, essence) }) as const;

const getEtherBalance = getSpendable(ETHEREUM, INTERNAL_ETHER_ADDRESS);
const inEther = (value: BigNumber): Amount => createAmount({ value, asset: etherAsset });
