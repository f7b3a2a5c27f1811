/**
 * Describes aircraft stands in Japanese. `sizeClass` fixes the unit as metres: code=C and m=36
 * give `コードC、翼幅36 mまで`.
 */
export const stands = {
  operation: {
    airline: '旅客用スポット',
    cargo: '貨物用スポット',
    general_aviation: 'ゼネラルアビエーション',
    military: '軍用',
    none: '運航者の指定なし',
  },
  sizeClass: 'コード{{code}}、翼幅{{m}} mまで',
  moreAirlines: 'ほか{{count}}社',
  clickToStart: 'クリックするとここから開始します',
};
