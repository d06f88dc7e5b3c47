import { Dialog } from '~/components/molecules/Dialog/Dialog';
import { reload } from '~/native/application';
import { translate } from '~/translations';

/** Needs neither store nor pages, which may be what failed. */
export const ErrorDialog = () => (
  <Dialog
    variant="danger"
    title={translate('error_pages.generic_error.oops')}
    text={translate('error_pages.generic_error.unexpected_error')}
    primaryButton={{ text: translate('shared.reload'), action: reload }}
    onClose={false}
  />
);
