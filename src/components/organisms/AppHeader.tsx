/*
 * Puts an amount at the top of a block with a dark background and the caller's children after it,
 * in a layout that wraps.
 */
import type { ComponentProps } from 'react';
import { Flex } from '../atoms/Flex';
import { Amount } from '../molecules/Amount';
import { styled } from '../styled';
import { colors } from '../theme/colors';

const Block = styled(Flex)`
  padding-bottom: 24px;
  background-color: ${colors.secondary};
`;

/**
 * The three properties picked from `Amount` go to it alone. What is left goes to the block, after
 * its layout values, so a caller can change those.
 */
type AppHeaderProps = ComponentProps<typeof Block> &
  Pick<ComponentProps<typeof Amount>, 'headingColor' | 'symbolColor' | 'strikeThrough'> & {
    readonly totalSum: string;
    readonly currency: string;
  };

/** The dark head of a page: a large amount, and below it what belongs to the amount. */
export const AppHeader = ({
  totalSum,
  currency,
  headingColor,
  symbolColor,
  strikeThrough,
  children,
  ...others
}: AppHeaderProps) => (
  <Block wrap="wrap" justifyContent="space-between" alignContent="space-around" {...others}>
    <Amount
      amount={totalSum}
      currency={currency}
      headingColor={headingColor}
      symbolColor={symbolColor}
      strikeThrough={strikeThrough}
    />
    {children}
  </Block>
);
