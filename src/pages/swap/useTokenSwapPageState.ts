import { useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { useWhileOpen } from '~/components/hooks/useWhileOpen';
import type { AssetOption } from '~/components/organisms/Swapper';
import { type Amount, createAmount } from '~/lib/amount';
import { getCurrency } from '~/store/assets/selectors';
import { underLoader } from '~/store/notifications/outcomes';
import type { RootState } from '~/store/reducer';
import type { Dispatch } from '~/store/shared/requests';
import { getPairSymbol, getRequiredUserTierForTokenSwapPair } from '~/store/userSpecificTiers/selectors';
import { getRequiredMinTier, isUserAllowed, USER_TIERS } from '~/store/userSpecificTiers/tiers';
import { translate } from '~/translations';
import { getKnownPairs } from './knownPairs';
import { isQuoteFor, type SwapQuote } from './quote';
import { createPreviewSheetProps, prepareReview, type SwapReview, submitReview } from './review';
import {
  createBaseAssetsOptions,
  createQuoteAssetsOptions,
  getAssets,
  getIsNewSwap,
  getPairIndexByAssetsId,
  identify,
  isBaseAsset,
  type Pair,
} from './swapPair';
import { createUpdatedState, hasEnoughFunds, NO_VALUES, replaceAmounts, type SwapValues } from './swapValues';
import { useQuotes } from './useQuotes';

export type SwapOpening = {
  /** What the user wants to have, or to give away. */
  readonly defaultBaseAssetId: string;
  readonly defaultQuoteAssetId?: string | null;
  readonly isBuyingAsset?: boolean;
};

export type TokenSwapPageInputs = SwapOpening & {
  readonly pairs: readonly Pair[];
  /** By asset id. */
  readonly balances: Readonly<Record<string, Amount>>;
  readonly userKycTier: number;
  readonly onUnknownUserPreviewClick: (pairSymbol: string, minKycTier: number) => void;
  /** Both may end after the page has gone, and `leave` then does nothing. */
  readonly onSimulateTransactionError: (error: unknown, leave: () => void) => void;
  /** `submit` tells whether anything was sent. */
  readonly onSubmitClick: (submit: () => Promise<boolean>, leave: () => void) => void;
  readonly onGoBackClick: () => void;
};

type State = SwapValues & {
  /** Pairs come and go while the page is open: the list's places say nothing. */
  readonly pairId: string;
};

/** Everything the user does between opening the page and confirming a swap. Nothing, while the swap is not offered. */
export function useTokenSwapPageState(inputs: TokenSwapPageInputs) {
  const { pairs, balances, userKycTier } = inputs;
  const dispatch = useDispatch() as Dispatch;
  const { getState } = useStore<RootState>();
  const currency = useSelector(getCurrency);
  const [changed, setState] = useState<State>();
  // What was typed belongs to its pair, even while that is gone: none of the others takes its place.
  const state = changed ?? openSwap(pairs, inputs);
  const activePair = state && findPair(pairs, state.pairId);
  const [quote, setQuote] = useState<SwapQuote>();
  // It outlasts the sheet, which still shows it while it slides away.
  const [review, setReview] = useState<SwapReview>();
  const [isPreviewVisible, setIsPreviewVisible] = useState(false);
  const [openSelector, setOpenSelector] = useState<'send' | 'receive'>();
  const whileOpen = useWhileOpen();
  const leave = () => whileOpen(inputs.onGoBackClick);
  const userSpecificKycMinTier = useSelector(
    activePair ? getRequiredUserTierForTokenSwapPair(activePair) : () => USER_TIERS.unset,
  );

  const applyQuote = (received: SwapQuote) => {
    setQuote(received);
    const { offerAmount: sendValue, wantAmount: receiveValue } = received;
    if (state && activePair) setState(replaceAmounts(state, { sendValue, receiveValue }, activePair));
  };
  useQuotes(state, activePair, currency, applyQuote);
  // What is no longer offered cannot be confirmed, and the sheet is not to open by itself when the pair comes back.
  if (isPreviewVisible && review && !findPair(pairs, identify(review.pair))) setIsPreviewVisible(false);
  if (!state || !activePair) return undefined;

  const { isSellSide, isSendValueFocused } = state;
  const isNewSwap = getIsNewSwap(activePair);
  const [sent, received] = getAssets(activePair, isSellSide);
  const [sendBalance, receiveBalance] = [sent, received].map(
    (asset) => balances[asset.id] ?? createAmount({ asset }),
  ) as [Amount, Amount];
  const entered = isSendValueFocused ? state.sendValue : state.receiveValue;
  // Until there is a quote for what was entered, the other amount is an old one. The review asks for the quote at once.
  const isOtherKnown = !isNewSwap || isQuoteFor(quote, activePair, state);
  const isMinAmountReached = isOtherKnown
    ? Number(state.sendValue) > 0 && Number(state.receiveValue) > 0
    : Number(entered) > 0;
  const isSufficientBalance =
    (!isOtherKnown && !isSendValueFocused) || hasEnoughFunds({ value: state.sendValue, sendBalance });

  /** Enters an amount into the focused field, after what else has changed. */
  const enter = (value: string, changes: Partial<State> = {}, pair = activePair) =>
    setState(
      createUpdatedState({ ...state, ...changes, pairId: identify(pair) }, { value, activePair: pair }),
    );
  const setActivePairIndex = (index: number, reverse: boolean) => {
    enter(entered, { isSellSide: isSellSide !== reverse }, pairs[index]);
  };
  const createOptions = (isBase: boolean): readonly AssetOption[] =>
    (isBase ? createBaseAssetsOptions : createQuoteAssetsOptions)({ pairs, activePair, setActivePairIndex });

  /** The page beneath the sheet shows the same. */
  function showReview(prepared: SwapReview): void {
    const { pair, sendAmount, receiveValue } = prepared;
    setState(replaceAmounts(state!, { sendValue: sendAmount.string, receiveValue }, pair));
    if (prepared.quote) setQuote(prepared.quote);
    setReview(prepared);
    setIsPreviewVisible(true);
  }

  async function handlePreviewClick(): Promise<void> {
    if (!activePair || !state) return;
    const requiredTier = getRequiredMinTier(activePair.kycMinTier, userSpecificKycMinTier);
    if (!isUserAllowed(userKycTier, requiredTier)) {
      inputs.onUnknownUserPreviewClick(getPairSymbol(activePair), requiredTier);
      return;
    }
    try {
      showReview(await underLoader(dispatch, () => prepareReview(dispatch, activePair, state, currency)));
    } catch (error) {
      whileOpen(() => inputs.onSimulateTransactionError(error, leave));
    }
  }

  async function submit(confirmed: SwapReview, password: string): Promise<boolean> {
    // The device may have asked for a finger since this was drawn.
    const pair = findPair(getKnownPairs(getState()), identify(confirmed.pair));
    if (!pair) return false;
    const worse = await submitReview(dispatch, confirmed, pair, currency, password);
    if (worse) showReview(worse);
    return !worse;
  }

  return {
    ...state,
    isNewSwap,
    sendBalance,
    receiveBalance,
    poweredText: activePair.poweredText ?? '',
    poweredIcon: activePair.poweredIcon ?? '',
    price: isNewSwap && quote?.pairId === state.pairId ? quote.price : undefined,
    assetsSelectorOptions: openSelector ? createOptions((openSelector === 'send') === isSellSide) : [],
    handleActiveValueChange: (value: string) => enter(value),
    handleSendValueFocus: () => setState({ ...state, isSendValueFocused: true }),
    handleReceiveValueFocus: () => setState({ ...state, isSendValueFocused: false }),
    handleSendBalanceClick: () => enter(sendBalance.string, { isSendValueFocused: true }),
    handleReceiveBalanceClick: () => enter(receiveBalance.string, { isSendValueFocused: false }),
    /** What was entered stays with its asset. */
    handleSwitchSide: () =>
      enter(entered, {
        isSellSide: !isSellSide,
        isSendValueFocused: !isSendValueFocused,
        sendValue: state.receiveValue,
        receiveValue: state.sendValue,
      }),
    handleSendAssetClick: () => setOpenSelector('send'),
    handleReceiveAssetClick: () => setOpenSelector('receive'),
    handleAssetsSelectorClose: () => setOpenSelector(undefined),
    isSubmitDisabled: !isMinAmountReached || !isSufficientBalance,
    /** Why there is nothing to review, when the button is off. */
    obstacle: isMinAmountReached
      ? translate('token_swap_page.not_enough_funds', { symbol: sent.symbol })
      : translate('token_swap_page.min_amount'),
    handlePreviewClick,
    /** Stays while a swap is sent, and after one that failed. */
    isPreviewVisible,
    preview: review && createPreviewSheetProps(review),
    handlePreviewClose: () => setIsPreviewVisible(false),
    handleSubmit: (password: string) => review && inputs.onSubmitClick(() => submit(review, password), leave),
  };
}

const findPair = (pairs: readonly Pair[], pairId: string): Pair | undefined =>
  pairs.find((pair) => identify(pair) === pairId);

/** The requested asset is bought, unless it is to be sold. */
function openSwap(
  pairs: readonly Pair[],
  { defaultBaseAssetId, defaultQuoteAssetId, isBuyingAsset = true }: SwapOpening,
): State | undefined {
  const pair = pairs[getPairIndexByAssetsId(pairs, defaultBaseAssetId, defaultQuoteAssetId)];
  return (
    pair && {
      ...NO_VALUES,
      pairId: identify(pair),
      isSellSide: isBaseAsset(pair, defaultBaseAssetId) !== isBuyingAsset,
      isSendValueFocused: !isBuyingAsset,
    }
  );
}
