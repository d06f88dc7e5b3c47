/*
 * Turns layout props into the flexbox declarations of a div. The prop types are drawn from the
 * lists of values, so a value added to a list is at once legal for its prop. Each layout
 * declaration is written even when its prop is missing, so a component styled from this one
 * changes a default by declaring the property again, which then beats the prop as well.
 */
import { innerFocusRing } from '../focus';
import { type MarginProps, marginsMixin } from '../mixins';
import { styled } from '../styled';

export const directionValues = ['row', 'row-reverse', 'column', 'column-reverse'] as const;
export const wrapValues = ['nowrap', 'wrap', 'wrap-reverse'] as const;
export const justifyContentValues = [
  'flex-start',
  'flex-end',
  'center',
  'space-between',
  'space-around',
  'space-evenly',
] as const;
export const alignItemsValues = ['flex-start', 'flex-end', 'center', 'baseline', 'stretch'] as const;
/**
 * Matters only when wrap lets the items form several lines; with the default nowrap, the browser
 * ignores align-content.
 */
export const alignContentValues = [
  'flex-start',
  'flex-end',
  'center',
  'space-between',
  'space-around',
  'stretch',
] as const;
export const alignSelfValues = ['auto', 'stretch', 'center', 'flex-start', 'flex-end', 'baseline'] as const;

/**
 * With none of these set, the box is a column whose children stretch across it, and as an item it
 * may shrink but does not grow.
 */
export type FlexProps = MarginProps & {
  readonly direction?: (typeof directionValues)[number];
  readonly wrap?: (typeof wrapValues)[number];
  readonly justifyContent?: (typeof justifyContentValues)[number];
  readonly alignItems?: (typeof alignItemsValues)[number];
  readonly alignContent?: (typeof alignContentValues)[number];
  readonly alignSelf?: (typeof alignSelfValues)[number];
  /** Grow, shrink and basis, such as "1 0 auto". */
  readonly flex?: string;
};

/** The box that nearly every other component is or lies in: a column, unless told otherwise. */
export const Flex = styled.div<FlexProps>`
  ${marginsMixin}
  display: flex;
  white-space: normal;
  outline: none;
  /* Browsers give the focus to whatever scrolls. A component's own ring takes the place of this one. */
  &:where(:focus-visible) {
    ${innerFocusRing}
  }
  ${({
    direction = 'column',
    wrap = 'nowrap',
    justifyContent = 'flex-start',
    alignItems = 'stretch',
    alignContent = 'stretch',
    alignSelf = 'auto',
    flex = '0 1 auto',
  }) => `
    flex-direction: ${direction};
    flex-wrap: ${wrap};
    justify-content: ${justifyContent};
    align-items: ${alignItems};
    align-content: ${alignContent};
    align-self: ${alignSelf};
    flex: ${flex};
  `}
`;
