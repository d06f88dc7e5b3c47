/*
 * Lays out the trading wallet tab: a header with the total, up to three banners, and then either
 * the balances or the panel for making a wallet. Data and handlers come in as props; the component
 * itself keeps just two things, whether the top-up sheet is open and which asset was pressed. The
 * header opens the first sheet and a card in the list opens the second. Closing a sheet resets the
 * state that opened it.
 */
import { type ComponentProps, type ReactNode, useEffect, useState } from 'react';
import { Flex } from '~/components/atoms/Flex';
import { TradingWalletAssetSheet } from '~/components/organisms/TradingWallet/TradingWalletAssetSheet';
import type { ChosenAsset } from '~/components/organisms/TradingWallet/TradingWalletListCard';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import type { DepositEntry, TradingBalanceRow } from '~/store/tradingBalances/rows';
import type { ActivationStatus } from '~/store/tradingWallets/reducer';
import { TradingWalletActivation } from './TradingWalletActivation';
import { TradingWalletHeader } from './TradingWalletHeader';
import { TradingWalletList } from './TradingWalletList';
import { TradingWalletTopUpSheet } from './TradingWalletTopUpSheet';

const Column = styled(Flex)`
  min-height: 100%;
  background-color: ${colors.ink100};
`;

/**
 * Props not named here go on to the column, so a container has to take out its own helper values
 * before it passes the rest.
 */
export type TradingWalletProps = Omit<ComponentProps<typeof Column>, 'children'> & {
  readonly assets: readonly DepositEntry[];
  readonly balances: readonly TradingBalanceRow[];
  readonly totalSum: string;
  readonly currency: string;
  /**
   * Undefined counts as no wallet: the panel shows with its button enabled. The status pending
   * shows the same panel with the button disabled, and confirmed brings the list.
   */
  readonly activationStatus?: ActivationStatus;
  /** Assets and pairs have been read once. */
  readonly assetsReady: boolean;
  readonly onCreateClick: () => void;
  readonly onTopUpClick: (address: string) => void;
  readonly onWithdrawClick: (address: string) => void;
  /**
   * Handed to useEffect as it is, so it must return nothing: React would take a returned value for
   * the clean-up function.
   */
  readonly onInit: () => void;
  readonly showSnackbar?: (text: string) => void;
  readonly notificationBanner?: ReactNode;
  readonly logicUpdateBanner?: ReactNode;
  readonly exchangeUpdateBanner?: ReactNode;
};

/** What lies in the trading wallet, or the way to get one. */
export function TradingWallet({
  assets,
  balances,
  totalSum,
  currency,
  activationStatus,
  assetsReady,
  onCreateClick,
  onTopUpClick,
  onWithdrawClick,
  onInit,
  showSnackbar = ignore,
  notificationBanner,
  logicUpdateBanner,
  exchangeUpdateBanner,
  ...others
}: TradingWalletProps) {
  // The sheets stay mounted and are shown through a prop, so this flag lives here, where both the
  // header and the sheet can reach it.
  const [isTopUpOpen, setIsTopUpOpen] = useState(false);
  // What can be done with the asset stays as it was when its card was pressed.
  const [chosenAsset, setChosenAsset] = useState<ChosenAsset>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the tab is shown.
  useEffect(onInit, []);
  // Decides both the button in the header and the choice between list and panel, so the two cannot
  // disagree.
  const isActive = activationStatus === 'confirmed';

  return (
    <Column flex="1 0 auto" {...others}>
      <TradingWalletHeader
        totalSum={totalSum}
        currency={currency}
        isActive={isActive}
        onTopUpClick={() => setIsTopUpOpen(true)}
      />
      {notificationBanner}
      {logicUpdateBanner}
      {exchangeUpdateBanner}
      {isActive ? (
        <TradingWalletList
          balances={balances}
          currency={currency}
          assetsReady={assetsReady}
          onAssetClick={setChosenAsset}
        />
      ) : (
        <TradingWalletActivation isPending={activationStatus === 'pending'} onCreateClick={onCreateClick} />
      )}
      <TradingWalletTopUpSheet
        show={isTopUpOpen}
        assets={assets}
        assetsReady={assetsReady}
        onTopUpClick={onTopUpClick}
        showSnackbar={showSnackbar}
        onClose={() => setIsTopUpOpen(false)}
      />
      <TradingWalletAssetSheet
        show={Boolean(chosenAsset)}
        asset={chosenAsset}
        assetsReady={assetsReady}
        onTopUpClick={onTopUpClick}
        onWithdrawClick={onWithdrawClick}
        showSnackbar={showSnackbar}
        onClose={() => setChosenAsset(undefined)}
      />
    </Column>
  );
}

/**
 * Stands at module level, so the default for showSnackbar is the same function on every render.
 */
const ignore = (): void => {};
