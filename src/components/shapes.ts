import type { ReactNode } from 'react';

// The part of some records that components read; a record may carry more.

export type PairItemShape = { readonly address: string; readonly symbol: string };

/** `base` is bought or sold, its price is given in `quote`. */
export type PairShape = { readonly base: PairItemShape; readonly quote: PairItemShape };

export type AssetShape = { readonly symbol: string; readonly decimals: number };

export type AmountShape = { readonly pretty: string; readonly asset: AssetShape };

/** An entry of a list, or of a sheet that holds a list. */
export type ItemShape = {
  readonly title: ReactNode;
  readonly onClick?: () => void;
  readonly description?: string;
};

/** A banner of the hosted documents, with the click that its owner has made of its action. */
export type BannerShape = {
  readonly id: string;
  readonly content: string;
  readonly leadingIcon?: string;
  /** Takes the place of the leading icon. */
  readonly leadingImg?: string;
  readonly trailingNode?: ReactNode;
  readonly template?: string;
  /** When a countdown ends, in Unix seconds. */
  readonly endTime?: { readonly seconds: number };
  /** Of a countdown's digits, from top to bottom: any colour that a browser knows. */
  readonly fromColor?: string;
  readonly toColor?: string;
  readonly onClick?: () => void;
};
