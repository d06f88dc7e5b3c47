import { environment } from '~/environment';
import type { Asset } from '~/lib/asset';
import type { Action } from '../shared/actions';
import type { Page, PageName, PageProps } from './pageProps';

export const NAMESPACE = 'NAVIGATOR';

export const POP_PAGE = `${NAMESPACE}/POP_PAGE`;
export const PUSH_PAGE = `${NAMESPACE}/PUSH_PAGE`;
export const REPLACE_PAGE = `${NAMESPACE}/REPLACE_PAGE`;
export const RESET_PAGE = `${NAMESPACE}/RESET_PAGE`;
export const RESET_PAGE_STACK = `${NAMESPACE}/RESET_PAGE_STACK`;
export const UPDATE_CURRENT_PAGE = `${NAMESPACE}/UPDATE_CURRENT_PAGE`;

export const popPage = () => ({ type: POP_PAGE }) as const;
export const pushPage = (page: Page) => ({ type: PUSH_PAGE, payload: { page } }) as const;
export const replacePage = (page: Page) => ({ type: REPLACE_PAGE, payload: { page } }) as const;
export const resetPage = (page: Page) => ({ type: RESET_PAGE, payload: { page } }) as const;
/** The last page is the one shown. */
export const resetPageStack = (pages: readonly Page[]) =>
  ({ type: RESET_PAGE_STACK, payload: { pages } }) as const;
/** Lays the props over those of the page shown. */
export const updateCurrentPage = (props: SomeProps) =>
  ({ type: UPDATE_CURRENT_PAGE, payload: { props } }) as const;

type SomeProps = { [Name in PageName]: Partial<PageProps<Name>> }[PageName];

/**
 * What the unlock page dispatches once the wallet is open, and nobody else: while it lies over other pages as a lock,
 * the ordinary actions only reach the pages below it.
 *
 * @example
 * leaveUnlock(); // back to the page that was locked
 * leaveUnlock([{ name: 'YOUR_ASSETS' }]);
 */
export const leaveUnlock = (pages?: readonly Page[]) => ({
  ...(pages ? resetPageStack(pages) : popPage()),
  meta: { leavesUnlock: true } as Action['meta'] & { readonly leavesUnlock: true },
});

/** The action that opens what is known about an asset: the maker's page, or for a token nobody vouches for the form in which the user describes it. */
export function pushAssetInfoPage(asset: Asset, dispatch: (action: Action) => unknown) {
  const { address, blockchain } = asset;
  if (asset.isToken && !asset.verified)
    return pushPage({ name: 'EDITABLE_TOKENS_DETAILS', props: { address, blockchain } });
  return pushPage({
    name: 'AJAX_WEB_PAGE',
    props: {
      title: asset.name,
      url: `${environment.tokenInfoUrl}/${asset.id.replace('__', '-')}`,
      onClose: () => dispatch(popPage()),
      onError: () => {
        dispatch(popPage());
        dispatch(pushPage({ name: 'ASSET_INFO', props: { asset } }));
      },
    },
  });
}
