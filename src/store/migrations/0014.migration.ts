/*
 * Lower-cases the catalogue's keys, but not the `id` inside each asset.
 */
import { mapCatalogue } from './slices';

export const lowerCaseCatalogue = mapCatalogue((entries) =>
  entries.map(([id, asset]) => [id.toLowerCase(), asset]),
);
