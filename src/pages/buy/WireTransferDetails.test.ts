/*
 * Pins which level of the settings wins when the details, tabs and notes of a wire transfer are
 * read, and how a note is split around its link. The first three tests share one fixture whose
 * levels hold different values, so a result shows which level it came from.
 */
import { expect, test } from 'vitest';
import type { WireTransferData } from '~/store/remoteConfig/settings';
import { getNotes, getTabs, makeGetWireTransferData, parseNote, writeDetails } from './WireTransferDetails';

const ETHER = 'ethereum__ether';
const data: WireTransferData = {
  bank: 'Top Bank',
  benificiary: 'Top Ltd',
  iban: 'TOP',
  notes: ['top'],
  assetSpecificNotes: { noted: ['asset'] },
  sepa: {
    beneficiary: 'General Ltd',
    iban: 'GENERAL',
    bic: 'GENERALBIC',
    notes: ['sepa'],
    assetSpecificSettings: { [ETHER]: { iban: 'OWN', beneficiary: '', notes: [] } },
  },
  instantSepa: {
    iban: 'INSTANT',
    bank: ['Fast Bank', 'Hamburg'],
    assetSpecificSettings: { [ETHER]: { enabled: true }, noted: {} },
  },
};

test.each([
  // What is set for the asset wins, unless it is empty. What the top lacks is not shared, what the tab lacks comes from there.
  ['sepa', ETHER, 'OWN', 'bank: Top Bank, benificiary: General Ltd, iban: OWN'],
  ['sepa', 'other', 'GENERAL', 'bank: Top Bank, benificiary: General Ltd, iban: GENERAL'],
  ['instantSepa', ETHER, 'INSTANT', 'bank: Fast Bank,Hamburg, benificiary: Top Ltd, iban: INSTANT'],
] as const)('%s for %s shares the details that it shows', (wireType, id, iban, message) => {
  const getDetail = makeGetWireTransferData(wireType, id, data);
  expect(getDetail('iban')).toBe(iban);
  expect(writeDetails(data, getDetail)).toBe(message);
  // The first argument decides which fields are shared. Without any at its top the message is
  // empty, though `getDetail` would still find values.
  expect(writeDetails({ sepa: data.sepa }, getDetail)).toBe('');
});

test('the instant transfer is offered where it is enabled', () => {
  // Settings without `enabled` do not add the second tab. Neither does "constructor", a name that
  // plain objects inherit but the settings do not list.
  expect([ETHER, 'noted', 'constructor'].map((id) => getTabs(data, id).length)).toEqual([2, 1, 1]);
});

// The empty list set for ether ends the search. The notes of "noted" come before those of the tab,
// and the instant tab, having none, falls back to the top.
test.each([
  ['sepa', ETHER, []],
  ['sepa', 'noted', ['asset']],
  ['sepa', 'other', ['sepa']],
  ['instantSepa', 'other', ['top']],
] as const)('the notes on %s for %s are %j', (wireType, id, notes) => {
  expect(getNotes(wireType, id, data)).toEqual(notes);
});

// Text behind a second comma is dropped, a link without an anchor is called "link", and a second
// marker stays plain text.
test.each([
  ['plain <b>text</b>', { before: 'plain <b>text</b>' }],
  ['ask {{https://a.b,us,not them}} first', ['ask ', 'https://a.b', 'us', ' first']],
  ['{{https://a.b}}, {{https://c.d,too}}', ['', 'https://a.b', 'link', ', {{https://c.d,too}}']],
])('the note "%s"', (note, expected) => {
  const { before, link, after } = parseNote(note);
  expect(Array.isArray(expected) ? [before, link!.url, link!.anchor, after] : { before }).toEqual(expected);
});
