import type { ComponentProps } from 'react';
import { keyframes } from 'styled-components';
import { Flex } from '../atoms/Flex';
import { getFromColors } from '../mixins';
import { styled } from '../styled';
import type { ColorKey } from '../theme/colors';
import { easings } from '../theme/easings';
import { withoutHandlers } from '../withoutHandlers';

/** Of the drawing, which is as wide and as high as the element. */
const SIZE = 100;
/** Longer than the ring, whatever its width: the path is one dash, and no second one fits. */
const GAP = 4 * SIZE;

const Box = styled(Flex)`
  position: relative;
  width: 100%;
  height: 100%;
`;

const Content = styled(Flex)`
  position: absolute;
  inset: 0;
`;

const Ring = styled.svg`
  display: block;
  width: 100%;
  fill: none;
`;

const Disc = styled.circle<{ readonly bgColor: ColorKey }>`
  fill: ${getFromColors('bgColor')};
  fill-opacity: 0.15;
`;

const Trail = styled.circle<{ readonly strokeColor: ColorKey }>`
  stroke: ${getFromColors('strokeColor')};
`;

const grow = keyframes`
  from { stroke-dasharray: 0 ${GAP}; }
`;

const Path = styled(Trail)`
  animation: ${grow} 0.6s ${easings.easeOutQuint};
  transition: stroke-dasharray 0.6s ${easings.easeOutQuint};
  transform: rotate(-90deg);
  transform-origin: center;
`;

type CircularProgressBarProps = ComponentProps<typeof Box> & {
  readonly percentage: number;
  readonly strokeColor?: ColorKey;
  /** In hundredths of the whole width. */
  readonly strokeWidth?: number;
  readonly bgColor?: ColorKey;
  readonly trailColor?: ColorKey;
};

/** A ring that fills up to a share, with anything in its middle. */
export function CircularProgressBar({
  percentage,
  children,
  strokeColor = 'ink',
  strokeWidth = 3,
  bgColor = 'transparent',
  trailColor = 'transparent',
  ...others
}: CircularProgressBarProps) {
  const radius = (SIZE - strokeWidth) / 2;
  const ring = { cx: SIZE / 2, cy: SIZE / 2, r: radius, strokeWidth };
  const filled = (2 * Math.PI * radius * percentage) / 100;
  return (
    <Box {...others}>
      <Ring viewBox={`0 0 ${SIZE} ${SIZE}`} aria-hidden="true" {...withoutHandlers(others)}>
        <Disc {...ring} r={SIZE / 2} bgColor={bgColor} />
        <Trail {...ring} strokeColor={trailColor} />
        <Path {...ring} strokeColor={strokeColor} style={{ strokeDasharray: `${filled} ${GAP}` }} />
      </Ring>
      <Content justifyContent="center" alignItems="center">
        {children}
      </Content>
    </Box>
  );
}
