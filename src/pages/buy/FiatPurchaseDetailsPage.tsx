import { useState } from 'react';
import { getPaymentStatusUrl } from '~/api/fiatPurchase';
import { strikeThrough } from '~/components/animations';
import { Caption } from '~/components/atoms/Caption';
import { Flex } from '~/components/atoms/Flex';
import { Link } from '~/components/atoms/Link';
import { Overline } from '~/components/atoms/Overline';
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { LabelledText } from '~/components/molecules/LabelledText';
import { TransactionHistoryListItem } from '~/components/molecules/TransactionHistoryListItem';
import { AppHeader } from '~/components/organisms/AppHeader';
import { styled } from '~/components/styled';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { type ColorKey, colors } from '~/components/theme/colors';
import type { Asset } from '~/lib/asset';
import { lookUp } from '~/lib/ownKey';
import type { Payment } from '~/store/fiatPurchase/payment';
import { getPayment, getPrettyAmount } from '~/store/fiatPurchase/selectors';
import { popPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import type { RootState } from '~/store/reducer';
import { translate } from '~/translations';

/** The colours of the news. What was declined is struck through. */
const variants = {
  submitted: { background: 'warning200', text: 'ink', fiat: 'ink700' },
  approved: { background: 'primary400', text: 'white', fiat: 'primary700' },
  declined: { background: 'danger500', text: 'white', fiat: 'danger800' },
  refunded: { background: 'ink400', text: 'white', fiat: 'ink800' },
} as const satisfies Record<string, Record<'background' | 'text' | 'fiat', ColorKey>>;

const Header = styled(AppHeader)<{ readonly background: ColorKey }>`
  padding: 24px 16px;
  background-color: ${({ background }) => colors[background]};
  transition: background-color 0.3s ease-out;
`;

const FiatLine = styled(Flex)`
  width: 100%;
`;

const Fiat = styled(Caption)<{ readonly runAnimation: boolean; readonly strikeThroughColor: ColorKey }>`
  ${strikeThrough}
  text-transform: uppercase;
  overflow-wrap: anywhere;
`;

const Details = styled(Flex)`
  padding: 16px 16px 0;
`;

const HistoryLabel = styled(Overline)`
  margin: 16px 16px 0;
`;

type FiatPurchaseDetailsPageProps = {
  /** Of the payment. */
  readonly id: string;
  readonly asset: Asset;
  readonly payment?: Payment;
  readonly onGoBackClick: () => void;
};

/** What becomes of a purchase by card. */
export function FiatPurchaseDetailsPage({ id, asset, payment, onGoBackClick }: FiatPurchaseDetailsPageProps) {
  const lastSeen = useLastSeen(payment);
  return (
    <FlexTemplate
      data-hook="fiat-purchase-detail-page"
      appBar={
        <AppBar
          title={translate('fiat_purchase_details_page.title')}
          leftIcons={[{ icon: 'chevron_left', onClick: onGoBackClick }]}
        />
      }
    >
      {lastSeen && <PaymentHeader payment={lastSeen} asset={asset} />}
      <Details flex="none">
        <LabelledText
          title={translate('fiat_purchase_details_page.payment_id')}
          value={<Link href={getPaymentStatusUrl(id)}>{id}</Link>}
        />
      </Details>
      <PaymentHistory history={lastSeen?.history} />
    </FlexTemplate>
  );
}

/** The hosted store may lose sight of a payment that was just made. */
function useLastSeen(payment: Payment | undefined): Payment | undefined {
  const [lastSeen, setLastSeen] = useState(payment);
  if (payment && payment !== lastSeen) setLastSeen(payment);
  return payment ?? lastSeen;
}

type PaymentHeaderProps = { readonly payment: Payment; readonly asset: Asset };

function PaymentHeader({ payment: { status, crypto, fiat }, asset }: PaymentHeaderProps) {
  const { background, text, fiat: fiatColor } = lookUp(variants, status) ?? variants.submitted;
  const isStruck = status === 'declined';
  return (
    <Header
      // The line through the amounts, once drawn, would stay.
      key={String(isStruck)}
      flex="none"
      background={background}
      totalSum={`~${getPrettyAmount(crypto.value, asset)}`}
      currency={crypto.symbol}
      headingColor={text}
      symbolColor={text}
      strikeThrough={isStruck}
    >
      {fiat.value && (
        <FiatLine alignItems="center">
          <Fiat color={fiatColor} runAnimation={isStruck} strikeThroughColor={fiatColor}>
            {`${fiat.value} ${fiat.symbol}`}
          </Fiat>
        </FiatLine>
      )}
    </Header>
  );
}

const PaymentHistory = ({ history = [] }: Pick<Payment, 'history'>) =>
  history.length > 0 && (
    <>
      <HistoryLabel>{translate('shared.history')}</HistoryLabel>
      {history
        .slice()
        .sort((one, other) => (other.timestamp ?? 0) - (one.timestamp ?? 0))
        .map(({ status, timestamp }) => (
          <TransactionHistoryListItem key={`${status} ${timestamp}`} status={status} timestamp={timestamp} />
        ))}
    </>
  );

export const FiatPurchaseDetailsPageContainer = connect(
  (state: RootState, { id }: PageProps<'FIAT_PURCHASE_DETAILS_PAGE'>) => ({ payment: getPayment(id)(state) }),
  (dispatch) => ({ onGoBackClick: () => void dispatch(popPage()) }),
)(FiatPurchaseDetailsPage);
