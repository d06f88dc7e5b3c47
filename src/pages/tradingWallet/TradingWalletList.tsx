/*
 * Lists the holdings as cards, or shows three placeholders until the assets are ready. The cards
 * are memoised with a comparison by content, so a row that was rebuilt with equal values need not
 * be drawn again.
 */
import { memo } from 'react';
import { CARD_HEIGHT } from '~/components/molecules/HoldingRow';
import { LongList } from '~/components/molecules/LongList';
import { TradingWalletCardLoader } from '~/components/organisms/TradingWallet/loaders';
import {
  type ChosenAsset,
  TradingWalletListCard,
} from '~/components/organisms/TradingWallet/TradingWalletListCard';
import { styled } from '~/components/styled';
import { isEqual } from '~/lib/equality';
import type { TradingBalanceRow } from '~/store/tradingBalances/rows';

const Column = styled(LongList)`
  gap: 8px;
  padding: 8px;
`;

type TradingWalletListProps = {
  readonly balances: readonly TradingBalanceRow[];
  readonly currency: string;
  /**
   * Left out, it counts as not ready. An empty list of balances shows placeholders before that
   * moment and no cards after it.
   */
  readonly assetsReady?: boolean;
  /**
   * One of the props that the cards compare. The tab passes a state setter, which React keeps the
   * same from one render to the next, so it does not cause a redraw.
   */
  readonly onAssetClick: (asset: ChosenAsset) => void;
};

/** What the trading wallet holds, a card an asset. */
export const TradingWalletList = ({
  balances,
  currency,
  assetsReady = false,
  onAssetClick,
}: TradingWalletListProps) => (
  <Column rowHeight={CARD_HEIGHT}>
    {assetsReady
      ? balances.map((row) => (
          <BalanceCard
            key={row.address}
            {...row}
            currency={currency}
            onAssetClick={onAssetClick}
            data-hook={`trading-wallet-card-${row.symbol}`}
          />
        ))
      : [0, 1, 2].map((place) => <TradingWalletCardLoader key={place} />)}
  </Column>
);

/** A new block makes all rows anew, and changes few. */
const BalanceCard = memo(TradingWalletListCard, isEqual);
