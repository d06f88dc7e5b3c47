/*
 * Checks which addresses each blockchain accepts on the main network, the test network or either,
 * with one table of cases feeding a single test.
 */
import { expect, test } from 'vitest';
import type { Blockchain } from '~/lib/asset';
import { isValidAddress } from './address';

/**
 * Mixed case carries a checksum: changing "aAe" to "aae" breaks it, while small letters throughout
 * carry none and pass.
 */
const ETHEREUM = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';
const BITCOIN = '3J98t1WpEZ73CNmQviecrnyiWrnqRhWNLy';
/**
 * Its last characters are a checksum as well, so "f3t5" at the end is refused.
 */
const BITCOIN_NATIVE = 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4';
const LITECOIN = 'LVg2kJoFNg45Nbpy53h7Fe1wKyeXVRhMH9';
/**
 * Valid on the test network only. With 'both', one network that can decode it is enough.
 */
const TEST_COINS = 'mipcBbFg9gMiCh81Kj8tqqdgoZub1ZJRfn';

test.each<[Blockchain, string, 'prod' | 'testnet' | 'both', boolean]>([
  ['ethereum', ETHEREUM, 'prod', true],
  ['ethereum', ETHEREUM.toLowerCase(), 'testnet', true],
  ['ethereum', ETHEREUM.replace('aAe', 'aae'), 'prod', false],
  ['ethereum', ` ${ETHEREUM}`, 'prod', false],
  ['ethereum', BITCOIN, 'prod', false],
  ['bitcoin', BITCOIN, 'prod', true],
  ['bitcoin', BITCOIN_NATIVE, 'prod', true],
  ['bitcoin', BITCOIN_NATIVE.replace('f3t4', 'f3t5'), 'prod', false],
  ['bitcoin', LITECOIN, 'prod', false],
  ['bitcoin', TEST_COINS, 'prod', false],
  ['bitcoin', TEST_COINS, 'testnet', true],
  ['bitcoin', TEST_COINS, 'both', true],
  ['bitcoin', '', 'both', false],
  ['litecoin', LITECOIN, 'prod', true],
  ['litecoin', BITCOIN_NATIVE, 'prod', false],
  ['litecoin', 'ltc1qw508d6qejxtdg4y5r3zarvary0c5xw7kgmn4n9', 'both', false],
])('%s: %s on %s', (blockchain, address, kind, isValid) => {
  expect(isValidAddress(blockchain, address, kind)).toBe(isValid);
});
