/**
 * Japanese text for actions requested from outside the app, such as a link that loads a flight
 * plan. The planFaults are fragments without a full stop, so they can fill the reason after the
 * colon in importFailed or importFileFailed.
 */
export const appActions = {
  airportNotFound: '{{icao}}は空港一覧にありません',
  aircraftNotFound: '「{{name}}」に合う機体がインストールされていません',
  newStartNeeded: '{{flags}}を使うには、先にCorvaneを終了して、もう一度起動してください',
  importConfirm: {
    title: 'フライトプランをダウンロードしますか？',
    description:
      'リンクが{{host}}からフライトプランを読み込もうとしています。リンクの出どころを信頼できる場合だけ続けてください。',
    download: 'ダウンロード',
    cancel: 'キャンセル',
  },
  importDone: '{{fileName}}を読み込みました',
  importFailed: '{{host}}からフライトプランを読み込めませんでした：{{reason}}',
  importFileFailed: '{{fileName}}を読み込めませんでした：{{reason}}',
  planFaults: {
    noPlan: 'X-Planeのフライトプラン（.fms）ではありません',
    noAirports: '出発空港または到着空港がありません',
    tooLarge: 'フライトプランにしては大きすぎます',
    unreadable: '読み取れません',
  },
};
