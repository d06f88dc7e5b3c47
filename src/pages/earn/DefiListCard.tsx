/*
 * Draws one loan as a card in the colours of its service and reports what the user wants to do
 * with it. The upper part shows the holding, the strip below it the interest and the two actions.
 * Every press ends in the handlers made by select, which differ only in the direction they carry.
 * The card keeps no state and does no navigation; the caller decides what a DefiSelection leads
 * to.
 */
import type { ComponentProps, MouseEvent } from 'react';
import { Caption } from '~/components/atoms/Caption';
import { Flex } from '~/components/atoms/Flex';
import { asIcon, Icon } from '~/components/atoms/Icon/Icon';
import { asButton, focusRing, innerFocusRing, pressable } from '~/components/focus';
import { Card, shadeUnderMouse } from '~/components/molecules/Card';
import { HoldingLine, HoldingRow } from '~/components/molecules/HoldingRow';
import { styled } from '~/components/styled';
import { withOpacity } from '~/lib/color';
import type { DefiIntegrationTag } from '~/store/defiExchange/actions';
import type { LoanView } from '~/store/defiExchange/selectors';
import { translate } from '~/translations';

/** Each lending service has its colours. */
const CONFIG_BY_DEFI_INTEGRATION = {
  COMPOUND: {
    cardStyles: {
      border: '#B3F2DE',
      boxShadow: '0px 4px 16px #E6FBF4, 0px 1px 0px rgba(0, 211, 149, 0.25)',
      color: '#00BE86',
      bottomBackgroundColor: '#E6FBF4',
    },
  },
  FULCRUM: {
    cardStyles: {
      border: '#A9C6E8',
      boxShadow: '0px 4px 16px #EAF0F7, 0px 1px 0px rgba(234, 240, 247, 0.25)',
      color: '#2C69B2',
      bottomBackgroundColor: '#EAF0F7',
    },
  },
} as const satisfies Record<DefiIntegrationTag, unknown>;

/** A press anywhere beside its buttons counts for the first of them. */
const Area = styled(Flex)`
  ${shadeUnderMouse}
`;

/**
 * It has no click handler of its own: a press bubbles up to Area, which starts a purchase. Its
 * focus ring is drawn inside and follows the corners it inherits.
 */
const Opener = styled.div`
  border-radius: inherit;
  &:focus-visible {
    ${innerFocusRing}
  }
`;

const Underlying = styled(Icon)`
  margin-right: 4px;
  vertical-align: text-bottom;
`;

/**
 * The border gets no colour here, since that depends on the service; the inline style below
 * supplies it.
 */
const Strip = styled(Flex)`
  min-height: 40px;
  padding: 0 8px 0 16px;
  border-top: 1px solid;
`;

/** Above the actions where both do not fit into one line. */
const Interest = styled(Caption)`
  padding: 8px 0;
`;

const Rate = styled.span`
  font-weight: bold;
`;

/**
 * The automatic margin pushes the actions to the right end, on the line of the interest or on one
 * of their own. The colour set on this element is inherited by the texts and the slash between
 * them.
 */
const Actions = styled(Flex)`
  margin-left: auto;
  font-size: 14px;
  font-weight: bold;
`;

/** It takes a thumb, and no more room than its text. */
const Action = styled.span`
  padding: 12px 8px;
  border-radius: 4px;
  text-transform: uppercase;
  cursor: pointer;
  &:focus-visible {
    ${focusRing}
  }
`;

/** What the user wants to swap: the token that earns, against what it stands for. */
export type DefiSelection = Pick<LoanView, 'assetId' | 'underlyingAssetId'> & {
  /**
   * True for the card itself and for its first button, false for the one that sells.
   */
  readonly isBuyingAsset: boolean;
};

/**
 * A caller can't pass onClick, because presses are reported through onAssetClick. Other card props
 * are spread after the defaults, so a passed style replaces the border, the shadow and the width
 * together.
 */
type DefiListCardProps = Omit<ComponentProps<typeof Card>, 'children' | 'onClick'> & {
  readonly loan: LoanView;
  readonly onAssetClick: (selection: DefiSelection) => void;
};

/** What the user has lent in one asset, what it earns, and the way to lend more or to take it back. */
export function DefiListCard({ loan, onAssetClick, ...others }: DefiListCardProps) {
  // Tickers may be missing; the empty defaults keep the word "undefined" out of the texts built
  // below.
  const { assetId, underlyingAssetId, assetTicker = '', underlyingAssetTicker = '' } = loan;
  const { color, border, boxShadow, bottomBackgroundColor } =
    CONFIG_BY_DEFI_INTEGRATION[loan.integration].cardStyles;
  // Called while rendering, it returns the handler for one direction. A press on the selling
  // button runs select(false) and stops there. If the event went on to Area, select(true) would
  // follow, and onAssetClick would be called twice with opposite directions.
  const select = (isBuyingAsset: boolean) => (event: MouseEvent) => {
    // The card around a button would take the press for its own.
    event.stopPropagation();
    onAssetClick({ assetId, underlyingAssetId, isBuyingAsset });
  };
  // A balance of "12.5" with the ticker "DAI" reads "12.5 DAI"; without a balance only the ticker
  // is left. The line with the value in the user's currency is left out when there is no
  // currencyAmount.
  return (
    <Card
      backgroundColor="white"
      style={{ width: '100%', border: `1px solid ${border}`, boxShadow }}
      {...others}
    >
      <Area onClick={select(true)}>
        <Opener {...asButton}>
          <HoldingRow
            icon={<Icon icon={asIcon(loan.iconName || 'data:')} color="ink" fontSize="sizeIconLarge" />}
            symbol={assetTicker}
            name={
              <>
                <Underlying
                  icon={asIcon(loan.underlyingAssetIconName || 'data:')}
                  color="ink"
                  fontSize="sizeIconSmall"
                />
                {loan.assetTickerName}
              </>
            }
          >
            <HoldingLine color="ink">{`${loan.balance ?? ''} ${underlyingAssetTicker}`}</HoldingLine>
            {loan.currencyAmount && (
              <Caption color="ink500">{`${loan.currencyAmount} ${loan.currencySymbol}`}</Caption>
            )}
          </HoldingRow>
        </Opener>
        <Strip
          direction="row"
          wrap="wrap"
          alignItems="center"
          style={{ backgroundColor: bottomBackgroundColor, borderColor: withOpacity(color, 0.2) }}
        >
          <Interest>
            {translate('exchange.selection.defi.interest')} <Rate>{`${loan.interestRate ?? ''}% `}</Rate>
          </Interest>
          <Actions direction="row" alignItems="center" style={{ color }}>
            <Action {...pressable(select(true))}>{translate('exchange.shared.buy')}</Action>/
            <Action {...pressable(select(false))} data-hook="sell">
              {translate('exchange.shared.sell')}
            </Action>
            <Icon icon="cached" color={null} />
          </Actions>
        </Strip>
      </Area>
    </Card>
  );
}
