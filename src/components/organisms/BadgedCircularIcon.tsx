/*
 * Lays a small icon over the upper right corner of a disc; without `badgeIcon` the disc stands
 * alone.
 */
import type { ComponentProps } from 'react';
import { Icon, type IconReference } from '../atoms/Icon/Icon';
import { CircularIcon } from '../molecules/CircularIcon';
import { styled } from '../styled';
import type { ColorKey } from '../theme/colors';

/**
 * The badge is placed against this frame, which is only as large as the disc since the badge takes
 * no room.
 */
const Frame = styled.span`
  display: inline-flex;
  position: relative;
`;

const Badge = styled(Icon)`
  position: absolute;
  top: -8px;
  right: 0;
`;

/**
 * Everything but the two badge properties goes to the disc, not to the frame.
 */
type BadgedCircularIconProps = ComponentProps<typeof CircularIcon> & {
  readonly badgeIcon?: IconReference;
  readonly badgeColor?: ColorKey;
};

/** An icon on a disc, with a small one that tells its state. */
export const BadgedCircularIcon = ({
  badgeIcon,
  badgeColor = 'danger',
  ...others
}: BadgedCircularIconProps) => (
  <Frame>
    <CircularIcon {...others} />
    {badgeIcon && <Badge icon={badgeIcon} color={badgeColor} fontSize="sizeIconSmall" />}
  </Frame>
);
