import type { ComponentProps, ReactNode } from 'react';
import { Flex } from '../atoms/Flex';
import { pageInColumn } from '../column';
import { clearOfSafeArea, ternary } from '../mixins';
import { styled } from '../styled';
import { colors } from '../theme/colors';
import { elevationOffset2 } from '../theme/elevationOffsets';
import { ShadowedHeader } from './regions';

const PADDING = '16px';

const Page = styled(Flex)`
  ${pageInColumn}
  height: 100%;
  overflow: hidden;
  background-color: ${colors.white};
  ${clearOfSafeArea()}
`;

const Content = styled(Flex)<{ readonly hasSheetOpen: boolean }>`
  overflow-y: ${ternary('hasSheetOpen', 'visible', 'auto')};
`;

const Footer = styled(Flex)`
  z-index: ${elevationOffset2};
  padding: 0 ${PADDING} ${PADDING};
`;

type FlexTemplateProps = ComponentProps<typeof Page> & {
  readonly appBar?: ReactNode;
  readonly callToAction?: ReactNode;
  /** Lets a sheet that opens from the content extend over the other regions. */
  readonly hasSheetOpen?: boolean;
};

/** The frame of most pages: the content scrolls between a header and a footer that stay in view. */
export const FlexTemplate = ({
  appBar,
  children,
  callToAction,
  hasSheetOpen = false,
  onScroll,
  ...others
}: FlexTemplateProps) => (
  <Page className="template-wrapper" {...others}>
    {appBar && <ShadowedHeader>{appBar}</ShadowedHeader>}
    <Content flex="1 1 0" hasSheetOpen={hasSheetOpen} onScroll={onScroll}>
      {children}
    </Content>
    {callToAction && <Footer flex="none">{callToAction}</Footer>}
  </Page>
);
