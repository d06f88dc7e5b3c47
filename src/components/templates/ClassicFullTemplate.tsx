import type { ComponentProps, ReactNode } from 'react';
import { Flex } from '../atoms/Flex';
import { useLayer } from '../hooks/useLayer';
import { type ColorProps, colorsMixin, type FontProps, fontsMixin, getFromTheme, ternary } from '../mixins';
import { styled } from '../styled';

type Look = ColorProps & FontProps & { readonly fade: boolean; readonly visible: boolean };

// It lies above everything that the theme layers, and stays visible where a dialog hides the other pages.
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
  visibility: visible;
  background-color: ${getFromTheme('colors.secondary')};
  opacity: ${ternary('fade', 0, 1)};
  text-align: center;
  transition: opacity 1s;
`;

type ClassicFullTemplateProps = Omit<ComponentProps<typeof Page>, 'fade' | 'visible'> & {
  readonly fade?: boolean;
  readonly visible?: boolean;
  /** Buttons that stay in view at the bottom of the screen. */
  readonly callToAction?: ReactNode;
};

/** The full-screen frame of the older pages. */
export function ClassicFullTemplate({
  children,
  callToAction,
  className = '',
  fade = false,
  visible = true,
  ...others
}: ClassicFullTemplateProps) {
  const page = useLayer('fullPage', visible);
  return (
    <Page ref={page} {...others} fade={fade} visible={visible} className={`page page--material ${className}`}>
      <section className="page--material__content page__content">
        {children}
        {callToAction && (
          <Flex className="button-container-page-bottom button-container-page-bottom--flat button-container-page-bottom--adapted">
            {callToAction}
          </Flex>
        )}
      </section>
    </Page>
  );
}
