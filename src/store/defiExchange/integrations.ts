import { isPlainRecord } from '~/lib/equality';
import { type Checked, excerpt, sifted, text } from '~/lib/schema';

/** How an asset of a lending service is shown. */
const displayEntry = excerpt({
  assetTicker: text,
  assetTickerName: text,
  /** Both are an icon's name or a picture's address. */
  logo: text,
  underlyingAssetLogo: text,
  isDisabled: Boolean,
});
export type DisplayEntry = Checked<typeof displayEntry>;

const integration = excerpt({
  name: text,
  logo: text,
  enabled: Boolean,
  /** The service that it stands for. */
  isCompound: Boolean,
  isFulcrum: Boolean,
  isChai: Boolean,
  assets: sifted(displayEntry),
});

/** A lending service, as the hosted document shows it. */
export type Integration = Checked<typeof integration>;
/** In the order in which they are shown. */
export type Integrations = Readonly<Record<string, Integration>>;

/** Nobody signs the document, and one malformed entry would break the whole list. */
export const readIntegrations = (document: unknown): Integrations =>
  Object.fromEntries(
    Object.entries(isPlainRecord(document) ? document : {}).flatMap(([key, fields]) =>
      isPlainRecord(fields) ? [[key, integration(fields)]] : [],
    ),
  );
