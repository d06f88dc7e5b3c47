import isEmail from 'validator/lib/isEmail';
import isURL from 'validator/lib/isURL';
import { translate } from '~/translations';
import { type BigNumber, toBigNumber } from './bigNumber';

type FormValues = Readonly<Record<string, unknown>>;

/** Answers what is wrong with a field's value, in the user's language, or false. */
export type Rule = (value: unknown, data?: FormValues) => string | false;

/**
 * Makes a check of a form's values from the rules of its fields. The check gives the text of the first rule that
 * fails for each field, and an empty record when all is well.
 *
 * @example
 * const validate = createValidator({ password: [required, minLength(4)], confirmation: match('password') });
 * validate({ password: 'abcd', confirmation: 'abcD' }); // { confirmation: 'Must match' }
 */
export const createValidator =
  <Field extends string>(rules: Readonly<Record<Field, Rule | readonly Rule[]>>) =>
  (data: FormValues = {}): Partial<Record<Field, string>> => {
    const errors: Partial<Record<Field, string>> = {};
    for (const [field, fieldRules] of Object.entries<Rule | readonly Rule[]>(rules)) {
      for (const rule of [fieldRules].flat()) {
        const error = rule(data[field], data);
        if (!error) continue;
        errors[field as Field] = error;
        break;
      }
    }
    return errors;
  };

export const required: Rule = (value) => isMissing(value) && translate('validators.required_field');

export const minLength =
  (length: number): Rule =>
  (value) =>
    !isMissing(value) &&
    String(value).length < length &&
    translate('validators.string_min_characters', { value: length });

export const maxLength =
  (length: number): Rule =>
  (value) =>
    !isMissing(value) &&
    String(value).length > length &&
    translate('validators.string_max_characters', { value: length });

export const match =
  (field: string): Rule =>
  (value, data) =>
    data !== undefined && value !== data[field] && translate('validators.must_match');

/** Takes text: "5", "-1.5" and ".5" pass, "1." and "1e3" fail. */
export const number: Rule = (value) =>
  !/^[+-]?(\d*\.)?\d+$/.test(String(value)) && translate('validators.must_be_valid_number');

export const integer: Rule = (value) =>
  !/^[+-]?\d+$/.test(String(value)) && translate('validators.must_be_integer');

// The rules for big numbers take text or a big number; `number` before them keeps out what is neither.

export const gtBN =
  (min: BigNumber): Rule =>
  (value) =>
    toBigNumber(value).lte(min) && translate('validators.must_be_greater_than', { value: min.toFixed() });

export const gteBN =
  (min: BigNumber, message?: string): Rule =>
  (value) =>
    toBigNumber(value).lt(min) &&
    (message ?? translate('validators.must_be_greater_than', { value: min.toFixed() }));

export const lteBN =
  (max: BigNumber, message?: string): Rule =>
  (value) =>
    toBigNumber(value).gt(max) &&
    (message ?? translate('validators.must_be_less_than', { value: max.toFixed() }));

export const positiveBN: Rule = (value) =>
  toBigNumber(value).lt(0) && translate('validators.must_be_positive');

export const email: Rule = (value) =>
  !isMissing(value) && !isEmail(String(value)) && translate('validators.invalid_email_address');

export const url: Rule = (value) =>
  !isMissing(value) && !isURL(String(value)) && translate('validators.invalid_url');

export const arrayRequired: Rule = (value) =>
  Array.isArray(value) && value.length === 0 && translate('validators.required_field');

export const oneOf =
  (values: readonly unknown[]): Rule =>
  (value) =>
    !values.includes(value) && translate('validators.must_be_one_of', { value: values.join(', ') });

const isMissing = (value: unknown): boolean =>
  value === undefined || value === null || value === '' || value === false;
