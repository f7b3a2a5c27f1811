/**
 * Polish messages for an airport without any stands or runways to list.
 */
export const sidebar = {
  noGatesFound: 'Nie znaleziono stanowisk',
  noRunwaysFound: 'Nie znaleziono pasów',
};
