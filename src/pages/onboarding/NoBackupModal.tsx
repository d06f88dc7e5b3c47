/*
 * Asks the user to choose between making a backup and going on to receive funds. Either choice
 * replaces this page, so going back does not raise the question again, and there is no close
 * button as a third way out.
 */
import { connect } from '~/components/connect';
import { Info } from '~/components/organisms/Info';
import { replacePage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { translate } from '~/translations';

type NoBackupModalProps = { readonly goToBackup: () => void; readonly goToReceive: () => void };

/** Stands before the page on which funds are received, while the user could still lose them with the device. */
export const NoBackupModal = connect(
  null,
  (dispatch, { blockchain, isToken, isPegged }: PageProps<'NO_BACKUP'>) => ({
    goToBackup: () => void dispatch(replacePage({ name: 'BACKUP_PROMPT' })),
    // The three props are not used here. They are passed through unchanged, so that the next page
    // opens for the asset first asked for.
    goToReceive: () =>
      void dispatch(replacePage({ name: 'RECEIVE', props: { blockchain, isToken, isPegged } })),
  }),
)(({ goToBackup, goToReceive }: NoBackupModalProps) => (
  <Info
    hasCloseButton={false}
    mainCtaLabel={translate('nobackup.main_cta')}
    onMainCtaClick={goToBackup}
    hasSecondaryCta
    secondaryCtaLabel={translate('nobackup.secondary_cta')}
    onSecondaryCtaClick={goToReceive}
  >
    <h2>{translate('nobackup.title')}</h2>
    <p>{translate('nobackup.description')}</p>
  </Info>
));
