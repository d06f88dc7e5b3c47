import type { BigNumber } from '~/lib/bigNumber';
import type { FeePriority } from '~/lib/feePriority';

/**
 * The older pages keep what the user has entered in the store, each under `ui.pages`, where it outlives the page. They
 * share this shape, the actions that change it, and the selectors that read it.
 */
export type PageForm = {
  readonly formData: {
    /** A field has been changed. */
    readonly touched: boolean;
    readonly fields: Fields;
  };
  readonly formErrors: FormErrors;
  /** The form has been checked. */
  readonly validated?: boolean;
  /** The most that the user may enter. */
  readonly maxAmount?: MaxAmount;
  /** What a prepared transaction will do, while the user is asked to confirm it. */
  readonly transactionSummary?: object;
};

/** What the fields hold. A page declares those that it starts with; any other comes with its first change. */
export type FieldValues = {
  readonly address: string;
  /** In whole units. */
  readonly amount: BigNumber;
  /** 0 leaves it to the preparation. */
  readonly gasLimit: number;
  /** In gwei. */
  readonly gasPrice: BigNumber | null;
  readonly priority: FeePriority;
  readonly data: string;
  readonly description: string;
  readonly email: string;
};

export type FieldName = keyof FieldValues;
export type Fields = { readonly [Name in FieldName]?: Field<FieldValues[Name]> };
export type Field<Value> = {
  readonly value?: Value;
  /** What the input holds can be read. Of a number that cannot, there is no value. */
  readonly isValidDOM?: boolean;
};

/** The messages of each field that has any. */
export type FormErrors = { readonly [Name in FieldName]?: readonly string[] };

/** In base units, with the decimals of the asset. */
export type MaxAmount = { readonly amount: BigNumber | string; readonly decimals: number };

export const EMPTY_FIELD = { value: undefined, isValidDOM: true };
