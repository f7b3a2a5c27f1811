/**
 * German labels for playing a station's ident as Morse code.
 */
export const morse = {
  play: 'Kennung abspielen',
  stop: 'Stopp',
  pattern: '{{ident}} als Morsezeichen: {{pattern}}',
};
