import type { ComponentProps } from 'react';
import { lookUp } from '~/lib/ownKey';
import { translateText } from '~/translations';
import { Button } from '../atoms/Button';
import { Flex } from '../atoms/Flex';
import { Icon, type IconReference } from '../atoms/Icon/Icon';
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

/** What assistive technology says of a button that shows nothing but its icon. */
const NAMES = {
  // The sign itself: it is read out in the listener's language.
  backspace: '⌫',
  check: 'shared.confirm',
  chevron_left: 'shared.go_back',
  close: 'shared.close',
  copy: 'shared.copy',
  info: 'shared.learn_more',
  qr_code: 'shared.receive',
  send: 'shared.send',
  share: 'shared.share',
  swap_vert: 'shared.swap',
} as const;

type IconButtonProps = ComponentProps<typeof Button> & {
  readonly icon: IconReference;
  readonly iconSize?: FontKey;
  readonly iconColor?: ColorKey;
  /** The icon stands after the label. */
  readonly right?: boolean;
};

export function IconButton({
  icon,
  iconSize = 'sizeIconBase',
  iconColor = 'white',
  right = false,
  children,
  ...others
}: IconButtonProps) {
  const name = children ? undefined : lookUp(NAMES, icon);
  return (
    <Button aria-label={name && translateText(name)} {...others}>
      <Flex direction={right ? 'row-reverse' : 'row'} justifyContent="center" alignItems="center">
        <Drawing icon={icon} fontSize={iconSize} color={iconColor} />
        {children && <Label className="text">{children}</Label>}
      </Flex>
    </Button>
  );
}

/** The icon alone, on whatever lies beneath it: for bars and corners. */
export const BareIconButton = styled(IconButton)`
  border-radius: 1000px;
  &,
  &:hover,
  &:active {
    background-color: transparent;
  }
`;
