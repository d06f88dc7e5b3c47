import { css } from 'styled-components';
import { withOpacity } from '~/lib/color';
import { safeAreaInsetBottom, safeAreaInsetsVariables } from '../mixins';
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

/** Keeps clear of the device's own controls at the bottom, by so much more. */
export const clearOfSafeArea = (more = '0px') => css`
  ${safeAreaInsetsVariables}
  padding-bottom: calc(${more} + ${safeAreaInsetBottom});
`;
