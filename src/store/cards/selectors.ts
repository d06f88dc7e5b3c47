import { get } from '~/lib/path';
import type { PreOrderCard, ProgrammeInfo, SentUpgrade } from './actions';
import type { CardsState, STATE_KEY } from './reducer';

type Store = { readonly [STATE_KEY]?: Partial<CardsState> };

const NO_INFO: ProgrammeInfo = {};
const NO_CARD: Partial<PreOrderCard> = {};

export const getInfo = (state: Store): ProgrammeInfo => get(state.cards, 'info', NO_INFO);
/** Empty until the card service has answered. */
export const getPreOrderCard = (state: Store): Partial<PreOrderCard> =>
  get(state.cards, 'preOrderCard', NO_CARD);
export const getSentUpgrade = (state: Store): SentUpgrade | undefined => state.cards?.sentUpgrade;
