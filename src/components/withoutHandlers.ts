/**
 * A component's further properties for a second element that shares them. The handlers stay with the outer one, or they
 * would hear everything twice.
 */
export const withoutHandlers = (props: object): object =>
  Object.fromEntries(Object.entries(props).filter(([name]) => !/^on[A-Z]/.test(name)));
