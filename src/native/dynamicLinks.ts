import { type DynamicLink, phone } from './bridge';

/** Calls back with every link that opens the application. Only phones receive any. */
export const onDynamicLink = (callback: (link: DynamicLink) => void): void =>
  phone()?.dynamicLinks?.onLink(callback);
