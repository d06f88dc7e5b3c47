/*
 * Checks which message `formatNotifications` gives for offline blockchains and a running
 * synchronisation, and how it joins one, two or three names. Only `content` is compared. The third
 * row shows that a connection problem displaces the synching message.
 */
import { expect, test } from 'vitest';
import { formatNotifications } from './notifications';

const PROBLEM = "Sorry, we're experiencing delays in updating your data related to the";

test.each<[readonly string[], boolean, string[]]>([
  [[], false, []],
  [[], true, ['We are updating your balances']],
  [['ethereum'], true, [`${PROBLEM} ethereum blockchain`]],
  [['bitcoin', 'litecoin'], false, [`${PROBLEM} bitcoin and litecoin blockchains`]],
  [['bitcoin', 'ethereum', 'litecoin'], false, [`${PROBLEM} bitcoin, ethereum and litecoin blockchains`]],
])('with %j offline, and synching: %s', (offline, isSynching, expected) =>
  expect(formatNotifications(offline, isSynching).map(({ content }) => content)).toEqual(expected),
);
