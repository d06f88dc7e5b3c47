/*
 * Lets the user choose which asset to add to the trading wallet. Until the assets are ready the
 * sheet shows a loader under the same title, and afterwards a list with an item for each asset.
 */
import type { Item } from '~/components/molecules/List';
import { Sheet, type SheetProps } from '~/components/molecules/Sheet';
import { SheetWithList } from '~/components/organisms/SheetWithList';
import { TradingWalletLoader } from '~/components/organisms/TradingWallet/loaders';
import type { DepositEntry } from '~/store/tradingBalances/rows';
import { translate } from '~/translations';

type TradingWalletTopUpSheetProps = Omit<SheetProps, 'title' | 'children'> & {
  readonly assets: readonly DepositEntry[];
  readonly assetsReady: boolean;
  readonly onTopUpClick: (address: string) => void;
  readonly showSnackbar: (text: string) => void;
};

/** What to add to the trading wallet. */
export function TradingWalletTopUpSheet({
  assets,
  assetsReady,
  onTopUpClick,
  showSnackbar,
  ...others
}: TradingWalletTopUpSheetProps) {
  const title = translate('shared.choose_your_asset');
  // Both branches receive the remaining props, among them the show flag and the close handler, so
  // the sheet stays open when the loader gives way to the list.
  if (!assetsReady)
    return (
      <Sheet title={title} {...others}>
        <TradingWalletLoader />
      </Sheet>
    );

  // An asset without an icon gets the unknown-token one, and an item never has both kinds of
  // leading picture.
  const items = assets.map(
    ({ name, icon, symbol, address, depositEnabled }): Item => ({
      title: name,
      ...(icon ? { leadingImg: icon } : { leadingIcon: 'unknown_token' }),
      // Assets that cannot be deposited stay in the list and can be pressed. They answer with a
      // message naming the symbol, so the user learns the reason.
      onClick: () =>
        depositEnabled
          ? onTopUpClick(address)
          : showSnackbar(
              translate('exchange.trading_wallet.snackbars.missing_funds_for_deposit', { symbol }),
            ),
    }),
  );
  return <SheetWithList {...others} title={title} items={items} data-hook="sheet-with-list" />;
}
