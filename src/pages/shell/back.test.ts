import { expect, test } from 'vitest';
import type { Page } from '~/store/navigator/pageProps';
import { canGoBack } from './back';

const open = { isGenerated: true, isInitialized: true };
const none = { isGenerated: false, isInitialized: false };

test.each<[string, Page, typeof open, boolean]>([
  ['the choice to create a wallet stays', { name: 'CREATE_OR_RESTORE' }, none, false],
  ['nothing is left before the first page', { name: 'LANDING' }, none, false],
  ['an error stays where there is no wallet to go to', { name: 'GENERIC_ERROR' }, none, false],
  ['an error gives way to an open wallet', { name: 'GENERIC_ERROR' }, open, true],
  ['terms can be left', { name: 'TERMS' }, open, true],
  ['terms that must be accepted stay', { name: 'TERMS', props: { disableBack: true } }, open, false],
])('%s', (_, page, wallet, expected) => {
  expect(canGoBack([page], wallet)).toBe(expected);
});
