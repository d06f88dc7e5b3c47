import { type ComponentProps, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { isOldAndroid } from '~/native/device';
import { Flex } from '../atoms/Flex';
import { besideColumn, pageInColumn } from '../column';
import { useScrollAnimation } from '../hooks/useScrollAnimation';
import { clearOfSafeArea, safeAreaInsetBottom, safeAreaInsetsVariables } from '../mixins';
import { NAVBAR_HEIGHT } from '../organisms/BottomNavigationWithButton/BottomNavigation';
import { BottomNavigationWithButton } from '../organisms/BottomNavigationWithButton/BottomNavigationWithButton';
import { styled } from '../styled';
import { colors } from '../theme/colors';
import { elevationOffset8 } from '../theme/elevationOffsets';
import { ShadowedHeader } from './regions';

type WithNavBar = { readonly hasNavBar: boolean };

const Page = styled(Flex)<WithNavBar>`
  ${pageInColumn}
  overflow: hidden;
  ${({ hasNavBar }) => !hasNavBar && clearOfSafeArea()}
`;

const ScrollContainer = styled(Flex)<{ readonly isScrollSet: boolean }>`
  height: 100%;
  overflow: hidden auto;
  scroll-behavior: ${({ isScrollSet }) => (isScrollSet ? 'smooth' : 'auto')};
  /* What the Tab key reaches comes clear of the bar, and of the button that rises above it. */
  ${safeAreaInsetsVariables}
  scroll-padding-bottom: calc(${NAVBAR_HEIGHT} + 16px + ${safeAreaInsetBottom});
`;

const Children = styled(Flex)<WithNavBar>`
  ${({ hasNavBar }) => hasNavBar && clearOfNavBar()}
`;

const clearOfNavBar = () =>
  isOldAndroid() ? `padding-bottom: ${NAVBAR_HEIGHT};` : clearOfSafeArea(NAVBAR_HEIGHT);

const BarFooter = styled.footer`
  position: fixed;
  z-index: ${elevationOffset8};
  right: ${besideColumn};
  bottom: 0;
  left: ${besideColumn};
  background-color: ${colors.white};
  ${clearOfSafeArea()}
`;

type MainPageTemplateProps = Omit<ComponentProps<typeof Page>, 'hasNavBar'> & {
  readonly appBar?: ReactNode;
  /** The application's own bar when left out, none when `null`. */
  readonly navBar?: ReactNode;
  /** Where the page opens, in pixels. */
  readonly initialScrollTop?: number;
  /** Tells apart what the page shows in turn: each opens there anew. */
  readonly contentKey?: number;
  /** Where it scrolls to whenever this changes. */
  readonly scrollTop?: number;
};

/** The frame of the main pages: the content scrolls between a header and the bottom bar. */
export function MainPageTemplate({
  appBar,
  children,
  navBar = <BottomNavigationWithButton />,
  initialScrollTop = 0,
  contentKey,
  scrollTop = 0,
  onScroll,
  ...others
}: MainPageTemplateProps) {
  const container = useRef<HTMLDivElement>(null);
  const [isScrollSet, setIsScrollSet] = useState(false);

  useLayoutEffect(() => {
    container.current!.scrollTop = scrollTop;
  }, [scrollTop]);
  // After the first position, and before scrolling becomes smooth: a page that comes back stands where it was left.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it counts once, when the content is first shown.
  useLayoutEffect(() => {
    container.current!.scrollTo({ top: initialScrollTop, behavior: 'instant' });
    setIsScrollSet(true);
  }, [contentKey]);
  useScrollAnimation(container);

  const hasNavBar = Boolean(navBar);
  return (
    <Page className="template-wrapper" flex="1 1 0" hasNavBar={hasNavBar} {...others}>
      {appBar && <ShadowedHeader>{appBar}</ShadowedHeader>}
      <ScrollContainer ref={container} flex="1 1 auto" isScrollSet={isScrollSet} onScroll={onScroll}>
        <Children flex="1 0 auto" hasNavBar={hasNavBar}>
          {children}
        </Children>
        {hasNavBar && <BarFooter>{navBar}</BarFooter>}
      </ScrollContainer>
    </Page>
  );
}
