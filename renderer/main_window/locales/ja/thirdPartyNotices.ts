/**
 * Words the licence list in Japanese; both plural forms match because Japanese doesn't inflect for
 * number.
 */
export const thirdPartyNotices = {
  title: '第三者ライセンス',
  description: 'Corvaneには次のコンポーネントが含まれ、それぞれ独自のライセンスが適用されます。',
  search: '名前またはライセンスで検索',
  count_one: 'コンポーネント{{count}}個',
  count_other: 'コンポーネント{{count}}個',
  noResults: '該当するコンポーネントがありません',
};
