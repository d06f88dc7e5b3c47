/*
 * Starts the gallery page, which shows rooms of exhibits one below the other under a list of
 * links. Two query parameters steer it: language picks the translations, and template picks one
 * screen to stand alone in place of the gallery. The language is set before the first render, so
 * texts looked up while rendering come out in it. Both ways of starting share the same styles and
 * store.
 */
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { Flex } from '~/components/atoms/Flex';
import { Heading } from '~/components/atoms/Heading';
import { Styles } from '~/components/Styles';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { lookUp } from '~/lib/ownKey';
import { setLanguage } from '~/translations';
import { Animations } from './animations';
import { Bars } from './bars';
import { Binding } from './binding';
import { Buttons } from './buttons';
import { Cards } from './cards';
import { Choices } from './choices';
import { Controls } from './controls';
import { AmountEditors, Earning } from './earning';
import { idOf, Room } from './exhibits';
import { Fields } from './fields';
import { Forms } from './forms';
import { Holdings } from './holdings';
import { Hooks } from './hooks';
import { Icons } from './icons';
import { Layout } from './layout';
import { Lists } from './lists';
import { Loaders } from './loaders';
import { Markets } from './markets';
import { Notices } from './notices';
import { Payments } from './payments';
import { Screens, screens } from './screens';
import { Slides } from './slides';
import { store } from './store';
import { Tables } from './tables';
import { Templates, templates } from './templates';
import { Texts } from './texts';
import { Theme } from './theme';
import { Wrappers } from './wrappers';

// Everything that pages are built of, in all its states. A component without a place here is hard to find.
const rooms = {
  Theme,
  Texts,
  Icons,
  Buttons,
  Controls,
  Choices,
  Cards,
  Holdings,
  Earning,
  Markets,
  Payments,
  Slides,
  Bars,
  Notices,
  Layout,
  Fields,
  Forms,
  Lists,
  Tables,
  Loaders,
  Animations,
  Hooks,
  Binding,
  Wrappers,
  Screens,
  Templates,
};

/**
 * Keeps the page about as wide as a phone and centres it in wider windows.
 */
const Page = styled(Flex)`
  max-width: 390px;
  margin: 0 auto;
  padding: 16px;
`;

const Contents = styled(Flex)`
  gap: 8px 16px;
  line-height: 1.5;
  & > a {
    color: ${colors.primary500};
  }
`;

/**
 * Links and rooms both come from the rooms object, so they have the same order, and the key of an
 * entry is its title as well. A link jumps to its room only if Room gives its element the id that
 * idOf makes of the same title.
 */
const Gallery = () => (
  <Page>
    <Heading level={4}>Gallery</Heading>
    <Contents direction="row" wrap="wrap">
      {Object.keys(rooms).map((title) => (
        <a key={title} href={`#${idOf(title)}`}>
          {title}
        </a>
      ))}
    </Contents>
    {Object.entries(rooms).map(([title, Exhibits]) => (
      <Room key={title} title={title}>
        <Exhibits />
      </Room>
    ))}
  </Page>
);

const parameters = new URLSearchParams(location.search);
// get returns null for an absent parameter, and only then does English step in.
setLanguage(parameters.get('language') ?? 'en');
/**
 * In the merged object later entries win: a screen hides a template of the same name, and
 * AmountEditor hides both. When the lookup finds nothing, as without the parameter, the ?? below
 * falls back to the gallery.
 */
const screen = lookUp(
  { ...templates, ...screens, AmountEditor: <AmountEditors /> },
  parameters.get('template'),
);

// The exclamation mark only quiets the compiler. The page must contain an element with the id
// root, or createRoot throws.
createRoot(document.getElementById('root')!).render(
  <Styles>
    <Provider store={store}>{screen ?? <Gallery />}</Provider>
  </Styles>,
);
