import { type SagaGenerator, select } from 'typed-redux-saga';
import { ETHEREUM, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { type BigNumber, toBigNumber } from '~/lib/bigNumber';
import type { TxParams } from '~/lib/txParams';
import type { TransferRequest } from '~/wallet/adapter';
import { INSUFFICIENT_FUNDS } from '~/wallet/errorCodes';
import { unlessArrived } from '../outbox/doubts';
import { type Errand, purposeOfRequest } from '../outbox/etherNote';
import { getSpendable } from '../outbox/selectors';
import { prepareToSend } from './prepareToSend';

/** `fees` are what the transaction is expected to cost beside its value, in wei. */
type Affordable = { readonly txParams: TxParams; readonly fees: BigNumber };

/** The same as `prepareToSend`, for what the wallet can pay. All else fails with INSUFFICIENT_FUNDS. */
export const prepareAffordable = (request: TransferRequest, errand?: Errand): SagaGenerator<Affordable> =>
  unlessArrived({ blockchain: ETHEREUM, purpose: purposeOfRequest(request, errand?.essence) }, function* () {
    const { txParams, estimatedGas } = yield* prepareToSend(request, errand);
    const fees = toBigNumber(txParams.gasPrice).times(estimatedGas);
    const balance = yield* select(getSpendable(ETHEREUM, INTERNAL_ETHER_ADDRESS));
    if (toBigNumber(txParams.value).plus(fees).gt(balance)) throw new Error(INSUFFICIENT_FUNDS);
    return { txParams, fees };
  });
