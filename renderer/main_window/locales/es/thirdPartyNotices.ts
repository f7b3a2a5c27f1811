/**
 * Spanish text for the list of third-party licences. The _one and _other suffixes are plural forms
 * picked by count: 1 gives "1 componente", 5 gives "5 componentes".
 */
export const thirdPartyNotices = {
  title: 'Licencias de terceros',
  description: 'Corvane incluye estos componentes, cada uno con su propia licencia.',
  search: 'Buscar por nombre o licencia',
  count_one: '{{count}} componente',
  count_other: '{{count}} componentes',
  noResults: 'Ningún componente coincide con la búsqueda',
};
