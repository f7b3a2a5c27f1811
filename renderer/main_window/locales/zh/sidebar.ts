/**
 * Chinese texts for an airport without stands or runways.
 */
export const sidebar = {
  noGatesFound: '没有停机位',
  noRunwaysFound: '没有跑道',
};
