import { environment } from '~/environment';
import { open } from '~/native/links';
import { openUrlWithKyc } from '../kyc/actions';
import { popPage, pushPage, resetPage } from '../navigator/actions';
import type { Page } from '../navigator/pageProps';
import type { Dialog, DialogButton } from '../notifications/actions';
import type { Action } from '../shared/actions';
import { type RemoteDialog, readPage } from './gate';

/** What an action string may speak of, as it is when the handler is made. */
export type ActionContext = {
  /** The user's, as "en". */
  readonly language: string;
  /** Takes the place of "<eth_address>". */
  readonly personalWalletAddress?: string;
  /** Where "goToKyc" leads without an address of its own. */
  readonly kycUrl: string;
};

type Dispatch = (action: Action) => unknown;
type Navigation = ReturnType<typeof mapDispatchToProps>;
type Dispatching = { readonly dispatchProps: Navigation } | { readonly dispatch: Dispatch };

/** The dialog that a remote one describes: its buttons do what their action strings say. */
export function createDialog(
  context: ActionContext,
  { primaryButton, secondaryButton, safeButton, ...dialog }: RemoteDialog,
  dispatching: Dispatching,
): Dialog {
  const toButton = (button: RemoteDialog['primaryButton']): DialogButton | undefined =>
    button && {
      ...button,
      action: button.action
        ? makeActionHandler(button.action, button.actionProps, context, dispatching)
        : undefined,
    };
  return {
    ...dialog,
    primaryButton: toButton(primaryButton),
    secondaryButton: toButton(secondaryButton),
    safeButton: toButton(safeButton),
  };
}

/**
 * What a banner or a dialog's button does, given as a short text:
 *
 *   https://…                     opens the address outside the application
 *   inapp:https://…               shows it inside
 *   inapp-proxy:https://…         the same, fetched through the hosted backend
 *   page:YOUR_ASSETS              opens a page, with `actionProps` as its props
 *   customAction:goToKyc          opens the identity verification, or a page of its site: customAction:goToKyc:https://…
 *
 * Addresses are told the user's language. Any other text does nothing.
 */
export function makeActionHandler(
  action: string,
  actionProps: Readonly<Record<string, unknown>> = {},
  context: ActionContext,
  dispatching: Dispatching,
): () => void {
  const navigation =
    'dispatchProps' in dispatching ? dispatching.dispatchProps : mapDispatchToProps(dispatching.dispatch);
  const whole = withLanguage(action, context.language);
  const [kind, written] = splitAtColon(whole);
  const value = written.replaceAll('<eth_address>', () => context.personalWalletAddress ?? '');
  const title = typeof actionProps.title === 'string' ? actionProps.title : undefined;

  if (kind.startsWith('http')) return toAddress(whole, open);
  switch (kind) {
    case 'inapp':
      return toAddress(value, (url) => navigation.goToInAppWebPage(url, title));
    case 'inapp-proxy':
      return toAddress(value, (url) => navigation.goToProxiedInAppWebPage(url, title));
    case 'page':
      return value.toLowerCase() === 'exchange'
        ? () => navigation.goToPageAndReset('EXCHANGE')
        : toPage({ name: value, props: actionProps }, navigation.goToPage);
    case 'customAction': {
      const [name, address] = splitAtColon(value);
      if (name !== 'goToKyc') return doNothing;
      const url = /:./.test(address) ? address : context.kycUrl;
      return isOfIdentityService(url, context) ? () => navigation.goToUrlWithKyc(url) : doNothing;
    }
    default:
      return doNothing;
  }
}

/** What action strings can lead to. */
export const mapDispatchToProps = (dispatch: Dispatch) => ({
  goToInAppWebPage: (url: string, title = '') => {
    const onClose = () => dispatch(popPage());
    dispatch(pushPage({ name: 'IN_APP_WEB_PAGE', props: { url, title, onClose, skeleton: 'text' } }));
  },
  goToProxiedInAppWebPage: (url: string, title = '') => {
    const leave = () => dispatch(popPage());
    dispatch(pushPage({ name: 'AJAX_WEB_PAGE', props: { title, url, onClose: leave, onError: leave } }));
  },
  goToPageAndReset: (name: 'EXCHANGE') => {
    dispatch(resetPage({ name }));
  },
  goToUrlWithKyc: (url: string) => {
    dispatch(openUrlWithKyc(url));
  },
  goToPage: (page: Page) => {
    dispatch(pushPage(page));
  },
});

/** An address is recognised only when it is complete: others, as "javascript:", would run inside the application. */
const toAddress = (address: string, go: (address: string) => void): (() => void) =>
  /^https?:\/\//i.test(address) ? () => go(address) : doNothing;

/**
 * The identity verification fills the screen without telling its address, takes photos and has texts signed. Another
 * site in its place could pass for the wallet, and ask for the secret phrase.
 */
function isOfIdentityService(address: string, { kycUrl }: ActionContext): boolean {
  const site = siteOf(address);
  return site !== undefined && [kycUrl, environment.tokvaneKycUrl].map(siteOf).includes(site);
}

const siteOf = (address: string): string | undefined => /^https?:\/\/[^/?#\\]+/.exec(address)?.[0];

function toPage(entry: unknown, go: (page: Page) => void): () => void {
  const page = readPage(entry);
  return page ? () => go(page) : doNothing;
}

function withLanguage(action: string, language: string): string {
  if (!action.includes('http') || /[?&]lang=/.test(action)) return action;
  return `${action}${action.includes('?') ? '&' : '?'}lang=${language}`;
}

function splitAtColon(text: string): [before: string, after: string] {
  const [before = '', ...after] = text.split(':');
  return [before, after.join(':')];
}

const doNothing = (): void => {};
