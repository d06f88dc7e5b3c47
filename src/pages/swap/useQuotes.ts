import { useEffect, useEffectEvent } from 'react';
import { requestQuote, type SwapQuote } from './quote';
import { getIsNewSwap, type Pair } from './swapPair';
import type { SwapValues } from './swapValues';

/** After the last key, in ms. */
const QUOTE_DELAY = 1500;

/** Asks for a quote whenever the user pauses, and once more after a quote that has changed an amount. */
export function useQuotes(
  state: (SwapValues & { readonly pairId: string }) | undefined,
  activePair: Pair | undefined,
  currency: string,
  onQuote: (quote: SwapQuote) => void,
): void {
  const apply = useEffectEvent(onQuote);
  const ask = useEffectEvent((signal: AbortSignal) => requestQuote(activePair!, state!, currency, signal));
  const isNewSwap = getIsNewSwap(activePair);
  const { pairId, isSellSide, isSendValueFocused, sendValue, receiveValue } = state ?? {};
  // biome-ignore lint/correctness/useExhaustiveDependencies: these are what a quote depends on.
  useEffect(() => {
    if (!isNewSwap) return;
    const asking = new AbortController();
    const timer = setTimeout(async () => {
      const quote = await ask(asking.signal).catch(() => undefined);
      if (quote && !asking.signal.aborted) apply(quote);
    }, QUOTE_DELAY);
    return () => {
      clearTimeout(timer);
      asking.abort();
    };
  }, [isNewSwap, pairId, isSellSide, isSendValueFocused, sendValue, receiveValue]);
}
