/*
 * Shows a percentage with its sign, in one colour for a rise or no change and another for a fall,
 * followed by the interval in a paler one.
 */
import type { ComponentProps } from 'react';
import { Body } from '~/components/atoms/Body';
import { colors } from '~/components/theme/colors';

type ExchangePriceChangeProps = Omit<ComponentProps<typeof Body>, 'children'> & {
  /** In percent. */
  readonly priceChange?: number | string;
  readonly priceChangeInterval?: string;
};

/** By how much a price has changed, and since when. */
export const ExchangePriceChange = ({
  priceChange = 0,
  priceChangeInterval = '(24h)',
  ...others
}: ExchangePriceChangeProps) => {
  // Text is made a number first: '2.50' shows as +2.5%, '-1.5' as -1.5%, and 0 as +0%.
  const change = Number(priceChange);
  return (
    <Body level={2} mt="0" mb="0" color={change >= 0 ? 'success800' : 'danger800'} {...others}>
      {`${change >= 0 ? '+' : ''}${change}%`}
      {priceChangeInterval && <span style={{ color: colors.ink300 }}>{` ${priceChangeInterval}`}</span>}
    </Body>
  );
};
