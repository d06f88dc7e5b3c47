import { Body } from '~/components/atoms/Body';
import { Button } from '~/components/atoms/Button';
import { Icon } from '~/components/atoms/Icon/Icon';
import { connect } from '~/components/connect';
import { asTitle } from '~/components/focus';
import { FullTemplate } from '~/components/templates/FullTemplate';
import { popPage } from '~/store/navigator/actions';
import { translate } from '~/translations';

/** The trading wallet is on its way. A tap anywhere leads back. */
export const ActivationPending = connect(null, (dispatch) => ({ onBack: () => dispatch(popPage()) }))(
  ({ onBack }: { readonly onBack: () => void }) => (
    <FullTemplate color="white" onClick={onBack}>
      <Icon icon="hourglass_empty" color="white" style={{ width: 64, height: 64, fontSize: 64 }} />
      <Body color="white" mt={24} mb={24} style={{ padding: '0 16px' }} {...asTitle}>
        {translate('exchange.activation_pending.text')}
      </Body>
      {/* Its press reaches the page beneath. */}
      <Button block style={{ maxWidth: 'calc(100% - 32px)' }}>
        {translate('shared.go_back')}
      </Button>
    </FullTemplate>
  ),
);
