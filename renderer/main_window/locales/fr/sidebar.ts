/**
 * Offers the two French texts shown when a search for stands or runways finds nothing.
 */
export const sidebar = {
  noGatesFound: 'Aucun poste trouvé',
  noRunwaysFound: 'Aucune piste trouvée',
};
