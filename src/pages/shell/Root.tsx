import { Provider } from 'react-redux';
import { Styles } from '~/components/Styles';
import type { ApplicationStore } from '~/store/configure';
import { AppContainer } from './AppContainer';
import { ErrorBoundary } from './ErrorBoundary';

/** Everything that the user sees. The styles outlive the pages, for the dialog that comes when these fail. */
export const Root = ({ store }: { readonly store: ApplicationStore }) => (
  <Styles>
    <ErrorBoundary>
      <Provider store={store}>
        <AppContainer />
      </Provider>
    </ErrorBoundary>
  </Styles>
);
