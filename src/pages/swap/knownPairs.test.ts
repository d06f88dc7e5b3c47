/*
 * Runs getKnownPairs on a bare state that holds nothing but the pairs and the asset records, and
 * checks both grounds for leaving a pair out.
 */
import { expect, test } from 'vitest';
import { createEthTokenAsset, etherAsset, qirTokenAsset } from '~/lib/asset';
import { ETH_ZERO_ADDRESS } from '~/lib/ethereumAddress';
import type { RootState } from '~/store/reducer';
import { getKnownPairs } from './knownPairs';

test('a pair that gives another token under a known symbol is not offered, nor one of which too little is known', () => {
  const [falseQir, stranger] = ['QIR', 'SUN'].map((symbol) =>
    createEthTokenAsset({ symbol, address: `0x${symbol.toLowerCase()}`, decimals: 18 }),
  ) as [typeof etherAsset, typeof etherAsset];
  const assets = [etherAsset, qirTokenAsset, falseQir, stranger];
  // Five pairs, alike but for the base token. The last address has no record among the assets
  // below.
  const pairs = [...assets.map(({ address }) => address), '0xunheard'].map((baseTokenAddress) => ({
    baseTokenAddress,
    quoteTokenAddress: ETH_ZERO_ADDRESS,
    isActive: true,
  }));
  const byId = Object.fromEntries(assets.map((asset) => [asset.id, asset]));
  const offered = getKnownPairs({ tokenSwap: { pairs }, assets: { byId } } as unknown as RootState);
  // The order of the pairs is kept, and an unfamiliar symbol alone excludes nothing.
  expect(offered.map(({ baseAsset }) => baseAsset)).toEqual([etherAsset, qirTokenAsset, stranger]);
});
