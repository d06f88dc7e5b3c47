import { useRef, useState } from 'react';
import { useInterval } from '~/components/hooks/useInterval';
import { useWhileOpen } from '~/components/hooks/useWhileOpen';
import type { ShownAmount } from '~/components/molecules/AmountSwitcher';
import { type Asset, createFiatAsset } from '~/lib/asset';
import { toBigNumber } from '~/lib/bigNumber';
import { translate } from '~/translations';
import {
  type CryptoAmount,
  createAmounts,
  createCryptoAmount,
  createFiatAmount,
  createFiatOptions,
  DEFAULT_FIAT_AMOUNT,
  type FiatAmount,
  getMinAmountLabel,
  getSubmitLabel,
  typeCrypto,
  typeFiat,
} from './purchaseAmounts';
import { getCryptoToFiatQuote, getFiatToCryptoQuote } from './purchaseQuotes';

/** In milliseconds. */
const REFRESH_INTERVAL = 15_000;

/** Rises with everything that the user changes, on any visit: a quote that was asked for before then says nothing now. */
let nonce = 0;

export type Purchase = {
  readonly password: string;
  readonly fiatAmount: FiatAmount;
  readonly cryptoAmount: CryptoAmount;
  readonly isFiatActive: boolean;
};

export type FiatPurchaseInputs = {
  readonly cryptoAsset: Asset;
  readonly minFiatValue: number;
  readonly maxFiatValue: number;
  /** Leaves the page. */
  readonly onQuoteError: () => void;
  /** May end after another page has come on top: `leave` then does nothing. */
  readonly onSubmit: (purchase: Purchase, leave: () => void) => Promise<void>;
  readonly onGoBackClick: () => void;
};

/** The two sides of a purchase by card: the user types one, and quotes fill in the other. */
export function useFiatPurchaseState({
  cryptoAsset,
  minFiatValue,
  maxFiatValue,
  onQuoteError,
  onSubmit,
  onGoBackClick,
}: FiatPurchaseInputs) {
  const [isFiatActive, setIsFiatActive] = useState(true);
  const [isUnlockShown, setIsUnlockShown] = useState(false);
  const [isUpdating, setIsUpdating] = useState(false);
  const [fiatAmount, setFiatAmount] = useAmountState(DEFAULT_FIAT_AMOUNT);
  const [cryptoAmount, setCryptoAmount] = useAmountState(createCryptoAmount(cryptoAsset));
  const whileOpen = useWhileOpen();
  /** While a payment is being made, and once a quote has failed until something is typed again: no failure is told then. */
  const isOver = useRef(false);
  function noteChange(): void {
    nonce += 1;
    isOver.current = false;
  }

  function handleQuoteError(error: unknown): void {
    console.warn(error);
    whileOpen(() => {
      if (!isOver.current) onQuoteError();
      isOver.current = true;
    });
  }

  /** Fills in the side that the user does not type. */
  function updateQuote(isFromFiat: boolean, fiat: FiatAmount, crypto: CryptoAmount): void {
    const { pretty } = isFromFiat ? fiat : crypto;
    if (pretty.endsWith('.')) return;
    setIsUpdating(true);
    const getQuote = isFromFiat ? getFiatToCryptoQuote : getCryptoToFiatQuote;
    getQuote({
      requestedAmount: pretty,
      fiatSymbol: fiat.asset.symbol,
      cryptoCurrencySymbol: cryptoAsset.symbol,
      nonce,
    }).then((quote) => {
      if (quote.nonce < nonce) return;
      setIsUpdating(false);
      setFiatAmount(createFiatAmount(fiat.asset, quote.fiatValue));
      // What was typed comes back, and keeps its zeros.
      setCryptoAmount(
        quote.cryptoValue === crypto.pretty ? crypto : createCryptoAmount(cryptoAsset, quote.cryptoValue),
      );
    }, handleQuoteError);
  }

  function changeFiat(changed: FiatAmount): void {
    noteChange();
    setFiatAmount(changed);
    updateQuote(true, changed, cryptoAmount);
  }
  function changeCrypto(changed: CryptoAmount): void {
    noteChange();
    setCryptoAmount(changed);
    updateQuote(false, fiatAmount, changed);
  }
  useInterval(() => updateQuote(isFiatActive, fiatAmount, cryptoAmount), REFRESH_INTERVAL);

  const { active, resting } = createAmounts({ fiatAmount, cryptoAmount, isFiatActive });
  const fiatCurrencyCode = fiatAmount.asset.symbol;
  const isSubmitDisabled = toBigNumber(fiatAmount.pretty).lt(minFiatValue);
  return {
    activeAmount: active,
    restingAmount: isUpdating ? createUpdatingAmount() : resting,
    toggleCurrencies: () => setIsFiatActive(!isFiatActive),
    fiatOptions: createFiatOptions(fiatAmount.asset, (code) =>
      changeFiat(createFiatAmount(createFiatAsset(code), fiatAmount.pretty)),
    ),
    handleInputChange: (text: string) =>
      isFiatActive
        ? changeFiat(typeFiat(fiatAmount, text, maxFiatValue))
        : changeCrypto(typeCrypto(cryptoAmount, text)),
    isSubmitDisabled,
    submitLabel: getSubmitLabel({ isSubmitDisabled, fiatCurrencyCode, minFiatValue }),
    /** Why the button is off, when it is. */
    obstacle: translate('fiat_purchase_page.min_amount_snackbar', {
      amount: getMinAmountLabel(fiatCurrencyCode, minFiatValue),
    }),
    isUnlockShown,
    showUnlock: () => setIsUnlockShown(true),
    hideUnlock: () => setIsUnlockShown(false),
    handleSubmit: (password: string) => {
      isOver.current = true;
      setIsUnlockShown(false);
      onSubmit({ password, fiatAmount, cryptoAmount, isFiatActive }, () => whileOpen(onGoBackClick)).then(
        () => {
          isOver.current = false;
        },
      );
    },
  };
}

/** Keeps an amount; one that shows the same changes nothing. */
function useAmountState<A extends ShownAmount>(defaultAmount: A) {
  const [amount, setAmount] = useState(defaultAmount);
  const update = (changed: A) =>
    setAmount((current) =>
      changed.asset.symbol === current.asset.symbol && changed.pretty === current.pretty ? current : changed,
    );
  return [amount, update] as const;
}

const createUpdatingAmount = (): ShownAmount => ({
  asset: { symbol: '', decimals: 0 },
  pretty: translate('fiat_purchase_page.updating'),
});
