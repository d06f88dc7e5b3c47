import { type ComponentProps, useState } from 'react';
import { css } from 'styled-components';
import { withOpacity } from '~/lib/color';
import { isOldAndroid } from '~/native/device';
import { Elevation } from '../atoms/Elevation';
import { WithRipple } from '../atoms/WithRipple';
import { styled } from '../styled';
import { colors } from '../theme/colors';
import { corners } from '../theme/corners';

const Surface = styled(Elevation)`
  border-radius: ${corners.card};
`;

/** For all that a press would count for. */
export const shadeUnderMouse = css`
  @media (hover: hover) {
    &:hover {
      background-color: ${withOpacity(colors.ink, 0.03)};
    }
  }
`;

const PressableArea = styled(WithRipple)`
  width: 100%;
  border-radius: inherit;
  &[role='button'] {
    ${shadeUnderMouse}
  }
`;

type CardProps = ComponentProps<typeof Elevation> & {
  /** Only draws it flat: a click still counts. */
  readonly disabled?: boolean;
  /** Lets the card follow its `depth`; without it, the card keeps its first one. */
  readonly noHover?: boolean;
  readonly noRipple?: boolean;
};

/** A raised surface to press. */
export function Card({
  depth = 1,
  disabled = false,
  noHover = false,
  noRipple = false,
  onClick,
  children,
  ...others
}: CardProps) {
  const [cardDepth] = useState(depth);
  return (
    <Surface className="elevation" depth={disabled ? 0 : noHover ? depth : cardDepth} {...others}>
      <PressableArea noRipple={noRipple} onClick={onClick} {...(isOldAndroid() && { flex: '1 0 auto' })}>
        {children}
      </PressableArea>
    </Surface>
  );
}
