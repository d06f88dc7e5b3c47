import type { BigNumber } from '~/lib/bigNumber';
import { MEDIUM } from '~/lib/feePriority';
import type { TxParams } from '~/lib/txParams';
import { contractCall, requireArguments } from './contractCall';

/** Buys QIR for so much Ether (in wei); the contract gives it to the trading wallet of the sender. */
export function buyForTradingWallet(
  contract: string | undefined,
  personalWallet: string | undefined,
  ethAmount: BigNumber | undefined,
): TxParams {
  requireArguments(
    [personalWallet, 'No EOA specified, Aborting'],
    [ethAmount, 'No amount is defined, Aborting'],
  );
  const purchase = contractCall({
    from: personalWallet as string,
    to: contract as string,
    signature: 'buyForTradingWallet()',
    value: ethAmount,
  });
  return { ...purchase, priority: MEDIUM };
}
