/**
 * English labels for playing an ident in Morse code and showing its pattern.
 */
export const morse = {
  play: 'Play ident',
  stop: 'Stop',
  pattern: '{{ident}} in Morse: {{pattern}}',
} as const;
