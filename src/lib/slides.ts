/** In an endless row, a slide stands at every `count`-th spot: this is the one nearest to a position. */
export const nearestSpot = (slide: number, count: number, position: number): number =>
  slide + count * Math.round((position - slide) / count);

/** The slide at a spot of an endless row. */
export const slideAt = (spot: number, count: number): number => ((spot % count) + count) % count;
