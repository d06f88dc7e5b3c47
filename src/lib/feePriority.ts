export const LOW = 'LOW';
/** Where a request names none, and for every built-in contract call. */
export const MEDIUM = 'MEDIUM';
export const HIGH = 'HIGH';

export type FeePriority = typeof LOW | typeof MEDIUM | typeof HIGH;
