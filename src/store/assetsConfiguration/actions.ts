export const NAMESPACE = 'ASSETS_CONFIGURATION';

/** What is set from afar for one asset, as it was delivered. Only what is named here is read: see `lowBalance.ts`. */
export type AssetConfiguration = {
  readonly lowBalance?: { readonly threshold?: unknown; readonly message?: unknown };
};
export type AssetConfigurations = Readonly<Record<string, AssetConfiguration>>;

export const ASSETS_CONFIGURATION_UPDATES = `${NAMESPACE}/UPDATES`;
export const updatedAssetsConfiguration = (assets: AssetConfigurations) =>
  ({ type: ASSETS_CONFIGURATION_UPDATES, payload: { assets } }) as const;
