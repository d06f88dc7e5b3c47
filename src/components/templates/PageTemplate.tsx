import type { ComponentProps, ReactNode } from 'react';
import { Flex } from '../atoms/Flex';
import { pageInColumn } from '../column';
import { styled } from '../styled';
import { elevationOffset12 } from '../theme/elevationOffsets';
import { PlainHeader } from './regions';

// It fills the page box and no more, so that the content has an end at which to clip.
const Page = styled.div`
  flex: 1 1 auto;
  min-height: 0;
  display: flex;
  flex-flow: column nowrap;
  justify-content: flex-start;
  align-items: center;
  position: relative;
  ${pageInColumn}
`;

const Header = styled(PlainHeader)`
  z-index: ${elevationOffset12};
`;

const Section = styled.section`
  flex: 1 1 auto;
  position: relative;
  width: 100%;
  overflow: hidden;
`;

const Column = styled(Flex)`
  width: 100%;
  overflow: hidden;
`;

type PageTemplateProps = ComponentProps<typeof Page> & {
  readonly appBar: ReactNode;
  readonly callToAction?: ReactNode;
  /** The content is a column instead of a plain section. */
  readonly withFlex?: boolean;
};

/** A frame whose content clips instead of scrolling: the page's own lists scroll. */
export const PageTemplate = ({
  appBar,
  children,
  callToAction,
  withFlex = false,
  ...others
}: PageTemplateProps) => (
  <Page {...others}>
    <Header>{appBar}</Header>
    {withFlex ? <Column flex="1 1 auto">{children}</Column> : <Section>{children}</Section>}
    {callToAction && <footer>{callToAction}</footer>}
  </Page>
);
