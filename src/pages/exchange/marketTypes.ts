import hybridExchange from './hybrid_exchange.svg';
import securitiesDex from './securities_dex.svg';

/** How each kind of market looks. Its name and description are texts under "exchange.selection". */
export const TYPES = {
  security: { header: `url("${securitiesDex}")` },
  hybrid: { header: `url("${hybridExchange}")` },
  defi: { header: 'linear-gradient(114.85deg, #2C69B2 1.14%, #6C97CA 100%)' },
} as const;
