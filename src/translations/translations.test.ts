/*
 * Checks that the other languages agree with the English table in places and tags, and that
 * look-ups find and fill the right row. For the first, each nested table is flattened into pairs
 * of path and text, and each text is reduced to a sorted list of its marks.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { setLanguage, tables, translate, translateMarkup, translateText } from '.';

// The chosen language outlives a test, so the tests that expect English rely on this.
afterEach(() => setLanguage('en-US'));

describe('the tables', () => {
  // The screen puts the token's name in front of the first two; the third is a link as a whole.
  const exceptions = [
    'kr token_details.details',
    'ru token_details.details',
    'ru send_us_a_report.privacy_policy_accept',
  ];
  const { 'en-US': english, ...others } = tables;
  const englishRows = new Map(rowsOf(english.translation));

  it.each(Object.entries(others))('%s keeps the places and tags of the English rows', (language, table) => {
    // A path that English lacks gives undefined, on which `marksOf` throws, so a surplus row fails
    // the test too.
    const unlike = rowsOf(table.translation)
      .filter(([key, row]) => marksOf(row) !== marksOf(englishRows.get(key)!))
      .map(([key]) => `${language} ${key}`);
    expect(unlike.filter((row) => !exceptions.includes(row))).toEqual([]);
  });

  it('has no broken place or tag', () => {
    // Whole places vanish and whole elements leave their content, so a brace or bracket that
    // remains belongs to a broken one.
    const broken = Object.values(tables)
      .flatMap((table) => rowsOf(table.translation))
      .filter(([, row]) => /[{}<>]/.test(row.replace(PLACE, '').replace(ELEMENT, '$2')));
    expect(broken).toEqual([]);
  });
});

describe('a look-up', () => {
  // "$&" would bring back the matched place if it were used as a replacement pattern. `send` is a
  // section and `constructor` is inherited, so neither counts as a row and the key itself comes
  // back.
  it.each([
    ['en', 'shared.cancel', {}, 'Cancel'],
    ['ko-KR', 'shared.cancel', {}, 'Cancel'],
    ['kr', 'shared.cancel', {}, '취소'],
    ['it-IT', 'shared.cancel', {}, 'Annulla'],
    ['ru_RU', 'shared.cancel', {}, 'Отмена'],
    ['en', 'exchange.pairs_list.pair_upcoming', { pair: 'QIR/ETH' }, 'The QIR/ETH pair is coming soon'],
    ['en', 'card.activation.stake', { formattedDate: '$& May' }, 'Required stake until $& May'],
    ['en', 'send.available', {}, ' Available'],
    ['en', 'Invalid transaction. Why: {{this}}', {}, 'Invalid transaction. Why: {{this}}'],
    ['en', 'send', {}, 'send'],
    ['en', 'shared.constructor', {}, 'shared.constructor'],
  ])('in %s of "%s" with %o gives "%s"', (language, key, values, text) => {
    setLanguage(language);
    expect(translateText(key, values)).toBe(text);
  });

  it('takes a text of its own as a value', () => {
    expect(translate('verify_backup.fill_in', { word: translate('verify_backup.word_3') })).toBe(
      'Fill in the 3rd word',
    );
  });

  it('never makes an element of a value', () => {
    expect(translateMarkup('staking.recap.tokens_left', { tokens: '<a>5</a>' })).toEqual([
      'Only ',
      { tag: 'strong', children: ['<a>5</a>'] },
      ' tokens left',
    ]);
  });
});

const PLACE = /{{-? ?(\w+) ?}}/g;
const ELEMENT = /<(strong|em|small|p|a)>([^<]*)<\/\1>/g;

/**
 * A row with the place `pair` and a strong element gives "pair,strong", whatever their order.
 */
const marksOf = (row: string): string =>
  [...row.matchAll(PLACE), ...row.matchAll(ELEMENT)]
    .map(([, name]) => name)
    .sort()
    .join();

/**
 * Turns { shared: { cancel: 'Cancel' } } into [['shared.cancel', 'Cancel']].
 */
function rowsOf(section: object, path = ''): [key: string, row: string][] {
  return Object.entries(section).flatMap(([name, value]) =>
    typeof value === 'string' ? [[path + name, value]] : rowsOf(value, `${path}${name}.`),
  );
}
