/*
 * Renders the movements of an asset as a list, one connected row for each. A row gets the asset,
 * rate and currency from the list, but looks up the time of its confirmation in the store itself.
 * It then takes one of two forms: a purchase shows its own amounts and a status text, while a
 * transaction shows a date and its worth at the present rate.
 */
import { getFormattedDate } from '~/components/atoms/FormattedDate';
import { connect } from '~/components/connect';
import { useStill } from '~/components/hooks/useStill';
import { HistoryItem } from '~/components/organisms/HistoryItem';
import { withSign } from '~/lib/amount';
import type { Asset } from '~/lib/asset';
import type { Movement } from '~/store/history/assetHistory';
import { getFirstConfirmation } from '~/store/history/confirmations';
import type { HistoryRow } from '~/store/history/rows';
import { detailsFor } from '~/store/historyTokens/selectors';
import { convertValueToPrettyFiat } from '~/store/personalBalances/formatBalances';
import type { RootState } from '~/store/reducer';
import { translate } from '~/translations';

type RowProps = {
  readonly asset: Asset;
  /** What a whole unit is worth now; nothing when nobody knows. */
  readonly rate?: string;
  /** The reference currency. */
  readonly currency: string;
  /**
   * Gets the movement and the asset as arguments, so one function serves all rows and need not be
   * made anew for each.
   */
  readonly onClick: (movement: Movement, asset: Asset) => void;
};

type AssetHistoryProps = RowProps & { readonly movements: readonly Movement[] };

/** What has moved an asset. */
export const AssetHistory = ({ movements, ...others }: AssetHistoryProps) => (
  <div>
    {useStill(movements).map((movement) => (
      <MovementItem key={movement.id} movement={movement} {...others} />
    ))}
  </div>
);

/**
 * Connected row by row, so that a new confirmation concerns the row it belongs to and not the
 * whole list.
 */
const MovementItem = connect(
  (state: RootState, { asset, movement: { id } }: RowProps & { readonly movement: Movement }) => {
    // Confirmations are looked up by transaction hash. Where the details stored for this id name
    // one, it is used; otherwise the id itself serves as the hash.
    const transactionId = detailsFor(id)(state)?.transactionHash ?? id;
    return { confirmedAt: getFirstConfirmation(asset, transactionId)(state).date };
  },
)(
  ({
    asset,
    movement,
    rate,
    currency,
    confirmedAt,
    onClick,
  }: RowProps & { readonly movement: Movement; readonly confirmedAt?: number }) => {
    const open = () => onClick(movement, asset);
    // Tells the two kinds of movement apart by the presence of the property, not its value.
    // TypeScript narrows the type by it, so the code below this block sees only transactions.
    if ('isPayment' in movement) {
      // The purchase's own currency is renamed, since the row already has the reference currency
      // under that name and the two may differ.
      const { type, status, amount, symbol, referenceAmount, currency: paidIn } = movement;
      const detail = status === 'refunded' ? 'fiat_purchase_detail_refunded' : 'fiat_purchase_detail';
      return (
        <HistoryItem
          type={type}
          status={status}
          amount={amount}
          symbol={symbol}
          referenceAmount={referenceAmount}
          currency={paidIn}
          transactionDetail={translate(`transaction_list_item.status.${detail}`)}
          onClick={open}
        />
      );
    }
    // Without a rate no reference amount is passed. With one, a value of -5 is converted as 5, and
    // isTransfer alone settles the sign, so a minus cannot appear twice. The date is that of the
    // first known confirmation, or else the timestamp of a movement that is already stable; any
    // other gets undefined.
    return (
      <HistoryItem
        type={movement.isTransfer ? 'transfer' : 'received'}
        status={movement.status}
        isRejected={movement.isRejected}
        amount={movement.formattedValue}
        symbol={asset.symbol}
        referenceAmount={rate && toSignedFiat(movement, asset, rate)}
        currency={currency}
        transactionDetail={getFormattedDate(confirmedAt ?? findSettledAt(movement))}
        onClick={open}
      />
    );
  },
);

/** A restored wallet finds its old transactions settled, and never saw them confirmed: their blocks tell the time. */
const findSettledAt = ({ status, timestamp }: HistoryRow): number | undefined =>
  status === 'stable' ? timestamp : undefined;

/** Of tokens that have left, the value is negative already. */
const toSignedFiat = ({ value, isTransfer }: HistoryRow, asset: Asset, rate: string): string =>
  withSign(convertValueToPrettyFiat(value.abs(), asset, rate), isTransfer);
