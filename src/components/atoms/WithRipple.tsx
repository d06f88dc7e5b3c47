import { type ComponentProps, type MouseEvent, type TouchEvent, useRef, useState } from 'react';
import { keyframes } from 'styled-components';
import { now } from '~/native/clock';
import { innerFocusRing, pressable } from '../focus';
import { getFromColors } from '../mixins';
import { styled } from '../styled';
import type { ColorKey } from '../theme/colors';
import { Flex } from './Flex';

const RippleContainer = styled(Flex)`
  position: relative;
  height: 100%;
  overflow: hidden;
  cursor: pointer;
  &:focus-visible {
    ${innerFocusRing}
  }
`;

const rippleAnimation = keyframes`
  100% { transform: scale(2); opacity: 0; }
`;

const RippleItem = styled.span<{ readonly color: ColorKey }>`
  position: absolute;
  border-radius: 50%;
  background-color: ${getFromColors('color')};
  opacity: 0.7;
  transform: scale(0);
  pointer-events: none;
  user-select: none;
  animation: ${rippleAnimation} 0.5s linear;
`;

const ChildrenContainer = styled(Flex)`
  position: relative;
  height: 100%;
`;

type Ripple = {
  /** When it was pressed. */
  readonly key: number;
  readonly size: number;
  readonly position: { readonly x: number; readonly y: number };
};

type WithRippleProps = Omit<
  ComponentProps<typeof RippleContainer>,
  'onMouseDown' | 'onTouchStart' | 'onTouchMove'
> & {
  readonly rippleColor?: ColorKey;
  /** Ripples start in the middle, wherever the press is. */
  readonly centered?: boolean;
  readonly centeredContents?: boolean;
  readonly noRipple?: boolean;
  readonly onMouseDown?: () => void;
  readonly onTouchStart?: () => void;
};

/** A pressable surface: a circle grows from where it is pressed. With a click handler, it takes the focus and keys. */
export function WithRipple({
  children,
  rippleColor = 'ink200',
  centered = false,
  centeredContents = false,
  noRipple = false,
  onMouseDown,
  onTouchStart,
  ...others
}: WithRippleProps) {
  const [ripples, setRipples] = useState<readonly Ripple[]>([]);
  // A touch is followed by the mouse events that the browser makes of it: one kind draws ripples, the first that came.
  const eventType = useRef('');

  const press = (event: MouseEvent | TouchEvent, point: { clientX: number; clientY: number }) => {
    eventType.current ||= event.type;
    if (noRipple || eventType.current !== event.type) return;
    const ripple = rippleIn(event.currentTarget.getBoundingClientRect(), point);
    setRipples((running) => [...running.filter(({ key }) => key !== ripple.key), ripple]);
  };
  const end = (ended: Ripple) => setRipples((running) => running.filter((ripple) => ripple !== ended));

  return (
    <RippleContainer
      {...pressable(others.onClick)}
      {...others}
      onMouseDown={(event) => {
        press(event, event);
        onMouseDown?.();
      }}
      onTouchStart={(event) => {
        press(event, event.touches[0]!);
        onTouchStart?.();
      }}
      onTouchMove={() => setRipples((running) => (running.length > 0 ? [] : running))}
    >
      {ripples.map((ripple) => (
        <RippleItem
          key={ripple.key}
          color={rippleColor}
          style={placeOf(ripple, centered)}
          onAnimationEnd={() => end(ripple)}
        />
      ))}
      <ChildrenContainer
        {...(centeredContents && { justifyContent: 'center', alignItems: 'center', alignContent: 'center' })}
      >
        {children}
      </ChildrenContainer>
    </RippleContainer>
  );
}

/** As large as the longer side, with its centre where the press was. */
function rippleIn(box: DOMRect, { clientX, clientY }: { clientX: number; clientY: number }): Ripple {
  const size = Math.max(box.width, box.height);
  return {
    key: now(),
    size,
    position: { x: clientX - box.left - size / 2, y: clientY - box.top - size / 2 },
  };
}

function placeOf({ size, position }: Ripple, centered: boolean) {
  const [left, top] = centered
    ? [`calc(50% - ${size / 2}px)`, `calc(50% - ${size / 2}px)`]
    : [position.x, position.y];
  return { left, top, width: size, height: size };
}
