/*
 * Shows the known languages as a radio list, with the one from the store marked. A choice is
 * stored and closes the page at once; the back button closes it without a change.
 */
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { popPage } from '~/store/navigator/actions';
import { setLanguage } from '~/store/preferences/actions';
import { getLanguage } from '~/store/preferences/selectors';
import type { RootState } from '~/store/reducer';
import { languageMap, translate } from '~/translations';
import { RadioList } from './RadioList';

/**
 * Built once when the module loads, in the order of languageMap. The key is what the store gets,
 * the title is what the user reads.
 */
const LANGUAGES = Object.entries(languageMap).map(([key, title]) => ({ key, title }));

type LanguageProps = {
  readonly language: string;
  readonly onBack: () => void;
  readonly onSelect: (language: string) => void;
};

const Language = ({ language, onBack, onSelect }: LanguageProps) => (
  <FlexTemplate
    appBar={
      <AppBar leftIcons={[{ icon: 'chevron_left', onClick: onBack }]}>
        {translate('preferences.language.title')}
      </AppBar>
    }
    data-hook="language-page"
  >
    <RadioList choices={LANGUAGES} chosen={language} onChoose={onSelect} />
  </FlexTemplate>
);

/** Where the user chooses the language of all texts. */
export const LanguagePage = connect(
  (state: RootState) => ({ language: getLanguage(state) }),
  (dispatch) => ({
    onBack: () => void dispatch(popPage()),
    // There is no separate step to confirm: a tap both sets the language and leaves the page.
    onSelect(language: string) {
      dispatch(setLanguage(language));
      dispatch(popPage());
    },
  }),
)(Language);
