import { getLoader } from '~/store/notifications/selectors';
import type { RootState } from '~/store/reducer';
import { isLoading } from '~/store/ui/selectors';
import { connect } from '../../connect';
import { Loader } from './Loader';

/** The loader of the whole application. The older pages have a flag of their own for it. */
export const LoaderContainer = connect((state: RootState) => ({
  visible: getLoader(state) || isLoading(state) === true,
  'data-hook': 'loading-overlay',
}))(Loader);
