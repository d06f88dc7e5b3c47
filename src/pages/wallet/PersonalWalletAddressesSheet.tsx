/*
 * Offers the coins and tokens that can be deposited as a list in a sheet. Each item carries a
 * description of what is wanted, and a click hands that to the caller, who finds the address.
 */
import type { Item } from '~/components/molecules/List';
import type { SheetProps } from '~/components/molecules/Sheet';
import { SheetWithList } from '~/components/organisms/SheetWithList';
import { BITCOIN, ETHEREUM, LITECOIN, PBTC } from '~/lib/asset';
import { translate } from '~/translations';
import type { Receivable } from './receive';

/**
 * `show` and `onClose` pass through to the sheet untouched, so the caller decides when it is open.
 */
type PersonalWalletAddressesSheetProps = Pick<SheetProps, 'show' | 'onClose'> & {
  /** There is an address for Bitcoin that is to become a token. */
  readonly isPbtcEnabled: boolean;
  readonly onAddressClick: (wanted: Receivable) => void;
};

/** What to deposit: the names of the coins are the same in all languages. */
export function PersonalWalletAddressesSheet({
  isPbtcEnabled,
  onAddressClick,
  ...others
}: PersonalWalletAddressesSheetProps) {
  // Ties an item to its `wanted` value. The click does not call `onClose`; closing is left to
  // others.
  const toItem = (title: string, leadingIcon: Item['leadingIcon'], wanted: Receivable): Item => ({
    title,
    leadingIcon,
    leadingColor: 'secondary900',
    color: 'secondary900',
    onClick: () => onAddressClick(wanted),
  });
  // Four items, or five with pBTC, which then stands before Litecoin. Ethereum is there twice, and
  // only `isToken` tells the two apart.
  const items = [
    toItem('Bitcoin', 'bitcoin', { blockchain: BITCOIN }),
    toItem('Ethereum', 'ethereum', { blockchain: ETHEREUM }),
    toItem('Ethereum token', 'ethereum_token', { blockchain: ETHEREUM, isToken: true }),
    ...(isPbtcEnabled
      ? [
          toItem(translate('shared.choose_your_asset_pbtc_title'), 'pBTC', {
            blockchain: PBTC,
            isToken: true,
            isPegged: true,
          }),
        ]
      : []),
    toItem('Litecoin', 'litecoin', { blockchain: LITECOIN }),
  ];
  return (
    <SheetWithList
      title={translate('shared.choose_your_asset')}
      items={items}
      data-hook="personal-wallet-addresses-sheet"
      {...others}
    />
  );
}
