/*
 * Listens to the navigation actions that can take a page away. Once the contact page is nowhere in
 * the stack, it drops what was entered, so that the next form starts empty.
 */
import { put, type SagaGenerator, select } from 'typed-redux-saga';
import { POP_PAGE, REPLACE_PAGE, RESET_PAGE, RESET_PAGE_STACK } from '../navigator/actions';
import { getPageStack } from '../navigator/selectors';
import { takeEvery } from '../shared/supervisor';
import { drop } from './actions';
import { INITIAL_STATE } from './reducer';
import { getContactForm } from './selectors';

/** The form lasts as long as its page is in the stack, also under others. */
export default function* form(): SagaGenerator<void> {
  yield* takeEvery([POP_PAGE, REPLACE_PAGE, RESET_PAGE, RESET_PAGE_STACK], onPageChange);
}

function* onPageChange(): SagaGenerator<void> {
  const isOpen = (yield* select(getPageStack)).some(({ name }) => name === 'CONTACT_DETAIL');
  // Comparing identity is enough, because DROP puts back this very object.
  const isUntouched = (yield* select(getContactForm)) === INITIAL_STATE;
  if (!isOpen && !isUntouched) yield* put(drop());
}
