import type { ComponentProps, ReactNode } from 'react';
import { styled } from '../styled';
import { colors } from '../theme/colors';
import { Flex } from './Flex';

const Holder = styled(Flex)`
  width: 100%;
  height: 100%;
  background-color: ${colors.white};
`;

const Content = styled(Flex)<{ readonly loaded: boolean }>`
  display: ${({ loaded }) => (loaded ? 'block' : 'none')};
`;

type WithSkeletonProps = ComponentProps<typeof Holder> & {
  readonly fallback: ReactNode;
  readonly loaded?: boolean;
};

/** Shows a placeholder while its children load. They are mounted from the start, or they would never load. */
export const WithSkeleton = ({ children, fallback, loaded = false, ...others }: WithSkeletonProps) => (
  <Holder flex="1 1 auto" {...others}>
    <Flex justifyContent="center" alignItems="flex-start">
      {!loaded && fallback}
    </Flex>
    <Content loaded={loaded}>{children}</Content>
  </Holder>
);
