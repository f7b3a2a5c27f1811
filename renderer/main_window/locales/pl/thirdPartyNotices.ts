/**
 * Polish texts for the licence list. The plural form puts the number after a colon, so the noun
 * needs no ending to match it.
 */
export const thirdPartyNotices = {
  title: 'Licencje innych autorów',
  description: 'Corvane zawiera te składniki, każdy na własnej licencji.',
  search: 'Szukaj nazwy lub licencji',
  count_one: '{{count}} składnik',
  count_other: 'Składniki: {{count}}',
  noResults: 'Żaden składnik nie pasuje do wyszukiwania',
};
