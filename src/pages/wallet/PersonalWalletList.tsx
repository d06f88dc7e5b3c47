/*
 * Draws one card per balance in a long list of fixed row height. The balances are held back while
 * the user touches the list, and each card is memoised, so a card is drawn again only when one of
 * its own props changes.
 */
import { memo } from 'react';
import { useStill } from '~/components/hooks/useStill';
import { CARD_HEIGHT, CARD_MARGIN } from '~/components/molecules/HoldingRow';
import { LongList } from '~/components/molecules/LongList';
import { styled } from '~/components/styled';
import type { BalanceRow } from '~/store/personalBalances/formatBalances';
import { type CardHandlers, PersonalWalletListCard } from './PersonalWalletListCard';

const Column = styled(LongList)`
  padding: 8px 8px 0;
`;

/**
 * The handlers go to every card as they are. They should keep their identity between renders, or
 * the memoised cards gain nothing.
 */
type PersonalWalletListProps = CardHandlers & {
  readonly balances: readonly BalanceRow[];
  readonly currency: string;
  readonly alreadySwiped: boolean;
  readonly initialScrollTop?: number;
};

/** A card for each balance. None moves while a finger is down. */
export function PersonalWalletList({ balances, initialScrollTop, ...others }: PersonalWalletListProps) {
  // Map over this and not over `balances`, or rows could shift under the finger.
  const shown = useStill(balances);
  return (
    <Column rowHeight={CARD_HEIGHT + CARD_MARGIN} initialScrollTop={initialScrollTop}>
      {shown.map((balance) => (
        <BalanceCard key={balance.id} balance={balance} {...others} />
      ))}
    </Column>
  );
}

/** A new block changes few balances, and no other row. */
const BalanceCard = memo(PersonalWalletListCard);
