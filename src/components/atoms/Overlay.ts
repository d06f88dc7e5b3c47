import { withOpacity } from '~/lib/color';
import { ternary } from '../mixins';
import { styled } from '../styled';
import { colors } from '../theme/colors';
import { elevationOffset24 } from '../theme/elevationOffsets';
import { Flex } from './Flex';

type OverlayProps = { readonly show?: boolean /** Hides what lies beneath. */; readonly solid?: boolean };

/** Dims the whole screen. After it has closed, what it holds stays visible for half a second, to move out. */
export const Overlay = styled(Flex)<OverlayProps>`
  position: fixed;
  z-index: ${elevationOffset24};
  inset: 0;
  visibility: ${ternary('show', 'inherit', 'hidden')};
  background-color: ${({ show, solid }) =>
    show ? withOpacity(colors.secondary900, solid ? 1 : 0.5) : 'transparent'};
  transition: visibility 0.5s, opacity 0.5s, transform 0.1s;
`;
