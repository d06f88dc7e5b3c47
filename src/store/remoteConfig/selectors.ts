/** A signed value as it was accepted. */
type Entry<Data> = { readonly data?: Data };
type Store = {
  readonly remoteConfig?: { readonly assets?: Entry<{ readonly defaultAssets?: readonly string[] }> };
};

const NO_ASSETS: readonly string[] = [];

/** The ids of the assets that are known to everybody from the start. */
export const getDefaultAssets = (state: Store): readonly string[] =>
  state.remoteConfig?.assets?.data?.defaultAssets ?? NO_ASSETS;
