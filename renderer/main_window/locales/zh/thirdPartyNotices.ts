/**
 * Chinese texts for third-party licences; Chinese has one plural form, so both counts read alike.
 */
export const thirdPartyNotices = {
  title: '第三方许可',
  description: 'Corvane 包含以下组件，各组件适用其自身的许可。',
  search: '按名称或许可搜索',
  count_one: '{{count}} 个组件',
  count_other: '{{count}} 个组件',
  noResults: '没有匹配的组件',
};
