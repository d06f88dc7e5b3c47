import { Dialog } from '~/components/molecules/Dialog/Dialog';
import { translate } from '~/translations';

type DataCollectionModalProps = { readonly onAccept: () => void; readonly onDeny: () => void };

/** Asks whether the use of the application may be recorded. It has no way around the answer. */
export const DataCollectionModal = ({ onAccept, onDeny }: DataCollectionModalProps) => (
  <Dialog
    data-hook="share-anonymous-dialog"
    variant="success"
    icon="activity"
    title={translate('share_anonymous_data_modal.title')}
    text={translate('share_anonymous_data_modal.body')}
    primaryButton={{ text: translate('share_anonymous_data_modal.cta'), action: onAccept }}
    safeButton={{ text: translate('share_anonymous_data_modal.secondary_cta'), action: onDeny }}
  />
);
