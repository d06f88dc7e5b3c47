import { useState } from 'react';
import { css, type Keyframes } from 'styled-components';
import {
  dotBlinking,
  fadeOut,
  rotate,
  shake,
  slideOutLeft,
  standardAnimation,
  strikeThrough,
  vibrate,
  zoomIn,
} from '~/components/animations';
import { Button } from '~/components/atoms/Button';
import { styled } from '~/components/styled';
import { type ColorKey, colors } from '~/components/theme/colors';
import { Exhibit } from './exhibits';

const HEIGHT = 32;

const Moving = styled.div<{ readonly frames: Keyframes; readonly runAnimation: boolean }>`
  width: 100px;
  height: ${HEIGHT}px;
  padding: 8px;
  background-color: ${colors.primary200};
  ${({ frames }) => css`
    animation-name: ${frames};
  `}
  ${standardAnimation}
`;

const Struck = styled.div<{ readonly runAnimation: boolean; readonly strikeThroughColor: ColorKey }>`
  ${strikeThrough}
`;

const sets = { shake, vibrate, rotate, dotBlinking, zoomIn, fadeOut, slideOutLeft: slideOutLeft(HEIGHT) };

export function Animations() {
  const [run, setRun] = useState(0);
  return (
    <Exhibit name="animations">
      <Button onClick={() => setRun(run + 1)}>Play</Button>
      {Object.entries(sets).map(([name, frames]) => (
        <Moving key={name + run} frames={frames} runAnimation={run > 0}>
          {name}
        </Moving>
      ))}
      <div>
        <Struck key={run} runAnimation={run > 0} strikeThroughColor="danger" data-hook="struck">
          strikeThrough
        </Struck>
      </div>
    </Exhibit>
  );
}
