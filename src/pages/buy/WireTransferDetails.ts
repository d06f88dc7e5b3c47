import { lookUp } from '~/lib/ownKey';
import type { WireDetails, WireTransferData } from '~/store/remoteConfig/settings';

/** The kinds of transfers, in the order of their tabs. */
export const WIRE_TYPES = ['sepa', 'instantSepa'] as const;
export type WireType = (typeof WIRE_TYPES)[number];

type Field = 'beneficiary' | 'iban' | 'bic' | 'bank';
type Value<Name extends Field> = NonNullable<WireDetails[Name]>;

const settingsOf = (wireType: WireType, assetId: string, data: WireTransferData) =>
  lookUp(data[wireType]?.assetSpecificSettings ?? {}, assetId);

/**
 * Reads the bank details of a kind of transfer. What is set for the asset wins.
 *
 * @example
 * const getDetail = makeGetWireTransferData('sepa', 'ethereum__ether', data);
 * getDetail('iban'); // "CH93 0076 2011 6238 5295 7"
 */
export const makeGetWireTransferData =
  (wireType: WireType, assetId: string, data: WireTransferData) =>
  <Name extends Field>(name: Name, otherwise?: Value<Name>): Value<Name> | undefined =>
    [settingsOf(wireType, assetId, data), data[wireType]]
      .map((details) => details?.[name] as Value<Name> | undefined)
      .find((value) => value?.length) ?? otherwise;

export const getTabs = (data: WireTransferData, assetId: string): readonly string[] =>
  settingsOf('instantSepa', assetId, data)?.enabled ? ['SEPA', 'INSTANT SEPA'] : ['SEPA'];

/** The first list that is there, an empty one too: it says that there is nothing to note. */
export const getNotes = (wireType: WireType, assetId: string, data: WireTransferData): readonly string[] =>
  settingsOf(wireType, assetId, data)?.notes ??
  lookUp(data.assetSpecificNotes ?? {}, assetId) ??
  data[wireType]?.notes ??
  data.notes ??
  [];

type Note = {
  readonly before: string;
  readonly link?: { readonly url: string; readonly anchor: string };
  readonly after?: string;
};

/**
 * A note may hold one link, as "Ask {{https://www.zorva.example,us}} first." Its texts are never markup.
 *
 * @example
 * parseNote('Ask {{https://www.zorva.example,us}} first.');
 * // { before: 'Ask ', link: { url: 'https://www.zorva.example', anchor: 'us' }, after: ' first.' }
 */
export function parseNote(note: string): Note {
  const [marker, inside] = /\{\{(.*?)\}\}/s.exec(note) ?? [];
  if (!marker) return { before: note };
  const [url = '', anchor] = inside!.split(',');
  const start = note.indexOf(marker);
  return {
    before: note.slice(0, start),
    link: { url, anchor: anchor || 'link' },
    after: note.slice(start + marker.length),
  };
}

/** The fields at the top of the settings, in the order of the message, and what the page calls them. */
const SHARED = { bank: 'bank', benificiary: 'beneficiary', bic: 'bic', iban: 'iban' } as const;

/**
 * What is shared of the bank details: those that the settings have at their top, each with the value that the page shows,
 * or the money would go to another account.
 */
export function writeDetails(
  data: WireTransferData,
  getDetail: ReturnType<typeof makeGetWireTransferData>,
): string {
  const names = Object.keys(SHARED) as (keyof typeof SHARED)[];
  return names
    .filter((name) => data[name] !== undefined)
    .map((name) => `${name}: ${getDetail(SHARED[name]) ?? data[name]}`)
    .join(', ');
}
