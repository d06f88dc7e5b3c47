/*
 * Draws one centred flex box over a gradient and turns two booleans into styles. `visible` chooses
 * between `flex` and `none`, so a hidden page takes no room; `fade` chooses opacity 0 or 1, and a
 * faded page keeps its place in the layout.
 */
import type { ComponentProps } from 'react';
import { Flex } from '../atoms/Flex';
import { withColumn } from '../column';
import {
  type ColorProps,
  clearOfSafeArea,
  colorsMixin,
  type FontProps,
  fontsMixin,
  ternary,
} from '../mixins';
import { styled } from '../styled';
import { colors } from '../theme/colors';

const PADDING = '16px';

type Look = ColorProps & FontProps & { readonly fade: boolean; readonly visible: boolean };

/**
 * `min-height` wins over `height`: in a window 400px high, content that needs 600px makes the box
 * 600px.
 */
const Page = styled(Flex)<Look>`
  ${colorsMixin}
  ${fontsMixin}
  display: ${ternary('visible', 'flex', 'none')};
  justify-content: center;
  align-items: center;
  width: 100%;
  height: 100vh;
  /* In a low window the colour reaches as far as the content. */
  min-height: min-content;
  ${withColumn()}
  padding-top: ${PADDING};
  ${clearOfSafeArea(PADDING)}
  background: linear-gradient(${colors.secondary900}, ${colors.secondary700});
  opacity: ${ternary('fade', 0, 1)};
  text-align: center;
`;

type FullTemplateProps = Omit<ComponentProps<typeof Page>, 'fade' | 'visible'> & {
  readonly fade?: boolean;
  readonly visible?: boolean;
};

/** A page that fills the screen, its content centred on the dark gradient. */
export const FullTemplate = ({ fade = false, visible = true, ...others }: FullTemplateProps) => (
  <Page fade={fade} visible={visible} {...others} />
);
