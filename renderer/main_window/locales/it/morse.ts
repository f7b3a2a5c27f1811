/**
 * Italian labels for hearing an identifier in Morse; pattern puts the ident before its code.
 */
export const morse = {
  play: 'Ascolta l’identificativo',
  stop: 'Ferma',
  pattern: '{{ident}} in Morse: {{pattern}}',
};
