import { css } from 'styled-components';
import { withOpacity } from '~/lib/color';
import { colors } from './theme/colors';

// In a wide window everything keeps to one column in its middle. A phone is narrower: there the column is the screen.

/** In pixels. Longer lines are hard to read, and longer buttons hard to find the middle of. */
export const COLUMN_WIDTH = 600;

/**
 * What the column leaves free on either side of the window. Whoever fixes something to the screen leaves it free too.
 *
 * @example
 * position: fixed;
 * right: ${besideColumn};
 * left: ${besideColumn};
 */
export const besideColumn = `max(0px, 50% - ${COLUMN_WIDTH / 2}px)`;

/** For what fills the whole window with its colour: the content keeps to the column. */
export const withColumn = (padding = '0px') => css`
  padding-right: calc(${padding} + ${besideColumn});
  padding-left: calc(${padding} + ${besideColumn});
`;

/** For what is as wide as a page and stands in the middle. */
export const inColumn = css`
  width: 100%;
  max-width: ${COLUMN_WIDTH}px;
  margin: 0 auto;
`;

/** For a page: a soft shadow shows where it ends, for its colour may be that of what lies beside it. */
export const pageInColumn = css`
  ${inColumn}
  box-shadow: 0 0 24px ${withOpacity(colors.ink, 0.12)};
`;
