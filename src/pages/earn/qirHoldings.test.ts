/*
 * Checks the total of personal and traded QIR, the low balance alert and the state of the card.
 * States are built on the real reducer's initial state, with balances or card data put in, and
 * read through `getQirHoldings`.
 */
import { parseEther } from 'viem';
import { expect, test } from 'vitest';
import { ETHEREUM, qirTokenAsset } from '~/lib/asset';
import { updatedAssetsConfiguration } from '~/store/assetsConfiguration/actions';
import { getPreOrderCardInfoSuccess, updateInfo } from '~/store/cards/actions';
import type { PreOrderCard } from '~/store/cards/records';
import { getAssetInitialState } from '~/store/personalBalances/reducer';
import reducer, { type RootState } from '~/store/reducer';
import { getQirHoldings } from './qirHoldings';

const { id } = qirTokenAsset;
const LOW = { [id]: { lowBalance: { threshold: '100', message: 'low' } } };
const EMPTY = reducer(undefined, updatedAssetsConfiguration(LOW));

/**
 * Takes whole QIR and stores them as base-unit text. An undefined in the table below falls back to
 * "0".
 */
function hold(personal = '0', trading = '0'): RootState {
  const [own, traded] = [personal, trading].map((qir) => String(parseEther(qir))) as [string, string];
  return {
    ...EMPTY,
    personalBalances: { byAccount: { 0: [{ ...getAssetInitialState(qirTokenAsset), total: own }] } },
    tradingBalances: {
      byAccount: {
        0: [{ ...qirTokenAsset, assetId: id, blockchain: ETHEREUM, total: traded, available: traded }],
      },
    },
  };
}

// 99.999 and 5 make 104.999, shown as 105.00, yet the alert stays: it looks at the personal
// balance alone. Exactly 100 is enough to silence it.
test.each([
  ['1.2345', '10', '11.23', 'low'],
  ['0.005', undefined, '0.01', 'low'],
  [undefined, undefined, '0.00', 'low'],
  ['99.999', '5', '105.00', 'low'],
  ['100', undefined, '100.00', false],
])('%s QIR and %s traded make %s; whole QIR are compared with the threshold', (own, traded, total, alert) => {
  const { totalQir, personal } = getQirHoldings(hold(own, traded));
  expect([totalQir, personal.alertText]).toEqual([total, alert]);
});

// A missing level leaves the answer undefined, which is kept distinct from the false of "none".
test.each([
  [undefined, undefined],
  ['none', false],
  ['vip', true],
])('a card of level %s is pre-ordered: %s', (currentLevel, isPreOrdered) => {
  // The card programme is enabled first, and the level is added on top of that state.
  const programme = reducer(EMPTY, updateInfo({ manageCard: { isEnabled: true, icon: 'credit_card' } }));
  const state = reducer(programme, getPreOrderCardInfoSuccess({ currentLevel } as PreOrderCard));
  expect(getQirHoldings(state).card?.isPreOrdered).toBe(isPreOrdered);
});
