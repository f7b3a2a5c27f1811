/**
 * Italian text for the third-party licence list. The _one and _other endings select the plural: 1
 * componente, 12 componenti.
 */
export const thirdPartyNotices = {
  title: 'Licenze di terze parti',
  description: 'Corvane include questi componenti, ognuno con la propria licenza.',
  search: 'Cerca per nome o licenza',
  count_one: '{{count}} componente',
  count_other: '{{count}} componenti',
  noResults: 'Nessun componente corrisponde alla ricerca',
};
