/**
 * Words the notice, in Japanese, that Corvane is for simulation only.
 */
export const simulationNotice = {
  title: 'フライトシミュレーション専用',
  body: 'Corvaneはフライトシミュレーター用に作られています。Corvaneと、表示されるチャートやデータを、実際の飛行や航法には絶対に使用しないでください。不完全、不正確、または古い場合があります。',
  accept: '理解しました',
  version: 'Corvane v{{version}}',
};
