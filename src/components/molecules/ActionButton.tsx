import type { ComponentProps } from 'react';
import { css, type Keyframes } from 'styled-components';
import { Icon, type IconReference } from '../atoms/Icon/Icon';
import { WithRipple } from '../atoms/WithRipple';
import { type ColorProps, colorsMixin, type FontProps, fontsMixin } from '../mixins';
import { styled } from '../styled';
import type { ColorKey } from '../theme/colors';
import type { FontKey } from '../theme/fonts';

type Variant = {
  readonly textColor: ColorKey;
  readonly iconColor: ColorKey;
  readonly backgroundTextColor: ColorKey;
  readonly disabledTextOpacity?: number;
};

const DISABLED_OPACITY = 0.3;

const variants = {
  default: { textColor: 'secondary700', iconColor: 'secondary700', backgroundTextColor: 'transparent' },
  lighter: { textColor: 'secondary600', iconColor: 'secondary600', backgroundTextColor: 'transparent' },
  primary: { textColor: 'primary', iconColor: 'primary', backgroundTextColor: 'transparent' },
  text_highlighted: {
    textColor: 'primary500',
    iconColor: 'secondary700',
    backgroundTextColor: 'primary200',
    disabledTextOpacity: 1,
  },
} satisfies Record<string, Variant>;

type IconAnimation = {
  readonly name: Keyframes;
  /** Such as "1.3s". */
  readonly duration: string;
  /** A number, or "infinite". */
  readonly iterationCount: string;
  readonly easing: string;
};

const Surface = styled(WithRipple)`
  height: auto;
  user-select: none;
  cursor: ${({ onClick }) => (onClick ? 'pointer' : 'default')};
`;

const AnimatedIcon = styled(Icon)<{ readonly animation?: IconAnimation }>`
  ${({ animation }) =>
    animation &&
    css`
      animation: ${animation.name} ${animation.duration} ${animation.easing} ${animation.iterationCount};
    `}
`;

const Label = styled.span<ColorProps & FontProps>`
  ${fontsMixin}
  ${colorsMixin}
  padding: 0 4px;
  border-radius: 8px;
  line-height: 1.5;
  text-align: center;
`;

export type ActionButtonProps = Omit<ComponentProps<typeof Surface>, 'children'> & {
  readonly icon: IconReference;
  readonly children: string;
  /** Only looks so: a click still counts, and tells why the action is not to be had. */
  readonly disabled?: boolean;
  readonly variant?: keyof typeof variants;
  readonly iconSize?: FontKey;
  readonly iconAnimation?: IconAnimation;
  readonly isCompact?: boolean;
};

export function ActionButton({
  icon,
  children,
  disabled = false,
  variant = 'default',
  iconSize = 'sizeIconBase',
  iconAnimation,
  isCompact = false,
  ...others
}: ActionButtonProps) {
  const look: Variant = variants[variant];
  const { disabledTextOpacity = DISABLED_OPACITY } = look;
  return (
    <Surface alignSelf="flex-end" centeredContents noRipple={disabled} {...others}>
      <AnimatedIcon
        icon={icon}
        color={look.iconColor}
        fontSize={iconSize}
        animation={iconAnimation}
        mb={!isCompact && 8}
        style={{ opacity: disabled ? DISABLED_OPACITY : 1 }}
      />
      <Label
        color={look.textColor}
        backgroundColor={look.backgroundTextColor}
        fontSize="sizeSmall"
        style={{ opacity: disabled ? disabledTextOpacity : 1 }}
      >
        {children}
      </Label>
    </Surface>
  );
}
