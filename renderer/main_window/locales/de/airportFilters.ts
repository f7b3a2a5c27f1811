/**
 * German labels for narrowing down airports by kind of field, surface, country, custom scenery and
 * instrument procedures, plus a reset.
 */
export const airportFilters = {
  title: 'Flughäfen',
  land: 'Landflughäfen',
  seaplane: 'Wasserflugplätze',
  heliport: 'Heliports',
  paved: 'Befestigt',
  unpaved: 'Unbefestigt',
  water: 'Wasser',
  surfaceOther: 'Andere',
  allCountries: 'Alle Länder',
  customOnly: 'Nur mit eigener Szenerie',
  proceduresOnly: 'Nur mit Instrumentenverfahren',
  reset: 'Filter zurücksetzen',
};
