import { isBigNumber } from './bigNumber';

type Properties = Readonly<Record<string, unknown>>;

/** Answers what is wrong with a property of a component, or null. */
export type PropertyCheck = (properties: Properties, name: string, component?: string) => Error | null;

const optional: PropertyCheck = (properties, name, component = 'ANONYMOUS') => {
  const value = properties[name];
  if (!value || isBigNumber(value)) return null;
  return new Error(`${name} in ${component} should be a BigNumber instance, ${typeof value} given`);
};

const isRequired: PropertyCheck = (properties, name, component = 'ANONYMOUS') => {
  const value = properties[name];
  if (value !== undefined && value !== null) return optional(properties, name, component);
  return new Error(
    `The property \`${name}\` is marked as required in \`${component}\`, but its value is \`${value}\``,
  );
};

/** For what types cannot promise: values that come back from storage or from a remote record. */
export const bigNumber = Object.assign(optional, { isRequired });
