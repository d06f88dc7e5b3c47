import { memo } from 'react';
import { Flex } from '~/components/atoms/Flex';
import { styled } from '~/components/styled';
import type { BalanceRow } from '~/store/personalBalances/formatBalances';
import { type CardHandlers, PersonalWalletListCard } from './PersonalWalletListCard';

const Column = styled(Flex)`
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
  <Column>
    {balances.map((balance) => (
      <BalanceCard key={balance.id} balance={balance} {...others} />
    ))}
  </Column>
);

/** A new block changes few balances, and no other row. */
const BalanceCard = memo(PersonalWalletListCard);
