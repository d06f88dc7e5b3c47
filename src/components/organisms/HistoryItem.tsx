import type { ComponentProps } from 'react';
import { withUnit } from '~/lib/amount';
import { lookUp } from '~/lib/ownKey';
import { type TranslationKey, translate } from '~/translations';
import { Caption } from '../atoms/Caption';
import { Flex } from '../atoms/Flex';
import { WithRipple } from '../atoms/WithRipple';
import { styled } from '../styled';
import { type ColorKey, colors } from '../theme/colors';
import { fonts } from '../theme/fonts';
import { BadgedCircularIcon } from './BadgedCircularIcon';

type Variant = Pick<
  ComponentProps<typeof BadgedCircularIcon>,
  'icon' | 'color' | 'strokeColor' | 'fillColor' | 'badgeIcon' | 'badgeColor'
> & {
  readonly text: TranslationKey;
  readonly amountColor?: ColorKey;
  /** The amount never moved. */
  readonly isStruck?: boolean;
};

const settled = { color: 'ink', strokeColor: 'transparent', fillColor: 'ink200' } as const;
const gained = {
  color: 'primary500',
  strokeColor: 'transparent',
  fillColor: 'primary200',
  amountColor: 'primary',
} as const;
const confirmed = { color: 'ink', badgeIcon: 'check_circle', badgeColor: 'primary' } as const;
const pending = { color: 'ink', badgeIcon: 'hourglass_full', badgeColor: 'warning' } as const;
const failed = { color: 'ink', badgeIcon: 'highlight_off', badgeColor: 'danger', isStruck: true } as const;

/** By what happened and what has become of it. */
const variants = {
  transfer_stable: { icon: 'send', ...settled, text: 'transaction_list_item.status.transferred' },
  transfer_confirmed: { icon: 'send', ...confirmed, text: 'transaction_list_item.status.transferred' },
  transfer_pending: { icon: 'send', ...pending, text: 'transaction_list_item.status.transferred_pending' },
  transfer_lost: { icon: 'send', ...failed, text: 'transaction_list_item.status.transferred_failed' },
  rejected: { icon: 'send', ...failed, text: 'transaction_list_item.status.rejected' },
  received_stable: { icon: 'receive', ...gained, text: 'transaction_list_item.status.received' },
  received_confirmed: {
    icon: 'receive',
    ...confirmed,
    amountColor: 'primary',
    text: 'transaction_list_item.status.received',
  },
  fiatPurchase_submitted: {
    icon: 'credit_card',
    ...pending,
    text: 'transaction_list_item.status.fiat_purchase_submitted',
  },
  fiatPurchase_approved: {
    icon: 'credit_card',
    ...gained,
    text: 'transaction_list_item.status.fiat_purchase_approved',
  },
  fiatPurchase_declined: {
    icon: 'credit_card',
    ...failed,
    text: 'transaction_list_item.status.fiat_purchase_declined',
  },
  fiatPurchase_refunded: {
    icon: 'undo',
    color: 'ink',
    text: 'transaction_list_item.status.fiat_purchase_refunded',
  },
} as const satisfies Record<string, Variant>;

const Row = styled(WithRipple)`
  height: auto;
  user-select: none;
`;

const IconBox = styled(Flex)`
  padding: 16px;
`;

const Body = styled(Flex)`
  gap: 8px;
  min-width: 0;
  padding: 16px 16px 16px 0;
  border-bottom: 1px solid ${colors.ink200};
`;

const Event = styled.div`
  flex: 1 1 0;
  min-width: 45%;
`;

/** A long amount takes a line of its own: in two pieces it could be read as another one. */
const Amounts = styled.div<{ readonly isStruck: boolean }>`
  max-width: 100%;
  margin-left: auto;
  text-align: right;
  text-decoration: ${({ isStruck }) => (isStruck ? 'line-through' : 'none')};
  overflow-wrap: break-word;
`;

const FirstLine = styled(Caption).attrs({ fontSize: 'sizeBase' })`
  font-family: Roboto-Medium, ${fonts.primary};
  font-weight: 500;
`;

const SecondLine = styled(Caption)`
  margin-top: 4px;
`;

type HistoryItemProps = Omit<ComponentProps<typeof Row>, 'children'> & {
  readonly type?: 'transfer' | 'received' | 'fiatPurchase';
  readonly status?: string;
  /** The blockchain took the transaction and undid what it was to do. */
  readonly isRejected?: boolean;
  /** When, or how. */
  readonly transactionDetail?: string;
  /** In whole units, with its sign. */
  readonly amount: string;
  readonly symbol?: string;
  readonly referenceAmount?: string;
  readonly currency?: string;
};

/** What has moved some of an asset: a transaction, or a purchase by card. */
export function HistoryItem({
  type,
  status,
  isRejected,
  transactionDetail,
  amount,
  symbol,
  referenceAmount,
  currency,
  ...others
}: HistoryItemProps) {
  const { text, amountColor, isStruck = false, ...icon }: Variant = getVariant(type, status, isRejected);
  return (
    <Row {...others}>
      <Flex direction="row" alignItems="stretch">
        <IconBox justifyContent="center">
          <BadgedCircularIcon {...icon} />
        </IconBox>
        <Body direction="row" wrap="wrap" flex="1 1 auto" alignItems="center">
          <Event>
            <FirstLine>{translate(text, { symbol, currency })}</FirstLine>
            <SecondLine>{transactionDetail}</SecondLine>
          </Event>
          <Amounts isStruck={isStruck}>
            <FirstLine color={amountColor}>{withUnit(amount, symbol)}</FirstLine>
            {referenceAmount && <SecondLine>{`${referenceAmount} ${currency}`}</SecondLine>}
          </Amounts>
        </Body>
      </Flex>
    </Row>
  );
}

/** What has come in counts as received at once. A status that nobody knows says nothing against a transfer. */
function getVariant(type?: string, status?: string, isRejected = false): Variant {
  if (isRejected) return variants.rejected;
  if (type === 'received') return variants[status === 'stable' ? 'received_stable' : 'received_confirmed'];
  return lookUp(variants, `${type}_${status}`) ?? variants.transfer_stable;
}
