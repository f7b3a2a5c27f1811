/**
 * Presents the list of third-party licences in French. Callers ask for `count`, and the number
 * picks the form: French uses `_one` for 0 and 1, so 0 gives "0 composant" and 2 gives "2
 * composants". A number of another plural kind, such as a million in French, takes `_other`.
 */
export const thirdPartyNotices = {
  title: 'Licences tierces',
  description: 'Corvane contient ces composants, chacun sous sa propre licence.',
  search: 'Rechercher par nom ou licence',
  count_one: '{{count}} composant',
  count_other: '{{count}} composants',
  noResults: 'Aucun composant ne correspond',
};
