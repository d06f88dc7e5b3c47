/*
 * Shows one amount as a heading and the other as a button beneath it, both put into text by
 * `write`. No state is kept here: a press calls `onToggleClick`, and the two change places only
 * when the caller swaps `active` and `resting`.
 */
import type { ReactNode } from 'react';
import { getFiatSign } from '~/lib/fiatSymbols';
import { Button } from '../atoms/Button';
import { Flex } from '../atoms/Flex';
import { Heading } from '../atoms/Heading';
import { Superscript } from '../atoms/Superscript';
import { styled } from '../styled';
import { colors } from '../theme/colors';

/** There, a keypad leaves room for two lines. */
const IN_LOW_WINDOWS = '@media (max-height: 424px)';

/**
 * In low windows the column becomes a wrapping row, with 16px between neighbours and nothing
 * between lines. The third child is the first element of `children`, after the two amounts; its
 * full basis pushes it onto a line of its own. Another element placed before it would take over
 * that rule.
 */
const Block = styled(Flex)`
  gap: 4px;
  padding: 8px 16px 16px;
  background-color: ${colors.secondary};
  ${IN_LOW_WINDOWS} {
    flex-flow: row wrap;
    gap: 0 16px;
    padding: 0 16px;
    & > :nth-child(3) {
      flex-basis: 100%;
      justify-content: center;
    }
  }
`;

const Active = styled(Heading)`
  margin: 0;
  text-align: center;
  overflow-wrap: anywhere;
  ${IN_LOW_WINDOWS} {
    font-size: 20px;
    line-height: 24px;
  }
`;

const ActiveSymbol = styled(Superscript)`
  padding-left: 4px;
  line-height: 1;
  ${IN_LOW_WINDOWS} {
    font-size: 12px;
  }
`;

/** Symbols have letters of both cases. */
const Resting = styled(Button)`
  text-transform: none;
  ${IN_LOW_WINDOWS} {
    width: auto;
    min-height: 24px;
    padding: 0;
  }
`;

/** As it is written, in whole units. */
export type ShownAmount = {
  readonly pretty: string;
  readonly asset: { readonly symbol: string; readonly decimals: number };
};

type AmountSwitcherProps = {
  /** The one that the user types. */
  readonly active: ShownAmount;
  /**
   * Its symbol is part of the button's text, while that of `active` is set as a superscript.
   */
  readonly resting: ShownAmount;
  readonly onToggleClick?: () => void;
  readonly children?: ReactNode;
  readonly 'data-hook'?: string;
};

/** Two amounts of equal worth. A press on the small one makes it the large one. */
export const AmountSwitcher = ({
  active,
  resting,
  onToggleClick,
  children,
  ...others
}: AmountSwitcherProps) => (
  <Block flex="1 0 auto" justifyContent="center" alignItems="center" alignContent="center" {...others}>
    <Active level={4} color="white" aria-current data-hook="amount-switcher-active-amount">
      {write(active)}
      <ActiveSymbol color="ink300">{active.asset.symbol}</ActiveSymbol>
    </Active>
    <Resting block variant="transparent" onClick={onToggleClick} data-hook="amount-switcher-resting-amount">
      {`${write(resting)} ${resting.asset.symbol}`}
    </Resting>
    {children}
  </Block>
);

/**
 * An empty `pretty`, as before anything is typed, is written as "0" after the sign. "0" itself is
 * a non-empty string and stays as it is.
 */
const write = ({ pretty, asset }: ShownAmount): string => getFiatSign(asset.symbol) + (pretty || '0');
