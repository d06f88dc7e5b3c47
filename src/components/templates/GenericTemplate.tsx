import type { ComponentProps } from 'react';
import { pageInColumn } from '../column';
import { styled } from '../styled';

const Page = styled.div`
  ${pageInColumn}
  display: flex;
  flex-direction: column;
  min-height: 100vh;
`;

const Section = styled.section`
  width: 100%;
`;

/** A bare column, at least as high as the screen. */
export const GenericTemplate = ({ children, ...others }: ComponentProps<typeof Page>) => (
  <Page {...others}>
    <Section>{children}</Section>
  </Page>
);
