/**
 * Labels the airport filters in pirate English, covering airport type, surface and country.
 * `surfaceOther` takes surfaces that aren't paved, unpaved or water.
 */
export const airportFilters = {
  title: 'Ports',
  land: 'Land Ports',
  seaplane: 'Seaplane Bases',
  heliport: 'Heliports',
  paved: 'Paved',
  unpaved: 'Unpaved',
  water: 'Water',
  surfaceOther: 'Other',
  allCountries: 'All Countries',
  customOnly: 'Custom lands only',
  proceduresOnly: 'Instrument procedures only',
  reset: 'Reset Filters',
};
