/*
 * Checks canGoBack by stacks of one page and one stack of two, since the rule differs between
 * them. Each wallet state sets both flags.
 */
import { expect, test } from 'vitest';
import type { Page } from '~/store/navigator/pageProps';
import { canGoBack } from './back';

const open = { isGenerated: true, isInitialized: true };
/**
 * Over another page, this state normally lets the top page go, so the last case gets its false
 * from the name STORAGE_ERROR alone.
 */
const locked = { isGenerated: true, isInitialized: false };
const none = { isGenerated: false, isInitialized: false };

test.each<[string, readonly Page[], typeof open, boolean]>([
  ['the choice to create a wallet stays', [{ name: 'CREATE_OR_RESTORE' }], none, false],
  ['nothing is left before the first page', [{ name: 'LANDING' }], none, false],
  ['an error stays where there is no wallet to go to', [{ name: 'GENERIC_ERROR' }], none, false],
  ['an error gives way to an open wallet', [{ name: 'GENERIC_ERROR' }], open, true],
  ['terms can be left', [{ name: 'TERMS' }], open, true],
  ['terms that must be accepted stay', [{ name: 'TERMS', props: { disableBack: true } }], open, false],
  [
    'a wallet that cannot be read gives no way to a new one',
    [{ name: 'CREATE_OR_RESTORE' }, { name: 'STORAGE_ERROR' }],
    locked,
    false,
  ],
])('%s', (_, pageStack, wallet, expected) => {
  expect(canGoBack(pageStack, wallet)).toBe(expected);
});
