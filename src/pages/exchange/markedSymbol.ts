import type { Asset } from '~/lib/asset';
import { translate } from '~/translations';

/** The symbol of an asset; beside that of a token for which nobody vouches stands that this is so. */
export const toMarkedSymbol = ({ symbol, unknown }: Pick<Asset, 'symbol' | 'unknown'>): string =>
  unknown ? `${symbol} (${translate('shared.not_verified')})` : symbol;
