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
  /** Without it the icon is amber, and the text dark: amber text cannot be read. */
  readonly color?: ColorKey;
  /** Where the text has another colour than the icon. */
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
  color,
  captionColor,
  iconSize = 'sizeIconSmall',
  iconMargins = 0,
  fontSize,
  ...others
}: IconCaptionProps) => (
  <Flex direction="row" alignItems="center" {...others}>
    <Icon icon={icon} color={color ?? 'warning600'} fontSize={iconSize} ma={iconMargins} />
    <Text color={captionColor ?? color ?? 'ink700'} fontSize={fontSize}>
      {children}
    </Text>
  </Flex>
);
