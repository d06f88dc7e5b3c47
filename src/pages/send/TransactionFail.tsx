/*
 * Shows three translated lines on an error page, whose button pops it.
 */
import { connect } from '~/components/connect';
import { ErrorPage } from '~/components/organisms/ErrorPage';
import { popPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { translate } from '~/translations';

/**
 * The three texts are translation keys, and each falls back by itself: with a reason alone, the
 * usual title and advice still stand around it. onOk comes from connect, not from whoever opens
 * the page.
 */
type TransactionFailProps = PageProps<'TRANSACTION_FAIL'> & { readonly onOk: () => void };

/** Something that should have been sent was not. */
export const TransactionFail = connect(null, (dispatch) => ({ onOk: () => void dispatch(popPage()) }))(
  ({
    title = 'error_pages.something_went_wrong',
    reason = 'error_pages.transaction_fail',
    action = 'error_pages.transaction_fail_try_again',
    onOk,
  }: TransactionFailProps) => (
    <ErrorPage buttonLabel={translate('shared.go_ahead')} onClick={onOk}>
      <h3>{translate(title)}</h3>
      <p>{translate(reason)}</p>
      <p>{translate(action)}</p>
    </ErrorPage>
  ),
);
