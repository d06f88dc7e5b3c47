/*
 * Gathers from the store what the user holds of QIR in the personal and the trading wallet, adds
 * both up and chooses the alert for each. getQirHoldings looks up the two balance rows, fills in
 * where a row is absent, and leaves the payment card to findCard. It only reads the state and
 * builds a new object on each call, so two results are never equal by reference.
 */
import type { ChosenAsset } from '~/components/organisms/TradingWallet/TradingWalletListCard';
import { type Asset, qirTokenAsset } from '~/lib/asset';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';
import { getCurrency } from '~/store/assets/selectors';
import { findLowBalanceMessage } from '~/store/assetsConfiguration/lowBalance';
import { getAssetsConfigurationById } from '~/store/assetsConfiguration/selectors';
import { getInfo, getPreOrderCard } from '~/store/cards/selectors';
import { getBalanceRow } from '~/store/personalBalances/rows';
import type { RootState } from '~/store/reducer';
import { getBalances, type TradingBalanceRow } from '~/store/tradingBalances/rows';
import { isConfirmed } from '~/store/tradingWallets/selectors';
import { translate } from '~/translations';

type Holding = Pick<TradingBalanceRow, 'value' | 'available' | 'convertedValue'> & {
  readonly inOrder?: string;
  readonly alertText: string | false;
};

/** What the user has of QIR, and where; amounts are in whole QIR, as they are shown. */
export type QirHoldings = {
  readonly totalQir: string;
  readonly currency: string;
  readonly asset: Asset;
  readonly personal: Holding;
  readonly trading: Holding & ChosenAsset;
  readonly isTradingWalletConfirmed: boolean;
  /** The payment card, while there is a programme and the card service has answered. */
  readonly card?: { readonly isPreOrdered: boolean; readonly icon: string };
};

const { blockchain, address, symbol } = qirTokenAsset;

export function getQirHoldings(state: RootState): QirHoldings {
  const personal = getBalanceRow(blockchain, address)(state);
  // The user may have no such row; the fallbacks further down then supply the address, the symbol
  // and empty amounts.
  const trading = getBalances(state).balances.find((row) => row.address === address);
  const isTradingWalletConfirmed = isConfirmed(state);
  const [ownQir, tradedQir] = [toBigNumber(personal?.value), toBigNumber(trading?.value)];
  // The threshold of this page counts whole QIR.
  const warn = (qir: BigNumber) =>
    findLowBalanceMessage(qir, getAssetsConfigurationById(qirTokenAsset.id)(state));
  // The sum is rounded, not its parts: 1.004 and 1.004 give 2.01, where two rounded parts would
  // give 2.00. The amounts of each wallet keep all their decimals.
  return {
    totalQir: ownQir.plus(tradedQir).toFixed(2, BigNumber.ROUND_HALF_UP),
    currency: getCurrency(state),
    asset: personal?.asset ?? qirTokenAsset,
    personal: {
      value: ownQir.toFixed(),
      available: ownQir.toFixed(),
      convertedValue: personal?.convertedValue ?? null,
      alertText: warn(ownQir),
    },
    trading: {
      ...(trading ?? { address, symbol, value: '', available: '', convertedValue: null }),
      depositEnabled: trading?.depositEnabled ?? false,
      withdrawEnabled: trading?.withdrawEnabled ?? false,
      alertText: isTradingWalletConfirmed ? warn(tradedQir) : translate('qir_overview.activate_trading'),
    },
    isTradingWalletConfirmed,
    card: findCard(state),
  };
}

function findCard(state: RootState): QirHoldings['card'] {
  const { isEnabled, icon = '' } = getInfo(state).manageCard ?? {};
  const { currentLevel } = getPreOrderCard(state);
  // An empty level must get past this test, so it is compared with undefined and null instead of
  // being tested for truth: '' yields a card that is not pre-ordered, as 'none' does.
  if (!isEnabled || currentLevel === undefined || currentLevel === null) return undefined;
  return { isPreOrdered: Boolean(currentLevel) && currentLevel !== 'none', icon };
}
