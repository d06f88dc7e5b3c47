import { useEffect, useState } from 'react';
import { fetchEuroPrice } from '~/api/currencyRates';
import { getWireReference, type WireReferenceRequest } from '~/api/fiatPurchase';

/** What the user writes into the transfer. Nothing until the answer has come, and after a failure. */
export function useFetchReference({ address, ethAddress, asset, uid }: Partial<WireReferenceRequest>) {
  return useAnswer(async () => {
    // Money that is sent for an unknown asset would find nobody.
    if (!address || !ethAddress || !asset) return undefined;
    return (await getWireReference({ address, ethAddress, asset, uid: uid ?? '' })).data.reference;
  }, asset);
}

/** What a whole unit costs in euros. */
export function useFetchRate(symbol: string, fixedRate: string) {
  const priced = ['WBTC', 'pBTC'].includes(symbol) ? 'BTC' : symbol;
  const price = useAnswer(async () => (fixedRate || !priced ? undefined : fetchEuroPrice(priced)), symbol);
  return fixedRate || price;
}

/** Asks once for each subject, and forgets the answer when the page has closed before. */
function useAnswer(ask: () => Promise<string | undefined>, subject: string | undefined) {
  const [answer, setAnswer] = useState<string>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: an answer counts as long as the subject does.
  useEffect(() => {
    let isWanted = true;
    ask().then((text) => isWanted && setAnswer(text), console.warn);
    return () => {
      isWanted = false;
    };
  }, [subject]);
  return answer;
}
