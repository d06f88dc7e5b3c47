/*
 * Merges the Korean text modules into one object with the same shape as the English one.
 */
import type { english } from '../en-US';
import { buy } from './buy';
import { card } from './card';
import { common } from './common';
import { contacts } from './contacts';
import { earn } from './earn';
import { exchange } from './exchange';
import { history } from './history';
import { identity } from './identity';
import { onboarding } from './onboarding';
import { outcomes } from './outcomes';
import { send } from './send';
import { settings } from './settings';
import { shell } from './shell';
import { swap } from './swap';
import { wallet } from './wallet';

/**
 * The spreads drop the module names: the hash label is at translation.transaction_details.hash,
 * with no history level. They are also shallow, so if two modules had the same top-level key, the
 * later one would replace the whole earlier group rather than merge with it. Keep top-level keys
 * unique across modules.
 */
export const korean: typeof english = {
  translation: {
    ...common,
    ...shell,
    ...outcomes,
    ...onboarding,
    ...settings,
    ...wallet,
    ...contacts,
    ...send,
    ...history,
    ...exchange,
    ...identity,
    ...swap,
    ...earn,
    ...buy,
    ...card,
  },
};
