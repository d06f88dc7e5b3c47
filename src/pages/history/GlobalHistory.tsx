/*
 * Shows the transactions of the store as a long list under an app bar whose arrow pops the page.
 * The rows arrive ready from the selector through connect, and what is left to decide here is the
 * wording and the layout. On the left, a row has its date, its direction and the other party, and
 * on the right its amount and possibly a status. A rejected transaction is coloured and its amount
 * struck through. The list key joins blockchain and id, so equal ids on two blockchains do not
 * clash.
 */
import { Address } from '~/components/atoms/Address';
import { Flex } from '~/components/atoms/Flex';
import { FormattedDate } from '~/components/atoms/FormattedDate';
import { Icon } from '~/components/atoms/Icon/Icon';
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { LongList } from '~/components/molecules/LongList';
import { styled } from '~/components/styled';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { colors } from '~/components/theme/colors';
import { fonts } from '~/components/theme/fonts';
import { coins } from '~/lib/coins';
import type { HistoryRow } from '~/store/history/rows';
import { getOrderedTransactions } from '~/store/history/selectors';
import { popPage } from '~/store/navigator/actions';
import type { RootState } from '~/store/reducer';
import { translate } from '~/translations';
import { StatusLabel } from './StatusLabel';

/** In pixels: of a row whose texts fit their lines. */
const ROW_HEIGHT = 79;

/**
 * Padding, gap and line height add up to the height of a row, so ROW_HEIGHT has to be measured
 * again when one of them changes.
 */
const Row = styled(Flex)`
  gap: 4px 16px;
  padding: 12px 16px;
  border-bottom: 1px solid ${colors.ink200};
  line-height: 1.35;
`;

/**
 * The minimum width decides when the amount wraps. In a row of 360 pixels, the padding leaves 328,
 * of which 45% are about 148. With the gap of 16, an amount wider than about 164 moves to the next
 * line. Long names may break at any character, so they do not widen the column.
 */
const Event = styled(Flex)`
  min-width: 45%;
  overflow-wrap: anywhere;
`;

const Small = styled.span`
  color: ${colors.ink500};
  font-size: ${fonts.sizeSmall};
`;

/** A long amount takes a line of its own: in two pieces it could be read as another one. */
const Figures = styled(Flex)`
  max-width: 100%;
  margin-left: auto;
  text-align: right;
  overflow-wrap: break-word;
`;

const ContactIcon = styled(Icon)`
  vertical-align: text-bottom;
`;

type Rejected = { readonly isRejected: boolean };

const Status = styled.span<Rejected>`
  color: ${({ isRejected }) => (isRejected ? colors.danger : colors.ink)};
`;

/**
 * The maximum width keeps an overlong amount within the row, where Figures lets it break as a last
 * resort.
 */
const Balance = styled.span<Rejected>`
  max-width: 100%;
  text-decoration: ${({ isRejected }) => (isRejected ? 'line-through' : 'none')};
`;

type GlobalHistoryProps = {
  /**
   * Shown in the order in which they are given: nothing is sorted here.
   */
  readonly transactions: readonly HistoryRow[];
  readonly onGoBack: () => void;
};

/** Everything that the wallet has sent and received on all blockchains, the newest first. */
export const GlobalHistory = connect(
  (state: RootState) => ({ transactions: getOrderedTransactions(state) }),
  (dispatch) => ({ onGoBack: () => void dispatch(popPage()) }),
)(({ transactions, onGoBack }: GlobalHistoryProps) => (
  <FlexTemplate
    className="global-history"
    appBar={
      <AppBar leftIcons={[{ icon: 'chevron_left', onClick: onGoBack }]} title={translate('global_history')} />
    }
  >
    <LongList rowHeight={ROW_HEIGHT} flex="none">
      {transactions.map((transaction) => (
        <GlobalHistoryItem key={`${transaction.blockchain}-${transaction.id}`} transaction={transaction} />
      ))}
    </LongList>
  </FlexTemplate>
));

type RowProps = { readonly transaction: HistoryRow };

const GlobalHistoryItem = ({ transaction }: RowProps) => {
  // Rows may lack isRejected, which then counts as false. A missing timestamp leaves the date
  // blank, while 0 would still be shown as a date. The status 'unsigned' gets no label, just like
  // a missing one.
  const { timestamp, status, isRejected = false, formattedValue } = transaction;
  return (
    <Row direction="row" wrap="wrap" alignItems="center">
      <Event flex="1 1 0" role="presentation">
        <Small>{timestamp !== undefined && <FormattedDate date={timestamp} />}</Small>
        <Status isRejected={isRejected}>
          {translate(`transaction_list_item.status.${directionOf(transaction)}`)}
        </Status>
        <TransactionReadableAddress transaction={transaction} />
      </Event>
      <Figures flex="none" alignItems="flex-end">
        <Balance isRejected={isRejected}>
          {formattedValue} {unitOf(transaction)}
        </Balance>
        {status && status !== 'unsigned' && (
          <StatusLabel status={status}>
            {translate(`transaction_details.transaction_history.${status}`)}
          </StatusLabel>
        )}
      </Figures>
    </Row>
  );
};

/** What was received and has failed still reads as received. */
function directionOf({ isTransfer, isRejected }: HistoryRow) {
  if (!isTransfer) return 'received';
  // The result completes a translation key, so each of the three words needs a text under
  // "transaction_list_item.status".
  return isRejected ? 'rejected' : 'transferred';
}

/** A token that nobody vouches for could call itself anything. */
function unitOf(row: HistoryRow): string {
  // A row without a token is about the blockchain's own coin, whose symbol comes from the wallet's
  // own table and needs no check.
  if (!('token' in row)) return coins[row.blockchain].asset.symbol;
  // Either the verification or the user's own certification is enough. Without both, the amount
  // stands alone, with no unit beside it.
  return row.verifiedToken || row.token.userCertified ? row.unitLabel : '';
}

const TransactionReadableAddress = ({ transaction }: RowProps) => {
  // A contact's name takes precedence over the address. The empty default gives Address a string
  // even when the row has none.
  const { contactName, address = '', blockchain } = transaction;
  // Not every kind of row has this field, so "in" has to come first for the type to be narrowed.
  // With several recipients, no single name or address is shown, not even that of a known contact.
  if ('multipleRecipients' in transaction && transaction.multipleRecipients)
    return <Small>{translate('asset_details.multi_recipient')}</Small>;
  return (
    <Small>
      {contactName ? (
        <>
          <ContactIcon icon="account_circle" fontSize="sizeIconSmall" color={null} /> {contactName}
        </>
      ) : (
        <Address address={address} blockchain={blockchain} short />
      )}
    </Small>
  );
};
