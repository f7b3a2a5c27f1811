/**
 * French labels for the airport filters: airport kind, runway surface, country, custom scenery and
 * instrument procedures. The surface names are feminine because they describe a "piste", unlike
 * the masculine airport labels.
 */
export const airportFilters = {
  title: 'Aéroports',
  land: 'Aéroports terrestres',
  seaplane: 'Hydrobases',
  heliport: 'Héliports',
  paved: 'Revêtue',
  unpaved: 'Non revêtue',
  water: 'Eau',
  surfaceOther: 'Autre',
  allCountries: 'Tous les pays',
  customOnly: 'Scènes personnalisées seulement',
  proceduresOnly: 'Avec procédures aux instruments',
  reset: 'Réinitialiser les filtres',
};
