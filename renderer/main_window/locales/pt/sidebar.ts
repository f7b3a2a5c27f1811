/**
 * Empty-list text for an airport's stands and runways.
 */
export const sidebar = {
  noGatesFound: 'Nenhuma posição encontrada',
  noRunwaysFound: 'Nenhuma pista encontrada',
};
