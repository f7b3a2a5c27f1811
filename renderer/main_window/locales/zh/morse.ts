/**
 * Chinese texts for playing an identifier in Morse code.
 */
export const morse = {
  play: '播放识别码',
  stop: '停止',
  pattern: '{{ident}} 的莫尔斯电码：{{pattern}}',
};
