import { type Asset, createAsset } from '~/lib/asset';
import { translate } from '~/translations';

/** What a user says about a token that nobody vouches for. */
export type TokenDescription = {
  readonly name: string;
  readonly symbol: string;
  /** As it was typed. Absent while the field holds no number at all. */
  readonly decimals?: string;
};

/** Contracts keep it in one byte. */
const MOST_DECIMALS = 255;

/** A fraction counts without its decimals, nothing as 0. Every amount is scaled by this, those that are sent too. */
export function readDecimals(text: string | undefined): number | undefined {
  const decimals = text === '' ? 0 : Number.parseInt(text ?? '', 10);
  return decimals >= 0 && decimals <= MOST_DECIMALS ? Math.abs(decimals) : undefined;
}

export const findMistakes = ({ name, symbol, decimals }: TokenDescription) => ({
  name: name ? undefined : translate('token_details.editable.errors.missing_name'),
  symbol: symbol ? undefined : translate('token_details.editable.errors.missing_symbol'),
  hasWrongDecimals: readDecimals(decimals) === undefined,
});

/** The token as the user describes it, or nothing while something is wrong. */
export function describe(token: Asset, description: TokenDescription): Asset | undefined {
  const { name, symbol } = description;
  const decimals = readDecimals(description.decimals);
  if (!name || !symbol || decimals === undefined) return undefined;
  return createAsset({ ...token, name, symbol, decimals, userCertified: true });
}
