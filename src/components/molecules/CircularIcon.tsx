/*
 * Wraps an icon in a padded, bordered disc; props that are not named here go to the disc, not to
 * the icon.
 */
import type { ComponentProps } from 'react';
import { Icon } from '../atoms/Icon/Icon';
import { getFromColors } from '../mixins';
import { styled } from '../styled';
import type { ColorKey } from '../theme/colors';

type DiscProps = {
  readonly strokeColor: ColorKey;
  readonly fillColor: ColorKey;
  readonly padding: number;
};

/**
 * It takes its size from the icon: the default padding of 8 adds 2 × 8 + 2 × 1 = 18px each way, so
 * only a square icon gives a true circle.
 */
const Disc = styled.span<DiscProps>`
  display: inline-flex;
  justify-content: center;
  align-items: center;
  padding: ${({ padding }) => padding}px;
  border: 1px solid ${getFromColors('strokeColor')};
  border-radius: 1000px;
  background-color: ${getFromColors('fillColor')};
`;

type CircularIconProps = Omit<ComponentProps<typeof Disc>, 'color' | 'children' | keyof DiscProps> &
  Partial<DiscProps> &
  Pick<ComponentProps<typeof Icon>, 'icon' | 'color' | 'rotating' | 'isGreyScale'> & {
    /**
     * Named apart from the icon's `fontSize`, to which it is handed on.
     */
    readonly size?: ComponentProps<typeof Icon>['fontSize'];
  };

/** An icon on a disc. */
export const CircularIcon = ({
  icon,
  strokeColor = 'ink200',
  fillColor = 'transparent',
  color = 'white',
  size = 'sizeIconBase',
  padding = 8,
  rotating = false,
  isGreyScale = false,
  ...others
}: CircularIconProps) => (
  <Disc strokeColor={strokeColor} fillColor={fillColor} padding={padding} {...others}>
    <Icon icon={icon} rotating={rotating} isGreyScale={isGreyScale} fontSize={size} color={color} />
  </Disc>
);
