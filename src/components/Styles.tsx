import type { ComponentProps, ReactNode } from 'react';
import { StyleSheetManager, ThemeProvider } from 'styled-components';
import { GlobalStyle } from './GlobalStyle';
import { theme } from './theme/theme';

type Plugins = NonNullable<ComponentProps<typeof StyleSheetManager>['stylisPlugins']>;

/** Each needs its name, which the build leaves only to functions of a record. */
const plugins: Plugins = Object.values<Plugins[number]>({
  /** Safari knows `user-select` only with its prefix. Without it, a long press marks the text of what is pressed. */
  prefixForSafari: (element) => {
    if (element.type === 'decl' && element.props === 'user-select')
      element.return = `-webkit-${element.value}${element.value}`;
  },
});

/** What every page is drawn with: the theme, the global rules, and what some web views need beside the usual ones. */
export const Styles = ({ children }: { readonly children: ReactNode }) => (
  <StyleSheetManager stylisPlugins={plugins}>
    <ThemeProvider theme={theme}>
      <GlobalStyle />
      {children}
    </ThemeProvider>
  </StyleSheetManager>
);
