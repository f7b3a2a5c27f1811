/**
 * Words the error screen in Japanese. `noWebgl` covers missing graphics hardware, and
 * `sectionFailed` names the part that failed through `{{name}}`.
 */
export const errorBoundary = {
  description: '予期しないエラーが発生しました。もう一度試すか、アプリを再読み込みしてください。',
  errorDetails: 'エラーの詳細',
  reloadApp: '再読み込み',
  noWebgl:
    '地図の表示に必要なグラフィックハードウェアを使用できませんでした。主な原因は、リモートデスクトップでの接続、Corvaneのハードウェアアクセラレーションの無効化、グラフィックドライバーの起動失敗です。Corvaneを起動し直してください。繰り返す場合はPCを再起動してください。',
  sectionFailed: '{{name}}を読み込めませんでした',
  retry: '再試行',
};
