import type { MouseEvent } from 'react';
import { Flex } from '~/components/atoms/Flex';
import { useSwipe } from '~/components/hooks/useSwipe';
import { ActionButton } from '~/components/molecules/ActionButton';
import { CARD_MARGIN } from '~/components/molecules/HoldingRow';
import { CompoundInnerCard } from '~/components/organisms/CompoundInnerCard';
import { styled } from '~/components/styled';
import { elevationOffset1 } from '~/components/theme/elevationOffsets';
import { withMotion } from '~/components/withMotion';
import type { Asset, Blockchain } from '~/lib/asset';
import { removeDust } from '~/store/personalBalances/dust';
import type { BalanceRow } from '~/store/personalBalances/formatBalances';
import { translate } from '~/translations';
import { fadingWithCard, LeavingAssetCard, useLeaving } from './leaving';

/** In pixels. */
const BUTTON_WIDTH = 64;
/** How far the card moves aside for its two buttons. */
const LOCK_DISTANCE = 4 + 2 * BUTTON_WIDTH;

const Place = styled.div`
  position: relative;
  margin-bottom: ${CARD_MARGIN}px;
`;

const Layer = withMotion(styled(Flex)`
  position: relative;
  z-index: ${elevationOffset1};
  user-select: none;
`);

const Buttons = styled(Flex)<{ readonly side: 'left' | 'right'; readonly runAnimation: boolean }>`
  position: absolute;
  top: 0;
  bottom: 0;
  ${({ side }) => side}: 0;
  width: ${2 * BUTTON_WIDTH}px;
  ${fadingWithCard}
`;

const Action = styled(ActionButton).attrs({ variant: 'lighter', isCompact: true, alignSelf: 'stretch' })`
  width: ${BUTTON_WIDTH - 8}px;
  height: 100%;
`;

export type CardHandlers = {
  readonly onAssetClick: (blockchain: Blockchain, address: string) => void;
  readonly onAssetHideStart: (blockchain: Blockchain, address: string) => void;
  readonly onAssetHideEnd: (blockchain: Blockchain, address: string) => void;
  readonly onBuy: (assetId: string) => void;
  readonly onBuyDisabled: () => void;
  readonly onSwap: (assetId: string) => void;
  readonly onSwapDisabled: () => void;
  readonly onInfo: (asset: Asset) => void;
  readonly onSwipeToBuySwipe: () => void;
};

type PersonalWalletListCardProps = CardHandlers & {
  readonly balance: BalanceRow;
  /** The reference currency. */
  readonly currency: string;
  readonly alreadySwiped?: boolean;
};

/** A balance that a swipe to either side moves off its buttons. They come into view for the Tab key too. */
export function PersonalWalletListCard({
  balance,
  currency,
  alreadySwiped = true,
  onAssetClick,
  onAssetHideStart,
  onAssetHideEnd,
  onBuy,
  onBuyDisabled,
  onSwap,
  onSwapDisabled,
  onInfo,
  onSwipeToBuySwipe,
}: PersonalWalletListCardProps) {
  const { id, asset, address, blockchain, canSwap, loan } = balance;
  const { bind, style, locked, lock, resetLocked, isTap } = useSwipe(
    LOCK_DISTANCE,
    LOCK_DISTANCE,
    balance.showSwipeToBuy ? onSwipeToBuySwipe : undefined,
  );
  const { isLeaving, leave, leavingCard } = useLeaving(() => onAssetHideEnd(blockchain, address));
  const canBuy = balance.canBuyWithCard || balance.canBuyWithWire;

  /** What lies under the card takes no key. */
  const whenOpen = (act: (event: MouseEvent<HTMLElement>) => void) => (event: MouseEvent<HTMLElement>) =>
    locked !== 0 && act(event);
  const thenClose = (act: () => void) =>
    whenOpen(({ detail, currentTarget }) => {
      act();
      // After a key the focus is still there, and leaves by itself. A press would leave it on what is hidden again.
      if (detail > 0) {
        currentTarget.blur();
        resetLocked();
      }
    });
  const sideProps = (side: 'left' | 'right') => ({
    side,
    direction: 'row' as const,
    justifyContent: 'space-evenly' as const,
    runAnimation: isLeaving,
    // The card would pass over the other side, and uncover it.
    hidden: isLeaving && side === 'right',
    // Nobody hears of buttons that do nothing yet.
    'aria-hidden': locked === 0,
    onFocus: () => lock(side),
    onBlur: resetLocked,
  });

  return (
    <Place>
      <Layer {...bind} style={style}>
        <LeavingAssetCard
          {...leavingCard}
          symbol={balance.symbol}
          name={balance.name}
          icon={balance.icon}
          value={removeDust(balance.value, balance.convertedValue, currency)}
          convertedValue={balance.convertedValue}
          currency={currency}
          unknown={balance.unknown}
          showSwipeToBuy={balance.showSwipeToBuy}
          alreadySwiped={alreadySwiped}
          swiped={locked < 0}
          bottomText={balance.alertText}
          bottomComponent={loan && <CompoundInnerCard loan={loan} />}
          onClick={(event) => isTap(event) && onAssetClick(blockchain, address)}
        />
      </Layer>
      <Buttons {...sideProps('left')}>
        <Action
          icon="visibility_off"
          data-hook="card-hide-btn"
          onClick={whenOpen(() => {
            leave();
            onAssetHideStart(blockchain, address);
          })}
        >
          {translate('hidden_assets.hide_action')}
        </Action>
        <Action icon="info" data-hook="card-info-btn" onClick={whenOpen(() => onInfo(asset))}>
          {translate('hidden_assets.info_action')}
        </Action>
      </Buttons>
      <Buttons {...sideProps('right')}>
        <Action
          icon="cached"
          disabled={!canSwap}
          data-hook="card-share-btn"
          onClick={thenClose(() => (canSwap ? onSwap(id) : onSwapDisabled()))}
        >
          {translate('shared.swap')}
        </Action>
        <Action
          icon="add_circle"
          disabled={!canBuy}
          data-hook="card-buy-btn"
          onClick={thenClose(() => (canBuy ? onBuy(id) : onBuyDisabled()))}
        >
          {translate('shared.buy')}
        </Action>
      </Buttons>
    </Place>
  );
}
