/*
 * Runs each hook in a small component of its own that prints or draws what the hook returns, so
 * its behaviour can be watched and tried by hand. The components share no state. A tick of a timer
 * or a press on a button therefore renders only the component it belongs to, and leaving the page
 * ends them together.
 */
import { useMemo, useRef, useState } from 'react';
import { Body } from '~/components/atoms/Body';
import { Button } from '~/components/atoms/Button';
import { Flex } from '~/components/atoms/Flex';
import { useCountdown } from '~/components/hooks/useCountdown';
import { useInterval } from '~/components/hooks/useInterval';
import { useRequestError } from '~/components/hooks/useRequestError';
import { useScrollAnimatedElement, useScrollAnimation } from '~/components/hooks/useScrollAnimation';
import { useSwipe } from '~/components/hooks/useSwipe';
import { useTouched } from '~/components/hooks/useTouched';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { withMotion } from '~/components/withMotion';
import { now } from '~/native/clock';
import { Exhibit } from './exhibits';

export const Hooks = () => (
  <>
    <Exhibit name="useSwipe">
      <Swipe />
    </Exhibit>
    <Exhibit name="useScrollAnimation">
      <Scroll />
    </Exhibit>
    <Exhibit name="useCountdown">
      <Countdown />
    </Exhibit>
    <Exhibit name="useInterval">
      <Interval />
    </Exhibit>
    <Exhibit name="useTouched">
      <Touched />
    </Exhibit>
    <Exhibit name="useRequestError">
      <Request />
    </Exhibit>
  </>
);

/**
 * Without user-select: none a drag with the mouse would select the text of the card instead of
 * just moving it.
 */
const Card = withMotion(styled(Flex)`
  height: 64px;
  padding: 16px;
  background-color: ${colors.primary100};
  user-select: none;
`);

function Swipe() {
  // The handlers in bind and the moving style go to the same card, and the box around it clips
  // what is moved out of sight. Close is enabled only while the hook reports a lock, and it is the
  // way in this exhibit to release it by button.
  const { bind, style, locked, deltaX, resetLocked } = useSwipe(100, 100);
  return (
    <>
      <div style={{ overflow: 'hidden', backgroundColor: colors.ink200 }}>
        <Card {...bind} style={style} data-hook="swipe" justifyContent="center">
          Swipe to either side: {Math.round(deltaX)}
        </Card>
      </div>
      <Button disabled={!locked} onClick={resetLocked}>
        Close
      </Button>
    </>
  );
}

/**
 * The fixed height makes the text overflow, and overflow-y lets this box scroll on its own.
 * Without either, the page would scroll instead and the box would send no scroll events.
 */
const ScrollBox = styled.div`
  height: 120px;
  overflow-y: auto;
`;

function Scroll() {
  const box = useRef<HTMLDivElement>(null);
  // Two elements take part: the box is the one that scrolls, the title outside it is the one that
  // changes. Opacity and scale get the same track, so they change in step.
  const title = useScrollAnimatedElement<HTMLDivElement>();
  useScrollAnimation(box);
  const track = '0 1, 23 0 | loop=200';
  return (
    <>
      <div ref={title} data-hook="title" data-scroll-opacity={track} data-scroll-scale={track}>
        A title that makes room
      </div>
      <ScrollBox ref={box} data-hook="scroll-box">
        <Body mt="0">{'Scroll here, and the title goes. '.repeat(40)}</Body>
      </ScrollBox>
    </>
  );
}

/**
 * One day in milliseconds: 24 × 60 × 60 × 1000.
 */
const DAY = 86_400_000;

function Countdown() {
  // The function given to useState runs once, so the end stays fixed. Computed on each render, it
  // would move along with the clock and the countdown would never get nearer. The end lies a day,
  // an hour and five seconds ahead, so the hours and minutes turn over shortly after opening.
  const [end] = useState(() => now() + DAY + 3_605_000);
  const { days, hours, minutes, seconds } = useCountdown(end);
  return (
    <div>
      {days} d {hours} h {minutes} min {seconds} s
    </div>
  );
}

function Interval() {
  const [count, setCount] = useState(0);
  // The callback adds to the count of the render that created it. The hook therefore has to call
  // the newest callback; with the first one kept, the count would stop at 1.
  useInterval(() => setCount(count + 1));
  return <div>{count} seconds on this page</div>;
}

function Touched() {
  const [isOn, setIsOn] = useState(false);
  // The hook is given the value and not the click, so what it reports can depend only on the
  // values it has seen.
  const touched = useTouched(isOn);
  return (
    <Button onClick={() => setIsOn(!isOn)}>
      {isOn ? 'On' : 'Off'}, {touched ? 'touched' : 'untouched'}
    </Button>
  );
}

/**
 * The keys serve as button labels and as the type of the state, so a new entry brings its own
 * button.
 */
const ANSWERS = {
  Pending: { done: false, rejected: false },
  Failed: { done: true, rejected: true },
  Succeeded: { done: true, rejected: false },
};

function Request() {
  const [answer, setAnswer] = useState<keyof typeof ANSWERS>('Pending');
  // The copy gives every change of answer a new object, even on a return to an earlier one, as a
  // new request would. useMemo keeps that object while the answer stays the same; otherwise each
  // render would look like another answer to a hook that compares by identity.
  const failed = useRequestError(useMemo(() => ({ ...ANSWERS[answer] }), [answer]));
  return (
    <>
      <Flex direction="row" wrap="wrap">
        {(Object.keys(ANSWERS) as (keyof typeof ANSWERS)[]).map((name) => (
          <Button
            key={name}
            variant={name === answer ? 'primary' : 'transparent'}
            onClick={() => setAnswer(name)}
          >
            {name}
          </Button>
        ))}
      </Flex>
      <div data-hook="request">{failed ? 'The last answer was a failure.' : 'No failure.'}</div>
    </>
  );
}
