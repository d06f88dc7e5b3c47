import { createRoot } from 'react-dom/client';
import { ThemeProvider } from 'styled-components';
import { Flex } from '~/components/atoms/Flex';
import { Heading } from '~/components/atoms/Heading';
import { GlobalStyle } from '~/components/GlobalStyle';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { theme } from '~/components/theme/theme';
import { Animations } from './animations';
import { Buttons } from './buttons';
import { Controls } from './controls';
import { idOf, Room } from './exhibits';
import { Fields } from './fields';
import { Hooks } from './hooks';
import { Icons } from './icons';
import { Layout } from './layout';
import { Loaders } from './loaders';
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
  Layout,
  Fields,
  Tables,
  Loaders,
  Animations,
  Hooks,
  Wrappers,
  Templates,
};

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

/** Templates fill a screen, so each has a page of its own: `gallery.html?template=FlexTemplate`. */
const template = templates[new URLSearchParams(location.search).get('template') ?? ''];

createRoot(document.getElementById('root')!).render(
  <ThemeProvider theme={theme}>
    <GlobalStyle />
    {template ?? <Gallery />}
  </ThemeProvider>,
);
