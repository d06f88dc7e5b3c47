import type { ComponentProps } from 'react';
import { Caption } from '../atoms/Caption';
import { Flex } from '../atoms/Flex';
import { Icon, type IconName } from '../atoms/Icon/Icon';
import { styled } from '../styled';
import type { ColorKey } from '../theme/colors';
import type { FontKey } from '../theme/fonts';

const Text = styled(Caption)`
  min-width: 0;
  margin-left: 4px;
  line-height: 16px;
  user-select: none;
`;

type IconCaptionProps = Omit<ComponentProps<typeof Flex>, 'color'> & {
  readonly icon?: IconName;
  readonly color?: ColorKey;
  /** That of the icon, unless it is given. */
  readonly captionColor?: ColorKey | null;
  readonly iconSize?: FontKey;
  /** On every side, in pixels. */
  readonly iconMargins?: number;
  readonly fontSize?: FontKey;
};

/** A remark, behind an icon that tells of what kind it is. */
export const IconCaption = ({
  children,
  icon = 'info',
  color = 'warning600',
  captionColor,
  iconSize = 'sizeIconSmall',
  iconMargins = 0,
  fontSize,
  ...others
}: IconCaptionProps) => (
  <Flex direction="row" alignItems="center" {...others}>
    <Icon icon={icon} color={color} fontSize={iconSize} ma={iconMargins} />
    <Text color={captionColor ?? color} fontSize={fontSize}>
      {children}
    </Text>
  </Flex>
);
