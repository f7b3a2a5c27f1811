/**
 * Licence list text. The _one and _other suffixes select by count: 1 gives "1 componente", 5 gives
 * "5 componentes".
 */
export const thirdPartyNotices = {
  title: 'Licenças de terceiros',
  description: 'O Corvane inclui estes componentes, cada um sob sua própria licença.',
  search: 'Buscar por nome ou licença',
  count_one: '{{count}} componente',
  count_other: '{{count}} componentes',
  noResults: 'Nenhum componente corresponde à busca',
};
