/**
 * Labels for playing an ident as Morse. `pattern` takes the code ready-made: ident E with "."
 * reads "E in Morse: .".
 */
export const morse = {
  play: 'Hear the ident',
  stop: 'Stop',
  pattern: '{{ident}} in Morse: {{pattern}}',
};
