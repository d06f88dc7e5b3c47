/*
 * Lays out the personal wallet: header, banners, the list of balances and three sheets. Buying
 * runs through two sheets in turn, one for the asset and one for the method, and their state is
 * kept here; whether the deposit sheet is open is the parent's to say. A card can skip the first
 * step, since its buy button and the asset sheet end in the same callback. Props not taken out by
 * name go on to the list.
 */
import { type ReactNode, useCallback, useState } from 'react';
import { Flex } from '~/components/atoms/Flex';
import { useFirstCall } from '~/components/hooks/useFirstCall';
import type { Blockchain } from '~/lib/asset';
import { DISMISS_DURATION } from '~/store/notifications/actions';
import type { BalanceRow } from '~/store/personalBalances/formatBalances';
import type { BuyableAsset } from '~/store/remoteConfig/buyableAssets';
import { BuyAssetSheet } from './BuyAssetSheet';
import { BuyMethodSheet } from './BuyMethodSheet';
import { PersonalWalletAddressesSheet } from './PersonalWalletAddressesSheet';
import { PersonalWalletHeader } from './PersonalWalletHeader';
import { PersonalWalletList } from './PersonalWalletList';
import type { CardHandlers } from './PersonalWalletListCard';
import type { Receivable } from './receive';

/**
 * `onBuy` is left out because the component supplies its own, `chooseMethod`; the parent hears of
 * the choice through `onBuyMethodClick`.
 */
export type PersonalWalletProps = Omit<CardHandlers, 'onBuy'> & {
  readonly balances: readonly BalanceRow[];
  readonly totalSum: string;
  readonly currency: string;
  readonly buyableAssets: readonly BuyableAsset[];
  /** Absent while nothing can be swapped. */
  readonly onSwapClick?: () => void;
  readonly onBuyClick: () => void;
  readonly onBuyMethodClick: (assetId: string) => void;
  readonly onAddressClick: (wanted: Receivable) => void;
  /** Assets that go in quick succession count as one. */
  readonly onAssetsHidden: () => void;
  readonly alreadySwiped: boolean;
  readonly isPbtcEnabled: boolean;
  readonly isDepositSheetOpen: boolean;
  readonly closeAddressesSheet: () => void;
  /** In pixels. */
  readonly initialScrollTop?: number;
  readonly adsBanners?: ReactNode;
  readonly notificationBanner?: ReactNode;
};

/** All that the user has, and the ways to more of it. */
export function PersonalWallet({
  balances,
  totalSum,
  currency,
  buyableAssets,
  onSwapClick,
  onBuyClick,
  onBuyMethodClick,
  onAddressClick,
  alreadySwiped,
  isPbtcEnabled,
  isDepositSheetOpen,
  closeAddressesSheet,
  adsBanners,
  notificationBanner,
  onAssetsHidden,
  onAssetHideStart,
  ...listProps
}: PersonalWalletProps) {
  // Separate from `buying`, so that one sheet can slide away while the other comes in.
  const [isBuySheetOpen, setIsBuySheetOpen] = useState(false);
  // The sheet keeps its asset while it slides away.
  const [buying, setBuying] = useState({ id: '', isOpen: false });
  // Called from the asset sheet and from a card. In the latter case the asset sheet is closed
  // already, and closing it again changes nothing. `useCallback` matters here, as the cards are
  // memoised and a new function would draw them all again.
  const chooseMethod = useCallback(
    (id: string) => {
      setIsBuySheetOpen(false);
      setBuying({ id, isOpen: true });
      onBuyMethodClick(id);
    },
    [onBuyMethodClick],
  );
  // Shared by all cards, which is what lets several hidings count as one.
  const notifyOfHiding = useFirstCall(onAssetsHidden, DISMISS_DURATION);
  // Wraps the parent's `onAssetHideStart`: the notice is limited in number, but the parent is told
  // of each asset. The parent's handler has to be taken out of `listProps`, because those are
  // spread after this one and would replace it.
  const startHiding = useCallback(
    (blockchain: Blockchain, address: string) => {
      notifyOfHiding();
      onAssetHideStart(blockchain, address);
    },
    [notifyOfHiding, onAssetHideStart],
  );

  return (
    <Flex flex="1 0 auto" data-hook="personal-wallet">
      <PersonalWalletHeader
        totalSum={totalSum}
        currency={currency}
        onSwapClick={onSwapClick}
        onBuyClick={() => {
          onBuyClick();
          setIsBuySheetOpen(true);
        }}
      />
      {adsBanners}
      {notificationBanner}
      <PersonalWalletList
        balances={balances}
        currency={currency}
        alreadySwiped={alreadySwiped}
        onBuy={chooseMethod}
        onAssetHideStart={startHiding}
        {...listProps}
      />
      <PersonalWalletAddressesSheet
        isPbtcEnabled={isPbtcEnabled}
        show={isDepositSheetOpen}
        onAddressClick={onAddressClick}
        onClose={closeAddressesSheet}
      />
      <BuyAssetSheet
        assets={buyableAssets}
        show={isBuySheetOpen}
        onAssetClick={chooseMethod}
        onClose={() => setIsBuySheetOpen(false)}
      />
      <BuyMethodSheet
        id={buying.id}
        show={buying.isOpen}
        onClose={() => setBuying(({ id }) => ({ id, isOpen: false }))}
      />
    </Flex>
  );
}
