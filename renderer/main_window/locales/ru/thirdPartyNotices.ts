/**
 * Russian texts for the licence list; "Компоненты: {{count}}" puts the number last, so the noun
 * needs no agreement.
 */
export const thirdPartyNotices = {
  title: 'Лицензии сторонних компонентов',
  description: 'В Corvane входят эти компоненты, каждый под своей лицензией.',
  search: 'Поиск по названию или лицензии',
  count_one: '{{count}} компонент',
  count_other: 'Компоненты: {{count}}',
  noResults: 'По запросу ничего не найдено',
};
