import type { ComponentProps } from 'react';
import { getFromColors } from '../mixins';
import { styled } from '../styled';
import type { ColorKey } from '../theme/colors';

const Track = styled.div<{ readonly backgroundColor: ColorKey }>`
  width: 100%;
  height: 4px;
  background-color: ${getFromColors('backgroundColor')};
`;

const Bar = styled.div<{ readonly barColor: ColorKey }>`
  height: 100%;
  background-color: ${getFromColors('barColor')};
  transition: width 0.3s;
`;

type ProgressBarProps = Omit<ComponentProps<typeof Track>, 'backgroundColor'> & {
  readonly percentage: number;
  readonly barColor?: ColorKey;
  readonly backgroundColor?: ColorKey;
};

export const ProgressBar = ({
  percentage,
  barColor = 'ink',
  backgroundColor = 'transparent',
  ...others
}: ProgressBarProps) => (
  <Track backgroundColor={backgroundColor} {...others}>
    <Bar barColor={barColor} style={{ width: `${percentage}%` }} />
  </Track>
);
