/*
 * Reads the two parts of the card slice, each with an empty object in place of what is absent.
 */
import { get } from '~/lib/path';
import type { PreOrderCard, ProgrammeInfo } from './records';
import type { CardsState, STATE_KEY } from './reducer';

type Store = { readonly [STATE_KEY]?: Partial<CardsState> };

/**
 * Shared constants, so that repeated reads of an absent part give the same reference.
 */
const NO_INFO: ProgrammeInfo = {};
const NO_CARD: PreOrderCard = {};

export const getInfo = (state: Store): ProgrammeInfo => get(state.cards, 'info', NO_INFO);
/** Empty until the card service has answered. */
export const getPreOrderCard = (state: Store): PreOrderCard => get(state.cards, 'preOrderCard', NO_CARD);
