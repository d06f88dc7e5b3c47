import type { Asset } from '~/lib/asset';
import type { TxParams } from '~/lib/txParams';
import { ACTIVATION_INTENT } from '../../tradingWallets/actions';

export const EXCHANGE_ACTIVATE_TRADING_WALLET = 'UI/EXCHANGE/TRADING_WALLET/ACTIVATE';

/** Has the call that makes a trading wallet reviewed and sent, like a payment. */
export const activateTradingWallet = (transactionData: TxParams, asset: Asset) =>
  ({
    type: EXCHANGE_ACTIVATE_TRADING_WALLET,
    payload: { transactionData, asset, intent: ACTIVATION_INTENT },
  }) as const;
