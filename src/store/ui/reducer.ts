/*
 * Joins the reducers of pages, widgets and shared UI state into one. Each page and widget lies
 * under the key that its own module exports, so reducer and selectors can agree on the place.
 */
import { combine } from '../shared/combine';
import changePassword, { STATE_KEY as CHANGE_PASSWORD } from './changePassword/reducer';
import forceEnrollToken, { STATE_KEY as FORCE_ENROLL_TOKEN } from './forceEnrollToken/reducer';
import newTransaction, { STATE_KEY as NEW_TRANSACTION } from './newTransaction/reducer';
import password, { STATE_KEY as PASSWORD } from './password/reducer';
import passwordPromptModal, { STATE_KEY as PASSWORD_PROMPT_MODAL } from './passwordPromptModal/reducer';
import restorePhrase, { STATE_KEY as RESTORE_PHRASE } from './restorePhrase/reducer';
import sendUsAReport, { STATE_KEY as SEND_US_A_REPORT } from './sendUsAReport/reducer';
import { shared } from './shared';
import { DEPOSIT_KEY, deposit, WITHDRAWAL_KEY, withdrawal } from './tradingWalletForms/forms';

/**
 * The selectors of the page forms spell out `ui.pages`, so neither this key nor the name `pages`
 * can change without them.
 */
export const STATE_KEY = 'ui';

/** The state of older pages and widgets that outlives them, each part changed only by its owner. */
const pages = combine({
  [NEW_TRANSACTION]: newTransaction,
  [RESTORE_PHRASE]: restorePhrase,
  [CHANGE_PASSWORD]: changePassword,
  [SEND_US_A_REPORT]: sendUsAReport,
  [FORCE_ENROLL_TOKEN]: forceEnrollToken,
  [DEPOSIT_KEY]: deposit.reducer,
  [WITHDRAWAL_KEY]: withdrawal.reducer,
});
/**
 * The two work together: a password refused by the prompt's check sets the error flag in
 * `password`, not in the prompt's own state.
 */
const widgets = combine({ [PASSWORD]: password, [PASSWORD_PROMPT_MODAL]: passwordPromptModal });

const ui = combine({ shared, pages, widgets });
/**
 * Derived from the reducer, so a page added above is in the type at once.
 */
export type UiState = ReturnType<typeof ui>;
export default ui;
