/**
 * Words Morse playback in Japanese, with slots for the identifier and its pattern.
 */
export const morse = {
  play: '識別符号を再生',
  stop: '停止',
  pattern: '{{ident}}のモールス符号：{{pattern}}',
};
