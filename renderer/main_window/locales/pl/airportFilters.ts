/**
 * Polish labels for the airport filters: type, surface, country and two restrictions. `seaplane`
 * names a kind of airport, while `water` is a surface beside `paved` and `unpaved`.
 */
export const airportFilters = {
  title: 'Lotniska',
  land: 'Lotniska lądowe',
  seaplane: 'Lotniska wodne',
  heliport: 'Heliporty',
  paved: 'Utwardzone',
  unpaved: 'Nieutwardzone',
  water: 'Woda',
  surfaceOther: 'Inne',
  allCountries: 'Wszystkie kraje',
  customOnly: 'Tylko z dodatkową scenerią',
  proceduresOnly: 'Tylko z procedurami instrumentalnymi',
  reset: 'Wyczyść filtry',
};
