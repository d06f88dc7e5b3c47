/*
 * Lays out one asset: its balance and actions at the head, its movements below. All data and
 * callbacks come in as props; the page itself keeps only whether it is scrolled, how many
 * movements are shown and whether the buy sheet is open. One scroll handler feeds the first two,
 * and so both swaps the app bar and lengthens the list. Without a balance the page ends early as
 * an empty view that offers nothing but the way back. Otherwise the callbacks get the asset out of
 * that balance, while buying first opens a sheet on the page itself.
 */
import { type ComponentProps, type UIEvent, useState } from 'react';
import { Body } from '~/components/atoms/Body';
import { Flex } from '~/components/atoms/Flex';
import { asIcon } from '~/components/atoms/Icon/Icon';
import { AppBar } from '~/components/molecules/AppBar';
import { EmptyState } from '~/components/molecules/EmptyState';
import { AppHeader } from '~/components/organisms/AppHeader';
import { CompoundInnerCard } from '~/components/organisms/CompoundInnerCard';
import { Toolbar } from '~/components/organisms/Toolbar';
import { styled } from '~/components/styled';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { colors } from '~/components/theme/colors';
import { withUnit } from '~/lib/amount';
import type { Asset } from '~/lib/asset';
import { isIOS } from '~/native/device';
import type { Movement } from '~/store/history/assetHistory';
import type { BalanceRow } from '~/store/personalBalances/formatBalances';
import { translate } from '~/translations';
import { AssetDetailsAlert } from './AssetDetailsAlert';
import { AssetHistory } from './AssetHistory';
import { BuyMethodSheet } from './BuyMethodSheet';

/** In pixels: from there on the app bar stands in for the head of the page. */
const SCROLL_THRESHOLD = 147;
/** How many movements are shown at first, and are added whenever the end comes near. */
const PAGE_SIZE = 20;
/** In pixels: no movement is lower. */
const MOVEMENT_HEIGHT = 64;
/** In pixels. */
const NEAR_THE_END = 150;

/** There, a pull at the page shows what lies behind it: above its head the same colour, below the history white. */
const BEHIND_ON_IOS = `linear-gradient(${colors.secondary} 60%, ${colors.white} 60%)`;

/**
 * Has the colour of the upper 60% of BEHIND_ON_IOS. Change both together, or a pull at the top
 * shows a seam.
 */
const Head = styled.div`
  background-color: ${colors.secondary};
`;

const Worth = styled(Body)`
  text-align: center;
  text-transform: uppercase;
`;

/**
 * White like the lower part of BEHIND_ON_IOS, for the same reason as with the head.
 */
const History = styled(Flex)`
  background-color: ${colors.white};
`;

type Action = NonNullable<ComponentProps<typeof Toolbar>['items']>[number];

export type AssetDetailsPageProps = {
  /** Nothing while nobody knows the asset. */
  readonly balance?: BalanceRow;
  /** Whether the wallet page lists it; nothing when the wallet does not hold it. */
  readonly isActive?: boolean;
  /**
   * Handed on to the rows of the history, which leave out the reference amount when there is none.
   */
  readonly rate?: string;
  readonly currency: string;
  /**
   * The whole history. The page cuts it to the shown count itself, so it must already be in the
   * order in which it is to appear.
   */
  readonly movements: readonly Movement[];
  /**
   * Not looked at here: it only goes back out through onDeposit, so that the callback need not
   * read the store.
   */
  readonly backupDone: boolean;
  readonly canBuy: boolean;
  readonly canSwap: boolean;
  readonly onBack: () => void;
  readonly onDeposit: (asset: Asset, backupDone: boolean) => void;
  readonly onTransfer: (asset: Asset) => void;
  /**
   * Takes the place of onTransfer on the toolbar's button while the balance is empty, so that a
   * press can still be answered.
   */
  readonly onTransferDisabled: () => void;
  readonly onSwap: (asset: Asset) => void;
  readonly onMovementClick: (movement: Movement, asset: Asset) => void;
  readonly onInfo: (asset: Asset) => void;
  readonly onHide: (asset: Asset) => void;
  readonly onShow: (asset: Asset) => void;
};

/** What the wallet holds of one asset, what can be done with it, and how it came there. */
export function AssetDetailsPage({
  balance,
  isActive,
  rate,
  currency,
  movements,
  backupDone,
  canBuy,
  canSwap,
  onBack,
  onDeposit,
  onTransfer,
  onTransferDisabled,
  onSwap,
  onMovementClick,
  onInfo,
  onHide,
  onShow,
}: AssetDetailsPageProps) {
  // This and the other state must stay above the early return for a missing balance: React needs
  // the same hooks in the same order at each render, and the balance may come or go while the page
  // is open.
  const [isScrolled, setIsScrolled] = useState(false);
  // Without an end below the window there is nothing to scroll, and the others would never come.
  const [shownCount, setShownCount] = useState(() =>
    Math.max(PAGE_SIZE, Math.ceil(window.innerHeight / MOVEMENT_HEIGHT)),
  );
  const [isBuySheetOpen, setIsBuySheetOpen] = useState(false);
  const back = { icon: 'chevron_left', onClick: onBack } as const;
  // Used by both empty views, the one without a balance and the one without movements.
  const emptyTexts = {
    title: translate('asset_details.empty_list_message'),
    body: translate('asset_details.empty_list_additional_message'),
  };
  if (!balance)
    return (
      <FlexTemplate appBar={<AppBar leftIcons={[back]} />} data-hook="asset-detail-page">
        <EmptyState {...emptyTexts} />
      </FlexTemplate>
    );

  const { asset, value, convertedValue, alertText, loan } = balance;
  // Compares text, not a number: only a value formatted as exactly "0" counts as empty, and "0.00"
  // would not.
  const isEmpty = value === '0';
  const deposit = () => onDeposit(asset, backupDone);
  const transfer = () => onTransfer(asset);
  // Runs for each scroll event of the template. The count it raises starts at 20 in a window 800
  // pixels high, as 800 / 64 rounds up to only 13, and at 30 in one of 1920 pixels.
  const scroll = ({ currentTarget }: UIEvent) => {
    const { scrollTop, scrollHeight, clientHeight } = currentTarget;
    // At 147 pixels the name still stands in the bar; from 148 the balance does. Setting the value
    // it already has costs next to nothing, so no check is needed.
    setIsScrolled(scrollTop > SCROLL_THRESHOLD);
    // With a content height of 2000 and a window of 700, the next 20 movements come from 1150 on
    // (2000 - 700 - 150). Events handled before the next render all start from the same
    // shownCount, so together they add one page, not several. The count may outgrow the history,
    // as slice stops at its end.
    if (scrollTop >= scrollHeight - clientHeight - NEAR_THE_END) setShownCount(shownCount + PAGE_SIZE);
  };
  // Once the head has gone out of sight, the bar takes over its balance and its two main actions.
  // Before that, it offers to hide or show the asset. The comparisons with true and false are
  // strict on purpose: for an asset that the wallet does not hold, isActive is undefined and
  // neither icon appears.
  const appBar = isScrolled ? (
    <AppBar
      depth={8}
      title={withUnit(value, asset.symbol)}
      titleNoWrap
      leftIcons={[back]}
      rightIcons={[
        { icon: 'qr_code', onClick: deposit },
        { icon: 'send', onClick: transfer },
      ]}
    />
  ) : (
    <AppBar
      title={asset.name}
      titleNoWrap
      leftIcons={[back]}
      rightIcons={[
        ...(isActive === true ? [{ icon: 'visibility_off', onClick: () => onHide(asset) } as const] : []),
        ...(isActive === false ? [{ icon: 'visibility', onClick: () => onShow(asset) } as const] : []),
        { icon: 'info', onClick: () => onInfo(asset) },
      ]}
    />
  );
  // What is not offered leaves a false in the list, which is filtered out before the toolbar gets
  // it. Transfer is never left out: with an empty balance it is marked as disabled and gets
  // another handler.
  const actions: readonly (Action | false)[] = [
    { icon: 'qr_code', text: translate('shared.deposit'), onClick: deposit },
    canBuy && { icon: 'add_circle', text: translate('shared.buy'), onClick: () => setIsBuySheetOpen(true) },
    canSwap && {
      icon: 'cached',
      text: translate('shared.swap'),
      // Wrapped, so that the callback gets the asset and not the click event.
      onClick: () => onSwap(asset),
      'data-hook': 'swap-button',
    },
    {
      icon: 'send',
      text: translate('asset_details.transfer'),
      disabled: isEmpty,
      onClick: isEmpty ? onTransferDisabled : transfer,
      'data-hook': 'transfer-button',
    },
  ];

  // The history has flex "1 0 auto": it grows to fill what the head leaves free, so that a short
  // list is still white down to the bottom, and it never shrinks below its rows. The buy sheet is
  // always rendered here and opens through its show prop alone.
  return (
    <FlexTemplate
      appBar={appBar}
      onScroll={scroll}
      style={isIOS() ? { background: BEHIND_ON_IOS } : undefined}
      data-hook="asset-detail-page"
    >
      <Head>
        <AppHeader totalSum={value} currency={asset.symbol || ''}>
          {convertedValue && <Worth color="ink300" mt={8} mb="0">{`${convertedValue} ${currency}`}</Worth>}
        </AppHeader>
        {alertText && <AssetDetailsAlert>{alertText}</AssetDetailsAlert>}
        {loan && (
          <AssetDetailsAlert variant="primary" showAlert={false}>
            <CompoundInnerCard loan={loan} variant="secondary" iconSize="sizeIconBase" />
          </AssetDetailsAlert>
        )}
        <Toolbar items={actions.filter((action) => action !== false)} />
      </Head>
      <History flex="1 0 auto">
        {movements.length > 0 ? (
          <AssetHistory
            movements={movements.slice(0, shownCount)}
            asset={asset}
            rate={rate}
            currency={currency}
            onClick={onMovementClick}
          />
        ) : (
          <EmptyState
            {...emptyTexts}
            icon={asIcon(asset.img ?? '')}
            isIconGreyScale
            button={{ text: translate('asset_details.empty_list_cta'), onClick: deposit }}
          />
        )}
      </History>
      <BuyMethodSheet id={asset.id} show={isBuySheetOpen} onClose={() => setIsBuySheetOpen(false)} />
    </FlexTemplate>
  );
}
