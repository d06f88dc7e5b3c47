import type { ComponentProps } from 'react';
import { BUTTON_HEIGHT, Button } from '../atoms/Button';
import { Flex } from '../atoms/Flex';
import { Icon, type IconReference } from '../atoms/Icon/Icon';
import { nameOfIcon } from '../names';
import { styled } from '../styled';
import type { ColorKey } from '../theme/colors';
import type { FontKey } from '../theme/fonts';

const Drawing = styled(Icon)`
  position: relative;
  top: -1px;
`;

const Label = styled.span`
  margin: 8px;
`;

type IconButtonProps = ComponentProps<typeof Button> & {
  readonly icon: IconReference;
  readonly iconSize?: FontKey;
  /** White, or the colour of the label while the button is disabled. */
  readonly iconColor?: ColorKey;
  /** The icon stands after the label. */
  readonly right?: boolean;
};

export function IconButton({
  icon,
  iconSize = 'sizeIconBase',
  iconColor,
  right = false,
  children,
  ...others
}: IconButtonProps) {
  return (
    <Button aria-label={children ? undefined : nameOfIcon(icon)} {...others}>
      <Flex direction={right ? 'row-reverse' : 'row'} justifyContent="center" alignItems="center">
        <Drawing icon={icon} fontSize={iconSize} color={iconColor ?? (others.disabled ? null : 'white')} />
        {children && <Label className="text">{children}</Label>}
      </Flex>
    </Button>
  );
}

/** The icon alone, on whatever lies beneath it: for bars and corners. It takes a thumb, however small its icon is. */
export const BareIconButton = styled(IconButton).attrs(({ iconColor = 'white' }) => ({ iconColor }))`
  min-width: ${BUTTON_HEIGHT}px;
  border-radius: 1000px;
  &,
  &:hover,
  &:active {
    background-color: transparent;
  }
`;
