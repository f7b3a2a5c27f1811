/**
 * Labels the replay controls in Japanese; speed=4 is shown as `4×`.
 */
export const replay = {
  title: 'リプレイ',
  play: '再生',
  pause: '一時停止',
  speed: '{{speed}}×',
  speedTooltip: '再生速度を変更',
  follow: '機体を追従',
  stop: 'リプレイを終了',
};
