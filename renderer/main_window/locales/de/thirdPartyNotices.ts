/**
 * German text for a searchable licence list. The count picks the plural suffix: 1 gives "1
 * Komponente", 5 gives "5 Komponenten".
 */
export const thirdPartyNotices = {
  title: 'Lizenzen Dritter',
  description: 'Corvane enthält diese Komponenten, jede unter ihrer eigenen Lizenz.',
  search: 'Nach Name oder Lizenz suchen',
  count_one: '{{count}} Komponente',
  count_other: '{{count}} Komponenten',
  noResults: 'Keine Komponente passt zur Suche',
};
