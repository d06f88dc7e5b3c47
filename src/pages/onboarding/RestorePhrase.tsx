/*
 * Takes the mnemonic of an existing wallet, checks it, and hands it to the page that asks for the
 * password. What is typed passes through tidyPhrase into the local phrase state, and the counter,
 * the check button and the suggestions are derived from it at each render. A refusal found here is
 * kept locally, while the failure of an earlier attempt comes from the store; both are shown where
 * the suggestions stand otherwise, and both are cleared by the next change.
 */
import { type KeyboardEvent, useEffect, useId, useMemo, useRef, useState } from 'react';
import { Body } from '~/components/atoms/Body';
import { Caption } from '~/components/atoms/Caption';
import { TextArea } from '~/components/atoms/TextArea';
import { TranslatedMarkup } from '~/components/atoms/TranslatedMarkup';
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { WithPrivacy } from '~/components/molecules/WithPrivacy';
import { rewriteInput } from '~/components/rewriteInput';
import { styled } from '~/components/styled';
import { ClassicPageTemplate } from '~/components/templates/ClassicPageTemplate';
import { colors } from '~/components/theme/colors';
import { normalizeUnicode } from '~/lib/text';
import { pushPage, resetPage } from '~/store/navigator/actions';
import type { RootState } from '~/store/reducer';
import { formError, restoreWallet } from '~/store/ui/restorePhrase/actions';
import { error } from '~/store/ui/restorePhrase/selectors';
import { translate, translateText } from '~/translations';
import { isMnemonicValid, toMnemonic } from '~/wallet/vault';
import { addTip, extractLastWordFromPhrase, extractWords, isPhraseComplete, tidyPhrase } from './phrase';
import { Suggestions } from './Suggestions';
import { suggestWords } from './suggestWords';

/**
 * Gives the counter its frame: without this position, its corner would be measured from some
 * element further out.
 */
const Field = styled.div`
  position: relative;
  margin: 8px 0;
`;

/**
 * At a window height of 500px, 24vh gives 120px; below 350px the height stays at 84px, above 550px
 * at 132px.
 */
const Words = styled(TextArea)`
  /* Less while the keyboard is open, which must leave the suggestions in view. */
  height: clamp(84px, 24vh, 132px);
`;

/**
 * Lies over the lower right corner of the text area; the white ground keeps the number legible
 * where text runs beneath it.
 */
const Counter = styled(Caption)`
  position: absolute;
  right: 8px;
  bottom: 8px;
  padding: 0 4px;
  background-color: ${colors.white};
`;

type RestorePhraseProps = {
  /** Why the last attempt failed: the key of a translation, or a text. */
  readonly failure?: string;
  readonly onBack: () => void;
  /**
   * Called only while a failure is set, not with each key.
   */
  readonly onChange: () => void;
  readonly onComplete: (phrase: string) => void;
};

/** Takes the words of the mnemonic, and helps to type them. */
export const RestorePhrase = WithPrivacy(
  connect(
    (state: RootState) => ({ failure: error(state) }),
    (dispatch) => ({
      onBack: () => void dispatch(resetPage({ name: 'CREATE_OR_RESTORE' })),
      onChange: () => void dispatch(formError()),
      onComplete(phrase: string) {
        // The password is not known yet. This closure keeps the phrase until the next page calls
        // it with one.
        const restore = (password: string) => void dispatch(restoreWallet(password, phrase));
        dispatch(pushPage({ name: 'RESTORE_PASSWORD', props: { restoreWallet: restore } }));
      },
    }),
  )(({ failure, onBack, onChange, onComplete }: RestorePhraseProps) => {
    const [phrase, setPhrase] = useState('');
    // Set by check alone and reset by each change, so that the refusal does not outlive the text
    // it was about.
    const [isRefused, setIsRefused] = useState(false);
    const error = isRefused ? 'restore_phrase.invalid_mnemonic_error' : failure;
    const [taskId, errorId] = [useId(), useId()];
    const field = useRef<HTMLTextAreaElement>(null);
    useEffect(() => field.current?.focus(), []);
    // Typing and a tapped suggestion both end here, so both clear either kind of error and leave
    // the focus in the field.
    const type = (text: string) => {
      setPhrase(text);
      setIsRefused(false);
      if (failure) onChange();
      field.current?.focus();
    };
    // Runs on twelve words only, as the button is disabled otherwise. What goes on is the phrase
    // as it stands in the field, not the result of toMnemonic: after a tapped suggestion it still
    // ends with a blank.
    const check = () => (isMnemonicValid(toMnemonic(phrase)) ? onComplete(phrase) : setIsRefused(true));

    return (
      <ClassicPageTemplate
        className="restore-phrase"
        appBar={
          <AppBar
            leftIcons={[{ icon: 'chevron_left', onClick: onBack }]}
            rightIcons={[{ icon: 'check', disabled: !isPhraseComplete(phrase), onClick: check }]}
          >
            {translate('restore_phrase.title')}
          </AppBar>
        }
        data-hook="restore-phrase-page"
      >
        <Body id={taskId} mt="0" mb={4}>
          <TranslatedMarkup text="restore_phrase.type_words" />
        </Body>
        <Caption>{translate('restore_phrase.separate_words')}</Caption>
        <Field>
          <Words
            ref={field}
            className={error ? 'textarea textarea--error' : 'textarea'}
            aria-labelledby={taskId}
            // The page may come back with it beneath the loader, where nobody hears an alert.
            aria-describedby={error && errorId}
            aria-invalid={Boolean(error)}
            value={phrase}
            onChange={({ target }) => {
              // The rewriting must come first, as the next line reads the value back from the
              // field. A pasted "Legal", line break, "Winner" is stored as "legal winner".
              rewriteInput(target, tidyPhrase);
              type(target.value);
            }}
            onKeyDown={swallowEnter}
            data-hook="word-list-input"
          />
          <Counter>{extractWords(phrase).length}/12</Counter>
        </Field>
        {error ? (
          <Caption color="danger" role="alert" id={errorId}>
            {translateText(error)}
          </Caption>
        ) : (
          <Suggest
            tipsFor={extractLastWordFromPhrase(phrase)}
            onAcceptTip={(tip) => type(addTip(phrase, tip))}
          />
        )}
      </ClassicPageTemplate>
    );
  }),
);

type SuggestProps = { readonly tipsFor: string; readonly onAcceptTip: (word: string) => void };

/** A word that is complete needs no help. */
function Suggest({ tipsFor, onAcceptTip }: SuggestProps) {
  const tips = useMemo(() => suggestWords(tipsFor), [tipsFor]);
  // With "zoo" typed and "zoo" the only tip, nothing is shown. Were there longer words with the
  // same beginning, there would be several tips, and they would stay.
  const isComplete = tips.length === 1 && tips[0] === normalizeUnicode(tipsFor);
  return <Suggestions words={isComplete ? [] : tips} onChoose={onAcceptTip} />;
}

/** The phrase has one line. While a word is composed, the key only ends that. */
function swallowEnter(event: KeyboardEvent): void {
  // The line break would otherwise reach tidyPhrase and become one more blank.
  if (event.key === 'Enter' && !event.nativeEvent.isComposing) event.preventDefault();
}
