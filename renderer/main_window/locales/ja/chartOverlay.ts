/**
 * Japanese text for a chart laid over the map; opacityValue adds the percent sign, so percent 60
 * gives "60%".
 */
export const chartOverlay = {
  title: '地図上のチャート',
  heading: '{{icao}}のチャート',
  hide: 'チャートを外す',
  loading: 'チャートを読み込み中',
  opacity: '不透明度',
  opacityValue: '{{percent}}%',
  errors: {
    network: 'FAAからチャートをダウンロードできませんでした。',
    unavailable: 'FAAには、このサイクルのこのチャートがありません。',
    unplaceable: 'このチャートは地図上に配置できません。',
  },
};
