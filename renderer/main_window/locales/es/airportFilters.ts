/**
 * Spanish labels for filtering airports by type, runway surface, country, scenery and procedures.
 * The grammar differs by group: the airport types are masculine plurals, while "Pavimentada" and
 * "Otra" are feminine singular to agree with "pista".
 */
export const airportFilters = {
  title: 'Aeropuertos',
  land: 'Terrestres',
  seaplane: 'Hidroaviones',
  heliport: 'Helipuertos',
  paved: 'Pavimentada',
  unpaved: 'Sin pavimentar',
  water: 'Agua',
  surfaceOther: 'Otra',
  allCountries: 'Todos los países',
  customOnly: 'Solo escenarios personalizados',
  proceduresOnly: 'Solo con procedimientos instrumentales',
  reset: 'Restablecer filtros',
};
