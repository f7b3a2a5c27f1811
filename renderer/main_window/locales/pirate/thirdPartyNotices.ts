/**
 * Texts for the license list. `count_one` and `count_other` carry plural suffixes, so callers look
 * up `count` and pass the number: 1 gives "1 component".
 */
export const thirdPartyNotices = {
  title: 'Third-party licenses',
  description: 'Corvane includes these components, each under its own license.',
  search: 'Search by name or license',
  count_one: '{{count}} component',
  count_other: '{{count}} components',
  noResults: 'No component matches your search',
};
