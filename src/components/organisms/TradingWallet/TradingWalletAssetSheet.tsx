/*
 * Offers two transfers for the asset that was chosen, a deposit and a withdrawal, in a sheet that
 * shows a loader until the assets are ready. A tap either passes the asset's address to the
 * matching callback or, if that direction is not enabled, explains why in a snackbar.
 */
import { useState } from 'react';
import { translate } from '~/translations';
import { Sheet, type SheetProps } from '../../molecules/Sheet';
import { SheetWithList } from '../SheetWithList';
import { TradingWalletLoader } from './loaders';
import type { ChosenAsset } from './TradingWalletListCard';

type TradingWalletAssetSheetProps = Omit<SheetProps, 'title' | 'children'> & {
  /** Nothing while the sheet is closed. */
  readonly asset?: ChosenAsset;
  readonly assetsReady: boolean;
  readonly onTopUpClick: (address: string) => void;
  readonly onWithdrawClick: (address: string) => void;
  readonly showSnackbar: (text: string) => void;
};

/** Where to move an asset: into the trading wallet, or back to the user's own. */
export function TradingWalletAssetSheet({
  asset,
  assetsReady,
  onTopUpClick,
  onWithdrawClick,
  showSnackbar,
  ...others
}: TradingWalletAssetSheetProps) {
  // The sheet still tells of it while it slides away.
  const [lastAsset, setLastAsset] = useState(asset);
  // Setting state while rendering makes React render again at once, before the children. The
  // comparison ends the loop, and an absent asset leaves the last one in place.
  if (asset && asset !== lastAsset) setLastAsset(asset);
  const title = translate('exchange.trading_wallet.transfer');
  if (!assetsReady)
    return (
      <Sheet title={title} {...others}>
        <TradingWalletLoader />
      </Sheet>
    );

  // Before the first asset is chosen all fall back: empty texts, and flags that count as disabled.
  const { symbol = '', address = '', depositEnabled, withdrawEnabled } = asset ?? lastAsset ?? {};
  const items = [
    {
      title: translate('exchange.trading_wallet.deposit_funds'),
      leadingIcon: 'arrow_long_right',
      leadingColor: 'primary',
      'data-hook': 'item-0',
      // A disabled entry can still be tapped, to tell what is missing. `SheetWithList` closes the
      // sheet after either outcome.
      onClick: () =>
        depositEnabled
          ? onTopUpClick(address)
          : showSnackbar(
              translate('exchange.trading_wallet.snackbars.missing_funds_for_deposit', { symbol }),
            ),
    },
    {
      title: translate('exchange.trading_wallet.withdraw_funds'),
      leadingIcon: 'arrow_long_left',
      onClick: () =>
        withdrawEnabled
          ? onWithdrawClick(address)
          : showSnackbar(
              translate('exchange.trading_wallet.snackbars.missing_funds_for_withdraw', { symbol }),
            ),
    },
  ] as const;
  return (
    <SheetWithList {...others} title={`${title} ${symbol}`} items={items} data-hook="transfer-eth-pop-up" />
  );
}
