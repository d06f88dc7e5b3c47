import { getBoxShadow } from '~/components/atoms/Elevation';
import { Flex } from '~/components/atoms/Flex';
import { clearOfSafeArea } from '~/components/mixins';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { elevationOffset24 } from '~/components/theme/elevationOffsets';

/** In pixels: what it covers of the lists that scroll beneath it. */
export const FOOTER_HEIGHT = 56;

/** Holds the two buttons that lead to an order. It slides out of the way. */
export const PairFooter = styled(Flex)<{ readonly isHidden: boolean }>`
  position: absolute;
  z-index: ${elevationOffset24};
  right: 0;
  bottom: 0;
  left: 0;
  gap: 8px;
  padding: 8px;
  ${clearOfSafeArea('8px')}
  ${getBoxShadow(8)}
  background-color: ${colors.white};
  transform: translateY(${({ isHidden }) => (isHidden ? '110%' : 0)});
  transition: transform 0.2s;
`;
