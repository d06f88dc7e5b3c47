/*
 * Asks for the words of the mnemonic in their order, and records the backup as done when the last
 * one is right. Position, typed text and error mark share one state object, so that a step to the
 * next word changes them together. Enter, the button and a tapped suggestion all lead to check,
 * which marks the word as wrong, moves on or completes. After each step an effect focuses the new
 * field and notes the time, by which submitWithTap recognizes a double tap.
 */
import { type FormEvent, useEffect, useMemo, useRef, useState } from 'react';
import { Button } from '~/components/atoms/Button';
import { ProgressBar } from '~/components/atoms/ProgressBar';
import { connect } from '~/components/connect';
import { Alert } from '~/components/molecules/Alert';
import { AppBar } from '~/components/molecules/AppBar';
import { TextField } from '~/components/molecules/TextField';
import { WithPrivacy } from '~/components/molecules/WithPrivacy';
import { rewriteInput } from '~/components/rewriteInput';
import { styled } from '~/components/styled';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { normalizeUnicode } from '~/lib/text';
import { now } from '~/native/clock';
import { popPage, replacePage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { vaultBackupDone } from '~/store/vault/actions';
import { type TranslationKey, translate } from '~/translations';
import { Suggestions } from './Suggestions';
import { suggestWords } from './suggestWords';

const Instruction = styled(Alert)`
  flex: none;
  border-radius: 0;
  text-align: center;
`;

const Form = styled.form`
  display: flex;
  flex-direction: column;
  padding: 16px;
`;

/** In milliseconds. */
const DOUBLE_TAP = 500;

type VerifyBackupProps = PageProps<'VERIFY_BACKUP'> & {
  readonly onBack: () => void;
  readonly onAbort: () => void;
  readonly onComplete: () => void;
};

/** Asks for the words of the mnemonic, one after the other: only who has written them down gets through. */
export const VerifyBackup = WithPrivacy(
  connect(null, (dispatch, { words }: PageProps<'VERIFY_BACKUP'>) => ({
    // This page and the one with the words replace each other instead of piling up, so a single
    // popPage, as in onAbort, leaves both. The position is local state: whoever looks at the words
    // again starts over with the first.
    onBack: () => void dispatch(replacePage({ name: 'SHOW_BACKUP', props: { wordsList: words } })),
    onAbort: () => void dispatch(popPage()),
    // Skipping and going back do not dispatch vaultBackupDone; it takes the last right word to get
    // here.
    onComplete() {
      dispatch(vaultBackupDone());
      dispatch(replacePage({ name: 'VERIFY_BACKUP_COMPLETE' }));
    },
  }))(({ words: getWords, onBack, onAbort, onComplete }: VerifyBackupProps) => {
    const words = getWords();
    const [{ index, value, isWrong }, setState] = useState({ index: 0, value: '', isWrong: false });
    const suggestions = useMemo(() => suggestWords(value), [value]);
    // With twelve words this holds at index 11. The progress bar then stands at about 92 percent,
    // as the word being asked for is not counted yet.
    const isLast = index === words.length - 1;

    /** Keyboards write an accented letter as one character, the word lists as two. */
    function check(word: string): void {
      // A tapped suggestion arrives here without ever having been in value. The index stays within
      // the list, since the last right word completes instead of raising it. A wrong word keeps
      // index and value, so that the text can be corrected.
      if (normalizeUnicode(word) !== normalizeUnicode(words[index]!))
        setState((state) => ({ ...state, isWrong: true }));
      else if (isLast) onComplete();
      else setState({ index: index + 1, value: '', isWrong: false });
    }

    // Has no guard against haste, unlike the tap: Enter in an empty field counts as a wrong word
    // at once.
    const submitWithKey = (event: FormEvent) => {
      event.preventDefault();
      check(value);
    };

    const field = useRef<HTMLInputElement>(null);
    const askedAt = useRef(0);
    // biome-ignore lint/correctness/useExhaustiveDependencies: each word has a field of its own.
    useEffect(() => {
      field.current?.focus();
      askedAt.current = now();
    }, [index]);
    /** The second of two quick taps says nothing of the next word. The phone's keyboard stays for what is typed next. */
    const submitWithTap = () => {
      // If a right word was accepted at 1000, a second tap at 1300 finds an empty field after 300
      // milliseconds and is ignored. At 1600 the empty field is checked, and is wrong.
      if (value || now() - askedAt.current > DOUBLE_TAP) check(value);
      field.current?.focus();
    };
    // The index starts at 0 and the translations at 1, so index 0 reads verify_backup.word_1. The
    // cast is needed because the type of a computed key is wider than TranslationKey.
    const label = translate(`verify_backup.word_${index + 1}` as TranslationKey);

    return (
      <FlexTemplate
        appBar={
          <AppBar
            leftIcons={[{ icon: 'chevron_left', onClick: onBack }]}
            rightIcons={[{ children: translate('shared.skip'), onClick: onAbort }]}
          >
            {translate('verify_backup.title')}
          </AppBar>
        }
      >
        <Instruction>{translate('verify_backup.fill_in', { word: label })}</Instruction>
        <ProgressBar
          percentage={(100 * index) / words.length}
          barColor="primary"
          backgroundColor="primary200"
        />
        <Form onSubmit={submitWithKey}>
          <TextField
            key={index}
            ref={field}
            label={label}
            value={value}
            error={isWrong ? translate('verify_backup.error') : ''}
            showError={false}
            onChange={({ target }) => {
              // Lower case comes first, as the state takes its value from the field afterwards.
              // Each change also removes the error mark.
              rewriteInput(target, (text) => text.toLowerCase());
              setState({ index, value: target.value, isWrong: false });
            }}
            data-hook={`verify-word-${index}`}
          />
          <Suggestions words={suggestions} onChoose={check} />
          <Button fullWidth onClick={submitWithTap} data-hook="next-button-backup-verification">
            {translate(isLast ? 'shared.done' : 'shared.next')}
          </Button>
        </Form>
      </FlexTemplate>
    );
  }),
);
