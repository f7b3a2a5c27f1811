/**
 * Words the settings for favourite and home airports in Japanese. `notInAirac` marks a favourite
 * absent from the current cycle, a different case from the empty list.
 */
export const airports = {
  description: 'お気に入りの空港とホーム空港を管理します。',
  startup: '起動時',
  autoNav: {
    label: '起動時にホーム空港を開く',
    description: 'Corvaneの起動時にホーム空港を開きます。',
  },
  favorites: {
    title: 'お気に入り',
    description: '空港パネルの星で追加できます。ホーム空港が先頭になります。',
    empty: 'お気に入りの空港はまだありません。空港パネルの星を選ぶと追加できます。',
    notInAirac: '現在のAIRACにありません',
  },
  actions: {
    setHome: 'ホーム空港に設定',
    clearHome: 'ホーム空港を解除',
    remove: '外す',
  },
};
