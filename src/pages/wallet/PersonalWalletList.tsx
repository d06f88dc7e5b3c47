import { memo } from 'react';
import { CARD_HEIGHT } from '~/components/molecules/HoldingRow';
import { LongList } from '~/components/molecules/LongList';
import { styled } from '~/components/styled';
import type { BalanceRow } from '~/store/personalBalances/formatBalances';
import { type CardHandlers, PersonalWalletListCard } from './PersonalWalletListCard';

const Column = styled(LongList)`
  gap: 8px;
  padding: 8px;
`;

type PersonalWalletListProps = CardHandlers & {
  readonly balances: readonly BalanceRow[];
  readonly currency: string;
  readonly alreadySwiped: boolean;
};

/** A card for each balance. */
export const PersonalWalletList = ({ balances, ...others }: PersonalWalletListProps) => (
  <Column rowHeight={CARD_HEIGHT}>
    {balances.map((balance) => (
      <BalanceCard key={balance.id} balance={balance} {...others} />
    ))}
  </Column>
);

/** A new block changes few balances, and no other row. */
const BalanceCard = memo(PersonalWalletListCard);
