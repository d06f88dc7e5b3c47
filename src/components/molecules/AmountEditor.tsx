import { type ComponentProps, useId } from 'react';
import type { Amount } from '~/lib/amount';
import { translate } from '~/translations';
import { Caption } from '../atoms/Caption';
import { Chip } from '../atoms/Chip';
import { Flex } from '../atoms/Flex';
import { Icon } from '../atoms/Icon/Icon';
import { LineRipple } from '../atoms/LineRipple';
import { Picture } from '../atoms/Picture';
import { focusRing, pressable } from '../focus';
import { getFromFonts, ternary } from '../mixins';
import { styled } from '../styled';
import { colors } from '../theme/colors';
import { fonts } from '../theme/fonts';

const Row = styled(Flex)`
  gap: 8px;
  padding: 4px 16px;
`;

const Side = styled(Flex)`
  min-width: 0;
  max-width: 75%;
`;

const AssetSelector = styled(Flex)`
  gap: 8px;
  max-width: 100%;
  border-radius: 4px;
  user-select: none;
  &[role='button'] {
    cursor: pointer;
  }
  &:focus-visible {
    ${focusRing}
  }
`;

const AssetSymbol = styled.span`
  min-width: 0;
  overflow: hidden;
  font-size: ${fonts.sizeLarge};
  line-height: 40px;
  text-overflow: ellipsis;
  white-space: nowrap;
`;

const ON_SMALLEST_PHONES = '@media (max-width: 320px)';

/** A phone that lies on its side: there the keypad leaves no room for two rows, and two sides share one. */
export const WHERE_LOW = '@media (max-height: 440px) and (min-width: 480px)';

/** With half the width. */
const SMALLER = {
  sizeExtraLarge: fonts.sizeLarge,
  sizeLarge: fonts.sizeBase,
  sizeBase: fonts.sizeSmall,
} as const;

const Value = styled.div<{ readonly isFocused: boolean; readonly fontSize: keyof typeof SMALLER }>`
  display: flex;
  justify-content: flex-end;
  align-items: center;
  width: 100%;
  /* The same for all sizes of its text, so that nothing moves while the user types. */
  min-height: 40px;
  padding: 0 4px;
  background-color: ${ternary('isFocused', colors.primary100, 'transparent')};
  color: ${colors.ink};
  font-size: ${getFromFonts('fontSize')};
  text-align: right;
  transition: font-size 0.3s ease-out;
  ${ON_SMALLEST_PHONES} {
    ${({ fontSize }) => fontSize !== 'sizeExtraLarge' && `font-size: ${SMALLER[fontSize]};`}
  }
  ${WHERE_LOW} {
    font-size: ${({ fontSize }) => SMALLER[fontSize]};
  }
  &[role='button'] {
    cursor: pointer;
  }
  &:focus-visible {
    ${focusRing}
  }
`;

const Digits = styled.span`
  min-width: 0;
  overflow-wrap: anywhere;
`;

const Underline = styled(LineRipple)`
  width: 100%;
  &::before {
    display: none;
  }
`;

/** Long amounts are written smaller. */
const fontSizeOf = ({ length }: string): keyof typeof SMALLER =>
  length <= 8 ? 'sizeExtraLarge' : length <= 12 ? 'sizeLarge' : 'sizeBase';

export type AmountEditorProps = Omit<ComponentProps<typeof Row>, 'children' | 'onClick'> & {
  readonly label: string;
  /** Which asset it is, and how much of it the user holds. */
  readonly balance: Amount;
  /** The amount as the user types it, on a keypad beside it. */
  readonly value: string;
  /** Without it the asset is fixed. */
  readonly onAssetClick?: (() => void) | null;
  readonly onBalanceClick: () => void;
  readonly onValueFocus?: () => void;
  /** The keypad writes here. */
  readonly isFocused?: boolean;
  readonly hideBalance?: boolean;
};

/** One side of a conversion: an asset, and how much of it. */
export function AmountEditor({
  label,
  balance,
  value,
  onAssetClick,
  onBalanceClick,
  onValueFocus,
  isFocused = false,
  hideBalance = false,
  ...others
}: AmountEditorProps) {
  const { asset, pretty } = balance;
  const hasFunds = balance.value.gt(0);
  const [labelId, valueId] = [useId(), useId()];
  return (
    <Row direction="row" justifyContent="space-between" alignItems="center" {...others}>
      <Side flex="0 1 auto" alignItems="flex-start">
        <AssetSelector
          direction="row"
          alignItems="center"
          data-hook="asset-selector"
          {...pressable(onAssetClick ? () => onAssetClick() : undefined)}
        >
          <Picture src={asset.img} width={24} height={24} />
          <AssetSymbol>{asset.symbol}</AssetSymbol>
          {onAssetClick && <Icon icon="expand_more" color="ink400" />}
        </AssetSelector>
        {!hideBalance && (
          <Chip
            variant="outline"
            disabled={!hasFunds}
            onClick={() => onBalanceClick()}
            data-hook="balance-selector"
          >
            <Caption color="primary">
              {hasFunds
                ? translate('token_swap_page.balance', { balance: pretty })
                : translate('token_swap_page.no_funds')}
            </Caption>
          </Chip>
        )}
      </Side>
      {/* A long symbol gives way to the amount, a balance does not. */}
      <Side flex={hideBalance ? '1 0 auto' : '1 1 50%'} alignItems="flex-end">
        <Caption id={labelId}>{label}</Caption>
        <Value
          id={valueId}
          aria-labelledby={onValueFocus && `${labelId} ${valueId}`}
          aria-current={isFocused}
          isFocused={isFocused}
          fontSize={fontSizeOf(value)}
          data-hook="amount-field"
          {...pressable(onValueFocus && (() => onValueFocus()))}
        >
          <Digits>{value}</Digits>
        </Value>
        <Underline isActive={isFocused} />
      </Side>
    </Row>
  );
}
