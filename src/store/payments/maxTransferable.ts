/*
 * Works out what is left of a balance once the gas for sending it is paid. The call data is
 * settled first, as it goes into the estimate; the estimate then gives gas and prices, and these
 * give the fee. The factory takes the estimating function as a parameter, so the same reckoning
 * works with the Ethereum service or with any other source.
 */
import { ethApiFactory } from '~/api/ethereum/callEndpoint';
import { api } from '~/api/ethereum/definitions';
import { type GasEstimate, toTransactionObject } from '~/api/ethereum/estimate';
import { http } from '~/api/http';
import { isAuthorizationRequired, isAuthorizedToParticipate } from '~/api/offerings';
import { BigNumber } from '~/lib/bigNumber';
import type { FeePriority } from '~/lib/feePriority';
import type { TxParams } from '~/lib/txParams';
import { priceFor } from '~/wallet/gas';
import type { TransferableAmount } from './etherActions';

const request = ethApiFactory(api, http);

/** The balance less the fee of sending it. A failed estimate rejects with the service's answer. */
export const getMaxTransferable = getMaxTransferableFactory((transaction) =>
  request('estimateGas', {}, { transactionObject: toTransactionObject(transaction) }),
);

/**
 * Has to stay a function declaration: `getMaxTransferable` above calls it while the module loads,
 * which works only because declarations are hoisted.
 */
export function getMaxTransferableFactory(estimate: (transaction: TxParams) => Promise<GasEstimate>) {
  return async (
    balance: BigNumber,
    from: string,
    to: string,
    priority: FeePriority,
    gas?: number,
    data?: string,
    leastGasPrice = new BigNumber(0),
  ): Promise<TransferableAmount> => {
    // Empty call data counts as none and leads to the lookup as well.
    const callData = data || (await findAuthorization(from, to));
    const estimated = await estimate({ from, to, value: balance, ...(callData && { data: callData }) });
    // A limit from the caller wins over the estimated one, but the estimate is needed all the
    // same, for its prices.
    const estimatedGas = { ...estimated, gas: gas || estimated.gas };
    // With a low price of 2 and a least price of 3, 100 gas cost 300, so a balance of 1000 leaves
    // 700.
    const price = BigNumber.max(priceFor(priority, estimatedGas), leastGasPrice);
    const fee = price.times(estimatedGas.gas);
    return { amount: balance.minus(fee), estimatedGas };
  };
}

/** Some token sales take only what comes with their own word on the sender. */
async function findAuthorization(sender: string, receiver: string): Promise<string | undefined> {
  try {
    if (!(await isAuthorizationRequired(receiver))) return undefined;
    const { authorized, authorizationToken } = await isAuthorizedToParticipate(sender, receiver);
    return authorized ? authorizationToken : undefined;
  } catch (error) {
    // A failed lookup does not stop the measuring: it goes on without call data, as if no
    // authorization were required.
    console.error(error);
    return undefined;
  }
}
