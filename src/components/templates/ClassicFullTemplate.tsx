import type { ComponentProps } from 'react';
import { type ColorProps, colorsMixin, type FontProps, fontsMixin, getFromTheme, ternary } from '../mixins';
import { styled } from '../styled';

type Look = ColorProps & FontProps & { readonly fade: boolean; readonly visible: boolean };

// It lies above everything that the theme layers, dialogs too.
const Page = styled.div<Look>`
  ${colorsMixin}
  ${fontsMixin}
  display: ${ternary('visible', 'flex', 'none')};
  flex-flow: column nowrap;
  justify-content: flex-start;
  align-items: center;
  position: absolute;
  z-index: 1000;
  width: 100%;
  height: 100vh;
  background-color: ${getFromTheme('colors.secondary')};
  opacity: ${ternary('fade', 0, 1)};
  text-align: center;
  transition: opacity 1s;
`;

type ClassicFullTemplateProps = Omit<ComponentProps<typeof Page>, 'fade' | 'visible'> & {
  readonly fade?: boolean;
  readonly visible?: boolean;
};

/** The full-screen frame of the older pages. */
export const ClassicFullTemplate = ({
  children,
  className = '',
  fade = false,
  visible = true,
  ...others
}: ClassicFullTemplateProps) => (
  <Page {...others} fade={fade} visible={visible} className={`page page--material ${className}`}>
    <section className="page--material__content page__content">{children}</section>
  </Page>
);
