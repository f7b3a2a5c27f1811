/**
 * Words the list of recent flights in Japanese. `emptyHint` states the limit of 10 as plain text,
 * so it must change with that limit.
 */
export const logbook = {
  clearAll: 'すべて消去',
  empty: '最近のフライトはありません',
  emptyHint: '起動すると、直近10回のフライトがここに表示されます',
  shareHint:
    'フライトに問題がありましたか？コピーアイコンをクリックすると、Discordで開発者に詳細を伝えられます。',
  timeLive: '現在',
  coldAndDark: 'コールド＆ダーク',
  ready: '飛行準備完了',
  copyJson: '起動時のJSONをコピー',
  copyJsonToast:
    '起動時のJSONをコピーしました。このフライトに問題があれば、Discordに貼り付けてください。',
  restore: 'この設定を読み込む',
};
