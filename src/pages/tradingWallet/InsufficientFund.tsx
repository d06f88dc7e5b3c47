/*
 * Tells the user that there is not enough Ether for the fees, and offers a way to receive some or
 * to go back. Both handlers are made from dispatch and the page's own props, and no state is read.
 * The buttons call them directly, so what comes next is decided entirely in the mapping.
 */
import { Button } from '~/components/atoms/Button';
import { Icon } from '~/components/atoms/Icon/Icon';
import { Unseen } from '~/components/atoms/Unseen';
import { connect } from '~/components/connect';
import { ClassicFullTemplate } from '~/components/templates/ClassicFullTemplate';
import { ETHEREUM } from '~/lib/asset';
import { popPage, replacePage } from '~/store/navigator/actions';
import type { Page, PageProps } from '~/store/navigator/pageProps';
import { translate } from '~/translations';

type InsufficientFundProps = PageProps<'INSUFFICIENT_FUND'> & {
  /**
   * Opens the page for receiving Ether itself, hence isToken is false.
   */
  readonly onDeposit: () => void;
  readonly onBack: () => void;
};

/** There is too little Ether to pay the fees with. */
export const InsufficientFund = connect(null, (dispatch, { backTo }: PageProps<'INSUFFICIENT_FUND'>) => ({
  onDeposit: () =>
    dispatch(replacePage({ name: 'RECEIVE', props: { blockchain: ETHEREUM, isToken: false } })),
  // With backTo set, that page takes the place of this one; without it, this page is popped and
  // the one beneath shows again. The cast is needed because the type of the prop is not accepted
  // as a Page by itself.
  onBack: () => dispatch(backTo ? replacePage(backTo as Page) : popPage()),
}))(({ onDeposit, onBack }: InsufficientFundProps) => (
  <ClassicFullTemplate
    className="error-page"
    callToAction={
      <>
        <Button fullWidth mb={16} onClick={onDeposit}>
          {translate('exchange.insufficient_fund.action')}
        </Button>
        <Button fullWidth variant="transparent" onClick={onBack}>
          {translate('shared.not_now')}
        </Button>
      </>
    }
  >
    <Unseen as="h1">{translate('exchange.insufficient_fund.title')}</Unseen>
    <Icon icon="warning" color="danger" fontSize="sizeIconExtraLarge" />
    <p className="error-page__text">{translate('exchange.insufficient_fund.text')}</p>
  </ClassicFullTemplate>
));
