/**
 * Compass letters for German; east stays the international E, not O.
 */
export const directions = {
  n: 'N',
  e: 'E',
  s: 'S',
  w: 'W',
};
