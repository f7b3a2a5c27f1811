/**
 * Japanese text for an airport's FAA charts. expired warns that a list from a past AIRAC cycle may
 * hold links that no longer open.
 */
export const charts = {
  title: 'チャート',
  cycle: 'FAA {{cycle}}',
  expired: 'このチャート一覧は過去のAIRACサイクルのものです。リンクを開けない場合があります。',
  groups: {
    airport: '空港',
    departures: '出発',
    arrivals: '到着',
    approaches: '進入',
    minimums: '最低気象条件',
  },
  showOnMap: '地図に表示',
  hideFromMap: '地図から外す',
  openPdf: 'PDFをブラウザーで開く',
  simulationOnly:
    'FAAのチャートです。フライトシミュレーション専用で、実際の航法には使用できません。',
};
