/*
 * Shows the terms and leads on when the user agrees. The page itself knows nothing of the store:
 * its container turns the props of the route into two handlers, and the last function given to
 * connect passes on these alone, so that disableBack and onAgree do not reach the page.
 */
import { Button } from '~/components/atoms/Button';
import { WithFadingTop } from '~/components/atoms/WithFadingTop';
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { Terms } from '~/components/organisms/Terms';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { environment } from '~/environment';
import { popPage, pushPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { acceptAppToS } from '~/store/termsOfService/actions';
import { seenVersion, updateTos } from '~/store/termsOfService/updateTos';
import { translate } from '~/translations';

/** In pixels. */
const GRADIENT_HEIGHT = 64;

type TermsAndConditionsPageProps = {
  /** Without it, the terms must be answered. */
  readonly onGoBackClick?: () => void;
  readonly onAgreeClick: () => void;
};

/**
 * Without onGoBackClick the bar gets no icons at all, which leaves the button as the one control
 * that this page offers.
 */
export const TermsAndConditionsPage = ({ onGoBackClick, onAgreeClick }: TermsAndConditionsPageProps) => (
  <FlexTemplate
    appBar={
      <AppBar rightIcons={onGoBackClick && [{ icon: 'close', onClick: onGoBackClick }]}>
        {translate('terms_of_service.title')}
      </AppBar>
    }
    callToAction={
      <WithFadingTop gradientHeight={GRADIENT_HEIGHT}>
        <Button fullWidth onClick={onAgreeClick} data-hook="agree-go-next-button">
          {translate('terms_of_service.btn_label')}
        </Button>
      </WithFadingTop>
    }
  >
    <Terms url={environment.termsUrl} />
  </FlexTemplate>
);

/** Agreeing leads on at once, also away from the network: nobody is kept from the wallet. */
export const TermsAndConditionsPageContainer = connect(
  null,
  (
    dispatch,
    { disableBack, onAgree = () => void dispatch(pushPage({ name: 'YOUR_ASSETS' })) }: PageProps<'TERMS'>,
  ) => ({
    onGoBackClick: disableBack ? undefined : () => void dispatch(popPage()),
    // The acceptance is a callback for updateTos, and seenVersion is read when that runs, not at
    // the click. Nothing here waits for it before onAgree.
    onAgreeClick: () => {
      updateTos(true, () => dispatch(acceptAppToS(seenVersion())));
      onAgree();
    },
  }),
  (_state, handlers) => handlers,
)(TermsAndConditionsPage);
