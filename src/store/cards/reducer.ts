/*
 * Holds two things with different lifetimes: the hosted description of the programme, which is the
 * same for every wallet, and the card of the user, which belongs to one wallet. Both are read
 * through their rules again when stored state is taken back.
 */
import { setIfChanged } from '~/lib/path';
import { open } from '~/lib/schema';
import { rehydrate } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { WALLET_REPLACED } from '../wallets/actions';
import {
  CARDS_UPDATE_INFO,
  GET_PREORDER_CARD_INFO_SUCCESS,
  type getPreOrderCardInfoSuccess,
  type updateInfo,
} from './actions';
import { type PreOrderCard, type ProgrammeInfo, readPreOrderCard, readProgramme } from './records';

export const STATE_KEY = 'cards';

export type CardsState = {
  readonly info: ProgrammeInfo;
  /** Absent until the card service has answered for this wallet. */
  readonly preOrderCard?: PreOrderCard;
};
export const INITIAL_STATE: CardsState = { info: {} };

/** A reset of the application keeps all of it. */
export default buildReducerForActions(INITIAL_STATE, {
  [CARDS_UPDATE_INFO]: (state, { payload }: ReturnType<typeof updateInfo>) => ({ ...state, info: payload }),
  [GET_PREORDER_CARD_INFO_SUCCESS]: (state, { payload }: ReturnType<typeof getPreOrderCardInfoSuccess>) =>
    setIfChanged(state, 'preOrderCard', payload.data),
  [rehydrate.type]: takeBack(
    STATE_KEY,
    INITIAL_STATE,
    open({ info: readProgramme, preOrderCard: readPreOrderCard }),
  ),
  // Builds the state from the description alone, so that the card of the former wallet is not
  // shown for the next one. The selector then gives its empty card until a new answer comes.
  [WALLET_REPLACED]: ({ info }) => ({ info }),
});
