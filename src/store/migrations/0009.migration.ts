/*
 * Overwrites the `id` of each catalogue entry with its key.
 */
import { mapCatalogue } from './slices';

export const setAssetIds = mapCatalogue((entries) => entries.map(([id, asset]) => [id, { ...asset, id }]));
