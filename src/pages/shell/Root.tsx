import { Provider } from 'react-redux';
import { ThemeProvider } from 'styled-components';
import { GlobalStyle } from '~/components/GlobalStyle';
import { theme } from '~/components/theme/theme';
import type { ApplicationStore } from '~/store/configure';
import { AppContainer } from './AppContainer';
import { ErrorBoundary } from './ErrorBoundary';

/** Everything that the user sees. The styles outlive the pages, for the dialog that comes when these fail. */
export const Root = ({ store }: { readonly store: ApplicationStore }) => (
  <ThemeProvider theme={theme}>
    <GlobalStyle />
    <ErrorBoundary>
      <Provider store={store}>
        <AppContainer />
      </Provider>
    </ErrorBoundary>
  </ThemeProvider>
);
