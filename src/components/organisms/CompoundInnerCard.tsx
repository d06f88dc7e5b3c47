/*
 * Draws a lending position as a mark on the left and up to three lines of label, dashed leader and
 * figure on the right. The loan decides which mark is drawn and which lines remain, while
 * `variant` picks the colours and sizes from one table. The remaining props go to the outer row,
 * after `direction`, so a caller may override that too.
 */
import type { ComponentProps } from 'react';
import type { Loan } from '~/store/assets/actions';
import { translate } from '~/translations';
import { Caption } from '../atoms/Caption';
import { Flex } from '../atoms/Flex';
import { Icon } from '../atoms/Icon/Icon';
import { styled } from '../styled';
import { colors } from '../theme/colors';
import type { FontKey } from '../theme/fonts';

/** On light cards, and on the dark head of a page. The marks have no colour that shows on both. */
const variants = {
  primary: {
    markColor: 'primary',
    chaiColor: 'ink',
    labelColor: 'ink400',
    valueColor: 'ink800',
    leaderColor: colors.ink200,
    leaderHeight: 12,
    markBackground: 'rgba(0, 211, 149, 0.1)',
    markSize: 32,
  },
  secondary: {
    markColor: 'white',
    chaiColor: 'white',
    labelColor: 'white',
    valueColor: 'white',
    leaderColor: 'rgba(255, 255, 255, 0.2)',
    leaderHeight: 14,
    markBackground: colors.secondary,
    markSize: 40,
  },
} as const;

const Marks = styled(Flex)`
  width: 48px;
`;

const Box = styled(Flex)`
  border-radius: 10px;
`;

/**
 * Lets the column shrink below the width of its content; a flex item otherwise refuses to, and a
 * long figure would push it out of the card.
 */
const Figures = styled(Flex)`
  min-width: 0;
`;

/**
 * Fills what label and value leave free. Its inline height, counted from the top of the line, sets
 * how low the dashes lie, so it has to suit the text size.
 */
const Leader = styled.span`
  flex: 1 1 8px;
  align-self: flex-start;
  margin: 0 4px;
  border-bottom: 1px dashed;
`;

/**
 * Does not shrink for the label's sake, but a figure wider than 60% of the line breaks, even
 * within a number.
 */
const Value = styled(Caption)`
  flex: none;
  max-width: 60%;
  text-align: right;
  overflow-wrap: anywhere;
`;

type CompoundInnerCardProps = Omit<ComponentProps<typeof Flex>, 'children'> & {
  readonly loan?: Loan;
  readonly variant?: keyof typeof variants;
  /** Of the Compound mark. */
  readonly iconSize?: FontKey;
};

/** What the user has lent to an outside service, in the service's own figures. Without a position there is nothing. */
export function CompoundInnerCard({
  loan,
  variant = 'primary',
  iconSize = 'sizeIconSmall',
  ...others
}: CompoundInnerCardProps) {
  if (!loan) return null;
  const look = variants[variant];
  const { supplyBalance, interestEarned, supplyRate, underlyingAssetTicker, isFulcrum, isChai } = loan;
  const unit = ` ${underlyingAssetTicker ?? ''}`;
  // A figure that is undefined takes its whole line away, while a zero stays and is shown. A Chai
  // loan therefore has two lines at most: balance and rate. The mark below asks for `isFulcrum`
  // first, so a loan with both flags gets the Fulcrum mark and still no interest line.
  const lines = [
    { label: translate('compound_card.supply_balance'), figure: supplyBalance, unit },
    { label: translate('compound_card.interest_earned'), figure: isChai ? undefined : interestEarned, unit },
    { label: translate('compound_card.supply_rate'), figure: supplyRate, unit: '%' },
  ].filter(({ figure }) => figure !== undefined);

  return (
    <Flex direction="row" {...others}>
      <Marks flex="none" justifyContent="center">
        {isFulcrum ? (
          <Icon icon="fulcrum" color={look.markColor} ml={4} mr={-4} />
        ) : isChai ? (
          <Icon icon="dapphub" color={look.chaiColor} ml={4} mr={-4} />
        ) : (
          <Box
            justifyContent="center"
            alignItems="center"
            style={{ width: look.markSize, height: look.markSize, backgroundColor: look.markBackground }}
          >
            <Icon icon="compound_mark" color={look.markColor} fontSize={iconSize} />
          </Box>
        )}
      </Marks>
      <Figures flex="1 1 auto">
        {lines.map(({ label, figure, unit }) => (
          <Flex key={label} direction="row">
            <Caption color={look.labelColor}>{label}</Caption>
            <Leader style={{ height: look.leaderHeight, borderColor: look.leaderColor }} />
            <Value color={look.valueColor} fontWeight="weightBold">
              {figure}
              {unit}
            </Value>
          </Flex>
        ))}
      </Figures>
    </Flex>
  );
}
