import { Flex } from '../atoms/Flex';
import { styled } from '../styled';

/**
 * Holds two of `LabelledText` beside one another: in halves, unless a number needs more, and below one another where it
 * would be broken all the same.
 */
export const FigurePair = styled(Flex).attrs({ direction: 'row', wrap: 'wrap' })`
  & > :first-child {
    min-width: calc(50% - 8px);
  }
  /* Beyond its half the first takes no more than it needs. */
  & > :last-child {
    flex-grow: 99;
    min-width: 0;
  }
  /* A label takes another line before a number does. */
  & > * > :first-child {
    width: min-content;
    min-width: 100%;
  }
`;
