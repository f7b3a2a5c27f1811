/**
 * Polish labels for playing an identifier in Morse code; the pattern is also shown as text beside
 * the identifier.
 */
export const morse = {
  play: 'Odtwórz znak',
  stop: 'Zatrzymaj',
  pattern: '{{ident}} alfabetem Morse’a: {{pattern}}',
};
