import type { ComponentType } from 'react';

/** What the form gives a field that is bound to it. */
type BoundField = {
  readonly input?: object;
  readonly meta?: { readonly error?: unknown };
};

/** Lets a field component be bound by a form: the form's value and handlers, and its validation error as `error`. */
export const enhanceFormField =
  <Props extends object>(Field: ComponentType<Props>) =>
  (props: Partial<Props> & BoundField) => {
    const bound = { ...props, ...props.input, error: props.meta?.error };
    return <Field {...(bound as unknown as Props)} />;
  };
