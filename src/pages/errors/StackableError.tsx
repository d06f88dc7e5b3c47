import type { ReactNode } from 'react';
import { connect } from '~/components/connect';
import { ErrorPage } from '~/components/organisms/ErrorPage';
import { popPage } from '~/store/navigator/actions';
import { translate } from '~/translations';

const Warning = connect(null, (dispatch) => ({ onClick: () => dispatch(popPage()) }))(ErrorPage);

/** A warning that lies over the page it is about, and goes when the user has read it. */
export const StackableError = ({ children }: { readonly children: ReactNode }) => (
  <Warning buttonLabel={translate('shared.go_ahead')}>{children}</Warning>
);
