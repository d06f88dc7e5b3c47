/*
 * Lays out a page as a column: header, content section, then a footer only when `callToAction` is
 * given, and last whatever `modal` holds. The caller's properties are spread before the fixed
 * ones, so they cannot replace `alignItems` or `flex`, while `className` is added to the page's
 * own classes.
 */
import type { ComponentProps, ReactNode } from 'react';
import { Flex } from '../atoms/Flex';
import { pageInColumn } from '../column';
import { clearOfSafeArea } from '../mixins';
import { styled } from '../styled';
import { colors } from '../theme/colors';
import { PlainHeader } from './regions';

const Page = styled(Flex)`
  ${pageInColumn}
  position: relative;
  background-color: ${colors.white};
`;

/**
 * Hiding the sideways overflow makes the browser compute `overflow-y` as `auto`, so content taller
 * than this section scrolls inside it.
 */
const Content = styled.section`
  flex: 1 1 auto;
  position: relative;
  width: 100%;
  height: 100%;
  overflow-x: hidden;
`;

const Footer = styled.footer`
  width: 100%;
  padding: 0 16px;
  ${clearOfSafeArea('16px')}
`;

type ClassicPageTemplateProps = ComponentProps<typeof Page> & {
  readonly appBar: ReactNode;
  readonly callToAction?: ReactNode;
  /** A layer that belongs to the page. */
  readonly modal?: ReactNode;
};

/** The frame of the older pages. */
export const ClassicPageTemplate = ({
  appBar,
  children,
  callToAction,
  modal,
  className = '',
  ...others
}: ClassicPageTemplateProps) => (
  <Page {...others} className={`page page--material ${className}`} alignItems="center" flex="1 0 auto">
    <PlainHeader>{appBar}</PlainHeader>
    <Content className="page--material__content page__content">{children}</Content>
    {callToAction && <Footer>{callToAction}</Footer>}
    {modal}
  </Page>
);
