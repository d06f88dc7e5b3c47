/*
 * Draws one payment of a history as a small list row: the status picks icon, colour and title, and
 * the timestamp is formatted at the trailing end.
 */
import type { ComponentProps } from 'react';
import { isKeyOf } from '~/lib/ownKey';
import { translate } from '~/translations';
import { Caption } from '../atoms/Caption';
import { getFormattedDate } from '../atoms/FormattedDate';
import { Subtitle } from '../atoms/Subtitle';
import { ListItem } from './ListItem';

/**
 * Each key also ends a translation key under `fiat_purchase_statuses`, so a status added here
 * needs a text there.
 */
const variants = {
  submitted: { leadingIcon: 'hourglass_full', leadingColor: 'warning' },
  approved: { leadingIcon: 'check_circle', leadingColor: 'success' },
  declined: { leadingIcon: 'highlight_off', leadingColor: 'danger' },
  refunded: { leadingIcon: 'undo', leadingColor: 'ink' },
} as const;

type TransactionHistoryListItemProps = ComponentProps<typeof ListItem> & {
  readonly status: string;
  /** Unix seconds. */
  readonly timestamp?: number;
};

/** What became of a payment, and when. A status that nobody knows yet shows its own name. */
export function TransactionHistoryListItem({
  status,
  timestamp,
  ...others
}: TransactionHistoryListItemProps) {
  // Guards both the lookup and the translation: "on_hold", say, gets the hourglass of `submitted`
  // and the title "on_hold".
  const isKnown = isKeyOf(variants, status);
  // A caller's properties come last and may replace icon, colour or `disabled`, but not the title.
  return (
    <ListItem
      size="small"
      disabled
      trailingNode={<Caption color="ink500">{getFormattedDate(timestamp)}</Caption>}
      {...variants[isKnown ? status : 'submitted']}
      {...others}
    >
      <Subtitle>{isKnown ? translate(`fiat_purchase_statuses.${status}`) : status}</Subtitle>
    </ListItem>
  );
}
