import { withOpacity } from '~/lib/color';
import { styled } from '../styled';
import { colors } from '../theme/colors';
import { elevationOffset24 } from '../theme/elevationOffsets';

/** As high as what it holds, with a shadow that falls over the content below. */
export const ShadowedHeader = styled.header`
  display: flex;
  flex-direction: column;
  flex: none;
  position: relative;
  z-index: ${elevationOffset24};
  box-shadow: 0 1px 4px ${withOpacity(colors.secondary, 0.35)};
`;

export const PlainHeader = styled.header`
  flex: 0 1 auto;
  width: 100%;
`;
