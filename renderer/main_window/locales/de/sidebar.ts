/**
 * German empty states for an airport's parking positions and runways.
 */
export const sidebar = {
  noGatesFound: 'Keine Parkpositionen gefunden',
  noRunwaysFound: 'Keine Pisten gefunden',
};
