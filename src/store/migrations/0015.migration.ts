import { ETHEREUM } from '~/lib/asset';
import { DAY } from '~/lib/durations';
import { get, immutableDelete, set } from '~/lib/path';
import { type SentUpgrade, UPGRADE_INTENTS } from '../cards/actions';
import type { Note } from '../outbox/note';
import type { Migration } from './migrate';

/** The transaction that upgrades the card is noted with all others. Only the network knows its nonce. */
export const moveUpgrade: Migration = (state) => {
  const sent = get<(SentUpgrade & { readonly sentAt: number }) | undefined>(state, 'cards.sentUpgrade');
  if (!sent) return state;
  const note: Note = {
    hash: sent.hash,
    blockchain: ETHEREUM,
    purpose: sent.hash,
    intent: UPGRADE_INTENTS[sent.activationType],
    costs: {},
    expiresAt: sent.sentAt + DAY,
    standing: 'given up',
  };
  return set(immutableDelete(state, 'cards.sentUpgrade'), 'outbox.notes', [note]);
};
