/*
 * Shows components wrapped by higher-order components, which are applied once at module level
 * because wrapping during a render would create a new type and remount it each time.
 */
import { Body } from '~/components/atoms/Body';
import { Button } from '~/components/atoms/Button';
import { WithKeyboardStatus } from '~/components/atoms/WithKeyboardStatus';
import { WithNoAnalytics } from '~/components/atoms/WithNoAnalytics';
import { WithNoScreenshot } from '~/components/atoms/WithNoScreenshot';
import { Exhibit } from './exhibits';

const Secret = WithNoAnalytics(WithNoScreenshot(() => <Body>Neither recorded nor on a screenshot</Body>));

const Keyboard = WithKeyboardStatus(({ keyboardVisible }) => (
  <Body>The keyboard is {keyboardVisible ? 'shown' : 'hidden'}</Body>
));

/**
 * Returns a handler, so `say('keyboardWillShow')` in the markup dispatches nothing until the
 * click.
 */
const say = (event: string) => () => window.dispatchEvent(new Event(event));

export const Wrappers = () => (
  <>
    <Exhibit name="WithNoAnalytics, WithNoScreenshot">
      <Secret />
    </Exhibit>
    <Exhibit name="WithKeyboardStatus">
      <Keyboard />
      <Button onClick={say('keyboardWillShow')}>Show</Button>
      <Button onClick={say('keyboardDidHide')}>Hide</Button>
    </Exhibit>
  </>
);
