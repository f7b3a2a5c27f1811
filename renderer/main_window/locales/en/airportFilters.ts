/**
 * English labels for filtering airports by kind, surface, country, custom scenery and instrument
 * procedures, plus a reset.
 */
export const airportFilters = {
  title: 'Airports',
  land: 'Land Airports',
  seaplane: 'Seaplane Bases',
  heliport: 'Heliports',
  paved: 'Paved',
  unpaved: 'Unpaved',
  water: 'Water',
  surfaceOther: 'Other',
  allCountries: 'All Countries',
  customOnly: 'Custom scenery only',
  proceduresOnly: 'Instrument procedures only',
  reset: 'Reset Filters',
} as const;
