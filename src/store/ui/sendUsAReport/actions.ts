/*
 * Actions of the report form. Changing and sending come from the common form's creators under this
 * namespace; validate is its own, because it carries the values to check.
 */
import { decorateActionsWithType } from '../../shared/actions';
import { createActions } from '../pageForm/actions';
import type { Fields } from '../pageForm/form';

const NAMESPACE = 'UI/SEND_US_A_REPORT';
const form = createActions(NAMESPACE);

export type ReportField = 'description' | 'email';

export const { change, validate, send } = decorateActionsWithType({
  change: form.change,
  /** Checks one field, or both. */
  validate: (formValues: Fields, fieldName?: ReportField) =>
    ({ type: `${NAMESPACE}/FORM/VALIDATE`, payload: { formValues, fieldName } }) as const,
  send: form.send,
});
