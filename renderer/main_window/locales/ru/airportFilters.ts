/**
 * Russian airport filter labels. The adjectives are plural to agree with the heading "Аэропорты",
 * so they do not stand alone.
 */
export const airportFilters = {
  title: 'Аэропорты',
  land: 'Сухопутные',
  seaplane: 'Гидроаэродромы',
  heliport: 'Вертодромы',
  paved: 'С покрытием',
  unpaved: 'Грунтовые',
  water: 'Вода',
  surfaceOther: 'Другое',
  allCountries: 'Все страны',
  customOnly: 'Только со сторонними сценами',
  proceduresOnly: 'Только с процедурами по приборам',
  reset: 'Сбросить фильтры',
};
