/**
 * States in Japanese that an airport has no stands or no runways.
 */
export const sidebar = {
  noGatesFound: 'スポットがありません',
  noRunwaysFound: '滑走路がありません',
};
