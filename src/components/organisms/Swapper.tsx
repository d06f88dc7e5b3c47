/*
 * Lays out a swap form: a panel with one amount editor for what is given and one for what comes, a
 * divider between them with an optional switch button, and a strip for the price and its provider.
 * It keeps no state of its own: values, focus and the asset choices come in as props, and taps go
 * out through the handlers. A non-empty list of asset options opens a searchable sheet, whose
 * entries are first sorted by an ordering read from the store.
 */
import type { ComponentProps } from 'react';
import { useSelector } from 'react-redux';
import type { Amount } from '~/lib/amount';
import { lookUp } from '~/lib/ownKey';
import { DEFAULT_VALUE } from '~/lib/shownAmounts';
import { getSwapOrdering } from '~/store/remoteConfig/selectors';
import { translate } from '~/translations';
import { Caption } from '../atoms/Caption';
import { Elevation } from '../atoms/Elevation';
import { Flex } from '../atoms/Flex';
import { asIcon, Icon } from '../atoms/Icon/Icon';
import { AmountEditor, type AmountEditorProps, WHERE_LOW } from '../molecules/AmountEditor';
import { BareIconButton } from '../molecules/IconButton';
import type { Item } from '../molecules/List';
import { styled } from '../styled';
import { colors } from '../theme/colors';
import { SheetWithList } from './SheetWithList';

/**
 * Where `WHERE_LOW` applies, the stacked parts become one wrapping row: the two editors share a
 * line and the strip, at full width, wraps to the next.
 */
const Panel = styled(Flex)`
  background-color: ${colors.ink100};
  ${WHERE_LOW} {
    flex-flow: row wrap;
    align-content: space-between;
  }
`;

/**
 * With `display: contents` its box vanishes and its children become flex items of the panel
 * itself. Otherwise the strip could not take a line of its own below both editors. The first
 * child, the editor, then gets the same `1 0 0` as the sending one.
 */
const ReceiveSide = styled(Flex)`
  ${WHERE_LOW} {
    display: contents;
    > :first-child {
      flex: 1 0 0;
    }
  }
`;

/**
 * One pixel at least in both directions, so it is a line whether the panel stacks its parts or
 * sets them side by side. Its `position` is what the switch button is placed against.
 */
const Divider = styled.div`
  position: relative;
  min-width: 1px;
  min-height: 1px;
  background-color: ${colors.ink200};
`;

const SwitchButton = styled(Elevation)`
  position: absolute;
  top: 50%;
  left: 50%;
  border-radius: 50%;
  transform: translate(-50%, -50%);
`;

const Strip = styled(Flex)`
  gap: 8px;
  padding: 2px 16px;
  border-bottom: 1px solid ${colors.ink200};
  background-color: ${colors.white};
  ${WHERE_LOW} {
    width: 100%;
  }
`;

/** An asset to choose. */
export type AssetOption = {
  /**
   * The key into the store's ordering; `toItems` drops it from the list entry.
   */
  readonly id: string;
  readonly title: string;
  /** The address of its picture. */
  readonly leadingIcon?: string;
  /**
   * Runs first when the entry is tapped; the sheet's `onClose` follows.
   */
  readonly onClick: () => void;
};

type Handler = () => void;
type SwapperProps = Omit<ComponentProps<typeof Panel>, 'children'> & {
  readonly sendBalance: Amount;
  readonly receiveBalance: Amount;
  /**
   * An empty string is shown as `DEFAULT_VALUE`, here and for the received amount.
   */
  readonly sendValue: string;
  readonly receiveValue: string;
  /**
   * One flag serves both editors, the receiving one taking its negation, so exactly one of them is
   * told that it has the focus.
   */
  readonly isSendValueFocused?: boolean;
  /** `null` where the asset is fixed. */
  readonly handleSendAssetClick?: AmountEditorProps['onAssetClick'];
  /**
   * The default replaces only `undefined`, so a `null` does reach the editor.
   */
  readonly handleReceiveAssetClick?: AmountEditorProps['onAssetClick'];
  readonly handleSendBalanceClick?: Handler;
  readonly handleReceiveBalanceClick?: Handler;
  /** Without them only the sent amount can be typed. */
  readonly handleSendValueFocus?: Handler;
  readonly handleReceiveValueFocus?: Handler;
  readonly handleSwitchSide?: Handler;
  /** While there are any, the user chooses one of them. */
  readonly assetsSelectorOptions?: readonly AssetOption[];
  /**
   * The sheet is shown for as long as there are options, so this handler has to lead to an empty
   * list, or the sheet stays open.
   */
  readonly handleAssetsSelectorClose?: Handler;
  readonly showSwitch?: boolean;
  readonly hideSendBalance?: boolean;
  readonly hideReceiveBalance?: boolean;
  /**
   * The strip is left out when this is null or empty and there is no provider either.
   */
  readonly price?: string | null;
  /** Who offers that price. */
  readonly poweredText?: string;
  readonly poweredIcon?: string;
};

/** What is given, above what comes for it. */
export function Swapper({
  sendBalance,
  receiveBalance,
  sendValue,
  receiveValue,
  isSendValueFocused = true,
  handleSendAssetClick = ignore,
  handleReceiveAssetClick = ignore,
  handleSendBalanceClick = ignore,
  handleReceiveBalanceClick = ignore,
  handleSendValueFocus,
  handleReceiveValueFocus,
  handleSwitchSide = ignore,
  assetsSelectorOptions = [],
  handleAssetsSelectorClose = ignore,
  showSwitch = false,
  hideSendBalance = false,
  hideReceiveBalance = false,
  price = null,
  poweredText = '',
  poweredIcon = '',
  ...others
}: SwapperProps) {
  const ordering = useSelector(getSwapOrdering);
  // Either the text or the icon is enough to show the provider, even with no price.
  const hasProvider = Boolean(poweredText || poweredIcon);
  return (
    <Panel flex="1 0 auto" {...others}>
      <AmountEditor
        flex="1 0 0"
        label={translate('shared.send')}
        balance={sendBalance}
        value={sendValue || DEFAULT_VALUE}
        isFocused={isSendValueFocused}
        onAssetClick={handleSendAssetClick}
        onBalanceClick={handleSendBalanceClick}
        onValueFocus={handleSendValueFocus}
        hideBalance={hideSendBalance}
        data-hook="amount-editor-send-balance"
      />
      <Divider>
        {showSwitch && (
          <SwitchButton depth={1} backgroundColor="white">
            <BareIconButton
              icon="swap_vert"
              iconColor="ink"
              variant="white"
              noPadding
              data-hook="side-switch-button"
              onClick={() => handleSwitchSide()}
            />
          </SwitchButton>
        )}
      </Divider>
      <ReceiveSide flex="1 0 0">
        <AmountEditor
          flex="1 0 auto"
          label={translate('shared.receive')}
          balance={receiveBalance}
          value={receiveValue || DEFAULT_VALUE}
          isFocused={!isSendValueFocused}
          onAssetClick={handleReceiveAssetClick}
          onBalanceClick={handleReceiveBalanceClick}
          onValueFocus={handleReceiveValueFocus}
          hideBalance={hideReceiveBalance}
          data-hook="amount-editor-receive-balance"
        />
        {(price || hasProvider) && (
          <Strip direction="row" justifyContent="space-between" alignItems="center">
            <Caption color="ink">{price}</Caption>
            {hasProvider && (
              <Flex direction="row" flex="none" alignItems="center">
                <Caption color="ink500">{poweredText}</Caption>
                {poweredIcon && (
                  <Icon icon={asIcon(poweredIcon)} color="ink" fontSize="sizeIconSmall" ml={4} />
                )}
              </Flex>
            )}
          </Strip>
        )}
      </ReceiveSide>
      <SheetWithList
        title={translate('token_swap_page.sheet_title')}
        items={toItems(assetsSelectorOptions, ordering)}
        show={assetsSelectorOptions.length > 0}
        onClose={handleAssetsSelectorClose}
        hasSearch
        data-hook="sheet-with-list"
      />
    </Panel>
  );
}

/** Those with a number first, by their number. */
function toItems(
  options: readonly AssetOption[],
  ordering: Readonly<Record<string, number>>,
): readonly Item[] {
  // An id without a number counts as the largest finite one and so comes last. Two of them differ
  // by 0 and keep their given order, whereas `Infinity` would give `NaN`. With the ordering { a:
  // 2, b: 1 }, the options c, a, b come out as b, a, c.
  const placeOf = ({ id }: AssetOption) => lookUp(ordering, id) ?? Number.MAX_VALUE;
  // Sorts a copy, since `sort` works in place and the options belong to the caller.
  return [...options]
    .sort((one, other) => placeOf(one) - placeOf(other))
    .map(({ id: _, leadingIcon, ...option }) => ({ ...option, leadingIcon: asIcon(leadingIcon || 'data:') }));
}

const ignore = (): void => {};
