/**
 * Italian messages for the sidebar when no stands or no runways are found.
 */
export const sidebar = {
  noGatesFound: 'Nessuna piazzola trovata',
  noRunwaysFound: 'Nessuna pista trovata',
};
