/*
 * Draws the page of a single transaction from props alone and asks for its rate as soon as there
 * is a transaction to ask about. The outer component owns the app bar and that request. The body
 * waits for txData, so Details can take its fields as given. Details passes the facts through Item
 * or TransactionDetailsAmount, which settle whether a value becomes a link and what stands in for
 * a missing worth, and ends with the log of status changes.
 */
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { Address } from '~/components/atoms/Address';
import { Flex } from '~/components/atoms/Flex';
import { FormattedDate } from '~/components/atoms/FormattedDate';
import { Link } from '~/components/atoms/Link';
import { Overline } from '~/components/atoms/Overline';
import { AmountWithReference } from '~/components/molecules/AmountWithReference';
import { AppBar } from '~/components/molecules/AppBar';
import { LabelledText } from '~/components/molecules/LabelledText';
import { styled } from '~/components/styled';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { colors } from '~/components/theme/colors';
import { type Amount, toPretty } from '~/lib/amount';
import { ETHEREUM } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { getTokenLink } from '~/lib/coins';
import type { Counterpart, ReferenceValue, TransactionDetail } from '~/store/history/transactionDetails';
import { type TranslationKey, translate } from '~/translations';
import { StatusLabel } from './StatusLabel';

const Line = styled.span`
  display: block;
`;

const Change = styled(Flex)`
  gap: 16px;
  padding: 12px 0;
  border-bottom: 1px solid ${colors.ink200};
`;

type TransactionDetailsProps = {
  /** Absent until the history knows the transaction. */
  readonly txData?: TransactionDetail;
  /** The contract, where tokens have moved. */
  readonly tokenAddress?: string;
  readonly onGoBack: () => void;
  /** Asks what the transaction was worth at its time. */
  readonly onLoadRate: () => void;
};

/** All that is known of one transaction, with the ways to the public explorer. */
export function TransactionDetails({ txData, tokenAddress, onGoBack, onLoadRate }: TransactionDetailsProps) {
  // Calls the onLoadRate of the latest render. A new callback from the parent therefore does not
  // restart the effect, as it would if it stood among the dependencies.
  const loadRate = useEffectEvent(onLoadRate);
  // A boolean and not txData itself, so that a fresh object for the same transaction does not set
  // off another request. The effect fires when the transaction turns from unknown to known, or on
  // mounting if it is known by then.
  const isKnown = txData !== undefined;
  useEffect(() => {
    if (isKnown) loadRate();
  }, [isKnown]);
  return (
    <FlexTemplate
      className="transaction-details"
      appBar={
        <AppBar leftIcons={[{ icon: 'close', onClick: onGoBack }]}>
          {translate(
            txData?.isRejected ? 'transaction_list_item.status.rejected' : 'transaction_details.transfer',
          )}
        </AppBar>
      }
    >
      {txData && <Details {...txData} tokenAddress={tokenAddress} />}
    </FlexTemplate>
  );
}

/**
 * The fields lie flat beside the token address because the page spreads txData into the props.
 */
type DetailsProps = TransactionDetail & Pick<TransactionDetailsProps, 'tokenAddress'>;

/**
 * The token address and the invalid message take no room when absent or empty. The date is
 * compared with undefined and not tested for truth, so a date of 0 would still be shown. The
 * counterpart appears for Ethereum only, titled "from" or "to" according to received. Inside the
 * log, date means that of the change and hides the transaction's own.
 */
const Details = ({
  date,
  amount,
  currencyAmount,
  fee,
  currencyFee,
  blockNumber,
  blockchain,
  received,
  counterpart,
  tokenAddress,
  hash,
  href,
  invalidMessage,
  statusChangesLog,
}: DetailsProps) => (
  <Flex ma={16} flex="none">
    <Item title="transaction_details.date">{date !== undefined && <FormattedDate date={date} />}</Item>
    <TransactionDetailsAmount title="transaction_details.amount" amount={amount} currency={currencyAmount} />
    <TransactionDetailsAmount title="transaction_details.fee" amount={fee} currency={currencyFee} />
    <Item title="transaction_details.block">{blockNumber}</Item>
    {blockchain === ETHEREUM && (
      <Item
        title={received ? 'transaction_details.counterpart.from' : 'transaction_details.counterpart.to'}
        href={counterpart.href}
      >
        <ReadableCounterpartAccount counterpart={counterpart} blockchain={blockchain} />
      </Item>
    )}
    {tokenAddress && (
      <Item title="transaction_details.token_address" href={getTokenLink(tokenAddress)}>
        {tokenAddress}
      </Item>
    )}
    <Item title="transaction_details.hash" href={href}>
      {hash}
    </Item>
    {invalidMessage && <Item title="transaction_details.invalid_message">{invalidMessage}</Item>}
    <Overline>{translate('transaction_details.transaction_history.title')}</Overline>
    {statusChangesLog.map(({ state, date }) => (
      <Change key={`${state}${date}`} direction="row" justifyContent="space-between" alignItems="center">
        <FormattedDate date={date} />
        <StatusLabel status={state}>{state}</StatusLabel>
      </Change>
    ))}
  </Flex>
);

type ItemProps = {
  readonly title: TranslationKey;
  /** Where the value leads. */
  readonly href?: string;
  readonly children: ReactNode;
};

/**
 * An absent or empty href leaves the value as plain text, so callers can hand on what they have
 * without a check of their own.
 */
const Item = ({ title, href, children }: ItemProps) => (
  <LabelledText title={translate(title)} value={href ? <Link href={href}>{children}</Link> : children} />
);

type TransactionDetailsAmountProps = {
  readonly title: TranslationKey;
  readonly amount?: Amount;
  readonly currency?: ReferenceValue | null;
};

/**
 * Without an amount the whole row is left out; without a currency the row stays and shows a dash.
 * The test is on the currency object and not on its value, so a worth of zero is still written as
 * a number. For a worth of -12.5, toRoundValue formats 12.5 and puts the minus in front.
 */
const TransactionDetailsAmount = ({ title, amount, currency }: TransactionDetailsAmountProps) =>
  amount && (
    <AmountWithReference
      title={translate(title)}
      amount={amount}
      referenceTitle={translate('transaction_details.reference_currency')}
      reference={currency ? `${toRoundValue(currency.value)} ${currency.symbol}` : ' - '}
    />
  );

/** Two digits, or the whole part of what has more. The sign is none of them. */
const toRoundValue = (value: BigNumber): string =>
  (value.lt(0) ? '-' : '') + toPretty(value.abs(), 0, 2, BigNumber.ROUND_HALF_UP);

type AccountProps = { readonly counterpart: Counterpart; readonly blockchain: string };

/**
 * A known contact adds a line above the address and does not replace it, so the account itself
 * stays visible either way.
 */
const ReadableCounterpartAccount = ({ counterpart: { contactName, account }, blockchain }: AccountProps) => (
  <>
    {contactName && <Line>{contactName}</Line>}
    <Address address={account} blockchain={blockchain} short={false} />
  </>
);
