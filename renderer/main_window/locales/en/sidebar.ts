/**
 * English texts for empty gate and runway lists.
 */
export const sidebar = {
  noGatesFound: 'No gates found',
  noRunwaysFound: 'No runways found',
} as const;
