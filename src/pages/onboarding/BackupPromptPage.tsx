/*
 * Leads through three explanatory steps, then opens a password sheet and swaps this page for the
 * one that shows the words. One index drives the carousel and the button, while a second one lags
 * behind to tell when a slide has ended. An AbortController stands for the open sheet: its
 * presence shows the sheet, and its abort makes a late answer from the vault count for nothing.
 */
import { type MouseEvent, useEffect, useState } from 'react';
import { Button } from '~/components/atoms/Button';
import { Flex } from '~/components/atoms/Flex';
import { connect } from '~/components/connect';
import { DURATION as SLIDE_DURATION } from '~/components/molecules/Carousel/useCarouselState';
import { BareIconButton } from '~/components/molecules/IconButton';
import { PagesCarousel } from '~/components/organisms/PagesCarousel';
import { UnlockSheetContainer } from '~/components/organisms/UnlockSheet/UnlockSheetContainer';
import { FullTemplate } from '~/components/templates/FullTemplate';
import { get } from '~/lib/path';
import { popPage, replacePage } from '~/store/navigator/actions';
import { showDialog } from '~/store/notifications/actions';
import type { Dispatch } from '~/store/shared/requests';
import { translate } from '~/translations';
import { prepare, vault } from '~/wallet/vault';

/**
 * A function and not a constant, so that the texts are translated at each render and not once when
 * the module loads.
 */
const createPages = () =>
  [
    { icon: 'save', title: translate('backup.page0.title'), text: translate('backup.page0.text') },
    { icon: 'incognito', title: translate('backup.page1.title'), text: translate('backup.page1.text') },
    { icon: 'cloud_off', title: translate('backup.page2.title'), text: translate('backup.page2.text') },
  ] as const;

type BackupPromptPageProps = {
  readonly onGoBackClick: () => void;
  readonly onStartBackup: (mnemonic: string) => void;
  readonly onError: (error: unknown) => void;
};

/** Explains why the mnemonic must be written down, and asks for the password to show it. */
export const BackupPromptPage = connect(null, (dispatch) => ({
  onGoBackClick: () => void dispatch(popPage()),
  onStartBackup(mnemonic: string) {
    try {
      // Runs before the navigation and inside the try: if it throws, this page stays and the error
      // is shown over it.
      const words = prepare(mnemonic);
      // Takes the place of this page, so going back from the words does not lead here again. The
      // words travel inside a function and not as a plain value in the props.
      dispatch(replacePage({ name: 'SHOW_BACKUP', props: { wordsList: () => words } }));
    } catch (error) {
      showError(dispatch, error);
    }
  },
  onError: (error: unknown) => showError(dispatch, error),
}))(({ onGoBackClick, onStartBackup, onError }: BackupPromptPageProps) => {
  const [index, setIndex] = useState(0);
  /** The step that has come to rest. */
  const [restingIndex, setRestingIndex] = useState(0);
  // True between a press of the button and the end of its slide. Going from step 0 to 1 sets index
  // to 1 at once, while restingIndex stays 0 until the timer fires.
  const isSliding = restingIndex !== index;
  useEffect(() => {
    // Each change of index drops the timer of the one before, so only the latest step can come to
    // rest.
    const timer = setTimeout(() => setRestingIndex(index), SLIDE_DURATION);
    return () => clearTimeout(timer);
  }, [index]);
  /** Lasts as long as the password sheet is open, and with it whatever was asked for there. */
  const [unlocking, setUnlocking] = useState<AbortController>();
  // The cleanup holds the controller of its own render. It aborts when the sheet closes, when
  // another controller takes over, and when the page goes away.
  useEffect(() => () => unlocking?.abort(), [unlocking]);

  async function showWords(password: string): Promise<void> {
    // Looks at the controller that was current when the password was entered. If the sheet is
    // closed and opened again meanwhile, the earlier call still sees its own aborted signal and
    // cannot act on the new sheet.
    const isAwaited = () => !unlocking?.signal.aborted;
    try {
      const mnemonic = await vault.getMnemonicBackup(password);
      if (isAwaited()) onStartBackup(mnemonic);
    } catch (error) {
      if (isAwaited()) onError(error);
    }
    // Reached after a failure too, so the sheet closes behind the error dialog. A call that is no
    // longer awaited must not close a sheet opened since.
    if (isAwaited()) setUnlocking(undefined);
  }

  const pages = createPages();
  const isLast = index === pages.length - 1;
  // On the last step the index stays put and the sheet opens, so the index cannot run past the
  // pages.
  const goOn = ({ detail: taps }: MouseEvent) => {
    // The second of two quick taps would skip what this step has to say. A press of a key has no taps.
    if (isSliding && taps > 0) return;
    if (isLast) setUnlocking(new AbortController());
    else setIndex(index + 1);
  };
  // A swipe has already moved the carousel, so both indexes are set together and the button is not
  // held up for a slide that is over.
  const showSwiped = (shown: number) => {
    setIndex(shown);
    setRestingIndex(shown);
  };
  return (
    <>
      <FullTemplate data-hook="backup-prompt-page">
        <Flex direction="row" alignSelf="stretch" justifyContent="flex-end">
          <BareIconButton
            icon="close"
            iconSize="sizeLarge"
            variant="transparent"
            onClick={onGoBackClick}
            data-hook="backup-prompt-close-btn"
          />
        </Flex>
        <PagesCarousel
          index={index}
          pages={pages}
          onPageChange={showSwiped}
          data-hook="backup-prompt-carousel"
        >
          <Button
            fullWidth
            mx={16}
            mb={24}
            aria-disabled={isSliding}
            onClick={goOn}
            data-hook="backup-next-btn"
          >
            {translate(isLast ? 'backup.start' : 'backup.next')}
          </Button>
        </PagesCarousel>
      </FullTemplate>
      <UnlockSheetContainer
        show={Boolean(unlocking)}
        title={translate('backup.password_prompt_title')}
        actionText={translate('backup.password_prompt_description')}
        buttonText={translate('backup.password_prompt_cta')}
        onClose={() => setUnlocking(undefined)}
        onUnlock={showWords}
        data-hook="backup-prompt-unlock-sheet"
      />
    </>
  );
});

/**
 * Shared by both ways to fail: the vault refusing to give the mnemonic, and the words failing to
 * be prepared. The title is general; only a message found under data.message adds detail.
 */
function showError(dispatch: Dispatch, error: unknown): void {
  const title = translate('error_pages.something_went_wrong');
  const text = get(error, 'data.message', '');
  dispatch(showDialog({ variant: 'danger', title, text, primaryButton: { text: translate('shared.ok') } }));
}
