import type { ComponentProps } from 'react';
import { strikeThrough } from '../animations';
import { Flex } from '../atoms/Flex';
import { Heading } from '../atoms/Heading';
import { Superscript } from '../atoms/Superscript';
import { getFromColors } from '../mixins';
import { styled } from '../styled';
import type { ColorKey } from '../theme/colors';

const Sum = styled(Heading)<{ readonly runAnimation: boolean; readonly strikeThroughColor: ColorKey }>`
  ${strikeThrough}
  line-height: 1;
  text-align: center;
  overflow-wrap: anywhere;
`;

const Sign = styled.span<{ readonly color?: ColorKey }>`
  color: ${getFromColors('color')};
`;

const Currency = styled(Superscript)`
  max-width: 100%;
  padding-left: 4px;
  overflow-wrap: anywhere;
`;

type AmountProps = Omit<ComponentProps<typeof Flex>, 'children'> & {
  /** Shown as it is. */
  readonly amount?: string;
  readonly currency?: string;
  /** As that of a heading. */
  readonly level?: ComponentProps<typeof Heading>['level'];
  readonly headingColor?: ColorKey;
  readonly symbolColor?: ColorKey;
  readonly sign?: string;
  readonly signColor?: ColorKey;
  readonly strikeThrough?: boolean;
};

/** In characters: from there on an amount at full size could break on the smallest phones. */
const LONG = 15;

/** An amount as a headline. In a line of text stands the one of `atoms`. */
export const Amount = ({
  amount = '0',
  currency = 'QIR',
  level = 4,
  headingColor = 'white',
  symbolColor = 'ink300',
  sign,
  signColor,
  strikeThrough: runAnimation = false,
  ...others
}: AmountProps) => (
  <Flex
    direction="row"
    wrap="wrap"
    justifyContent="center"
    alignItems="center"
    alignContent="space-around"
    {...others}
  >
    <Sum
      level={amount.length < LONG || level > 5 ? level : 5}
      color={headingColor}
      runAnimation={runAnimation}
      strikeThroughColor={headingColor}
    >
      {sign && <Sign color={signColor}>{sign}</Sign>}
      {amount}
    </Sum>
    {currency && <Currency color={symbolColor}>{currency}</Currency>}
  </Flex>
);
