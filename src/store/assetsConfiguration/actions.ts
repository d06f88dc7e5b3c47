/*
 * Defines the action that carries the hosted settings of single assets, and the rule that checks
 * them. The payload travels unchecked, as unknown values by asset id; the reducer applies
 * readConfigurations before it stores them.
 */
import { decimal } from '~/lib/quantityRules';
import { type Checked, open, siftedMap, text } from '~/lib/schema';

export const NAMESPACE = 'ASSETS_CONFIGURATION';

/** What is set from afar for one asset. */
export type AssetConfiguration = Checked<typeof configuration>;
const configuration = open({ lowBalance: open({ threshold: decimal, message: text }) });

export type AssetConfigurations = Checked<typeof readConfigurations>;
export const readConfigurations = siftedMap(configuration);

export const ASSETS_CONFIGURATION_UPDATES = `${NAMESPACE}/UPDATES`;
export const updatedAssetsConfiguration = (assets: Readonly<Record<string, unknown>>) =>
  ({ type: ASSETS_CONFIGURATION_UPDATES, payload: { assets } }) as const;
