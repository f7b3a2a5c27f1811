/**
 * Portuguese labels for filtering airports by type, surface, country and content. The surface
 * adjectives are feminine to agree with "pista", so they cannot be reused for the airport types.
 */
export const airportFilters = {
  title: 'Aeroportos',
  land: 'Terrestres',
  seaplane: 'Hidroaviões',
  heliport: 'Heliportos',
  paved: 'Pavimentada',
  unpaved: 'Não pavimentada',
  water: 'Água',
  surfaceOther: 'Outra',
  allCountries: 'Todos os países',
  customOnly: 'Só cenários personalizados',
  proceduresOnly: 'Só com procedimentos por instrumentos',
  reset: 'Redefinir filtros',
};
