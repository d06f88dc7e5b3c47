/*
 * Appends Litecoin to a stored catalogue, replacing an entry of the same id.
 */
import { litecoinAsset } from '~/lib/asset';
import { mapCatalogue } from './slices';

export const addLitecoinAsset = mapCatalogue((entries) => [...entries, [litecoinAsset.id, litecoinAsset]]);
