/*
 * Warns about a rooted device without blocking the user: StackableError's button pops the page.
 */
import { translate } from '~/translations';
import { StackableError } from './StackableError';

export const RootedDevice = () => (
  <StackableError>
    <h1>{translate('rooted_device.title')}</h1>
    <p>{translate('rooted_device.message')}</p>
  </StackableError>
);
