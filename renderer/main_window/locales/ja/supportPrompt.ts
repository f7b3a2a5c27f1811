/**
 * Words the donation request in Japanese, separating postponement from permanent dismissal.
 */
export const supportPrompt = {
  title: 'Corvaneはいかがですか？',
  description: '寄付は、開発の継続と新機能の追加に役立てられます。',
  donate: 'このプロジェクトを支援',
  notNow: '後で',
  dontShowAgain: '今後は表示しない',
};
