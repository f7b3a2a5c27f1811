/**
 * Labels the airport filters in Italian. The endings follow different nouns: "Terrestri" is plural
 * and describes airports, while "Pavimentata" is feminine singular and describes a runway, so the
 * words cannot be swapped or made uniform.
 */
export const airportFilters = {
  title: 'Aeroporti',
  land: 'Terrestri',
  seaplane: 'Idroscali',
  heliport: 'Eliporti',
  paved: 'Pavimentata',
  unpaved: 'Non pavimentata',
  water: 'Acqua',
  surfaceOther: 'Altro',
  allCountries: 'Tutti i paesi',
  customOnly: 'Solo scenari personalizzati',
  proceduresOnly: 'Solo con procedure strumentali',
  reset: 'Azzera filtri',
};
