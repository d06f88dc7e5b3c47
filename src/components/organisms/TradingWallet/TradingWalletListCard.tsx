/*
 * Draws one asset's balance as a card that can be tapped. The upper row shows the amount and its
 * converted value, or a lock; below it may come a row that splits the holding into available and
 * in order, and another for an alert. A tap hands `onAssetClick` the fields that the asset sheet
 * works with, so the card itself need not know what a transfer involves.
 */
import type { ComponentProps } from 'react';
import type { TradingBalanceRow } from '~/store/tradingBalances/rows';
import { translate } from '~/translations';
import { Caption } from '../../atoms/Caption';
import { Flex } from '../../atoms/Flex';
import { Icon } from '../../atoms/Icon/Icon';
import { Card } from '../../molecules/Card';
import { HoldingLine, HoldingRow } from '../../molecules/HoldingRow';
import { IconCaption } from '../../molecules/IconCaption';
import { styled } from '../../styled';
import { type ColorKey, colors } from '../../theme/colors';

/** In pixels. */
const BOTTOM_HEIGHT = 32;

/**
 * Used for the order amounts and for the alert alike; when both are shown, each has its own line
 * above it.
 */
const BottomRow = styled(Flex)`
  gap: 16px;
  min-height: ${BOTTOM_HEIGHT}px;
  margin: 0 16px;
  padding: 4px 0;
  border-top: 1px solid ${colors.ink200};
`;

const Alert = styled(IconCaption)`
  padding: 4px 0;
`;

/** What the asset sheet needs to know of the card that opened it. */
export type ChosenAsset = Pick<
  TradingBalanceRow,
  'symbol' | 'address' | 'depositEnabled' | 'withdrawEnabled'
>;

/**
 * Props not named here reach the card after its own, so a `style` or `onClick` among them replaces
 * the one set below.
 */
type TradingWalletListCardProps = Omit<ComponentProps<typeof Card>, 'children'> &
  Pick<TradingBalanceRow, 'address' | 'name' | 'symbol' | 'value' | 'withdrawEnabled'> &
  Partial<Pick<TradingBalanceRow, 'available' | 'convertedValue' | 'depositEnabled' | 'inOrder'>> &
  Pick<ComponentProps<typeof HoldingRow>, 'icon'> & {
    /** The reference currency. */
    readonly currency: string;
    readonly onAssetClick: (asset: ChosenAsset) => void;
    /**
     * Either `false` or an empty string leaves the row out, so a caller can pass a condition
     * joined to its text.
     */
    readonly alertText?: string | false;
    readonly alertColor?: ColorKey;
    /** A lock stands in place of the amounts. */
    readonly isLocked?: boolean;
  };

/** What a wallet holds of one asset, and how much of it orders hold. */
export function TradingWalletListCard({
  address,
  convertedValue,
  currency,
  depositEnabled = false,
  icon,
  name,
  onAssetClick,
  symbol,
  value,
  available = '',
  inOrder = '',
  withdrawEnabled,
  alertText = '',
  alertColor,
  isLocked = false,
  ...others
}: TradingWalletListCardProps) {
  // An available "3" of a value "5" shows the row; "5" of "5" does not, as nothing is held by
  // orders. The empty string needs its own check because `Number('')` is 0, which is finite. Text
  // that is no number hides the row too. The two are compared as text, so they must be formatted
  // alike.
  const isPartlyInOrders = available !== '' && Number.isFinite(Number(available)) && available !== value;
  return (
    <Card
      depth={2}
      backgroundColor="white"
      style={{ width: '100%' }}
      onClick={() => onAssetClick({ symbol, address, depositEnabled, withdrawEnabled })}
      {...others}
    >
      <HoldingRow icon={icon} symbol={symbol} name={name}>
        {isLocked ? <Icon icon="lock" color="ink" /> : <HoldingLine color="ink">{value}</HoldingLine>}
        {!isLocked && convertedValue && <Caption color="ink500">{`${convertedValue} ${currency}`}</Caption>}
      </HoldingRow>
      {isPartlyInOrders && (
        <BottomRow direction="row" justifyContent="space-between" alignItems="center">
          <Caption>{`${available} ${translate('exchange.shared.available')}`}</Caption>
          <Caption style={{ textAlign: 'right' }}>
            {`${inOrder} ${translate('exchange.shared.in_order')}`}
          </Caption>
        </BottomRow>
      )}
      {alertText && (
        <BottomRow>
          <Alert captionColor={alertColor} color={alertColor}>
            {alertText}
          </Alert>
        </BottomRow>
      )}
    </Card>
  );
}
