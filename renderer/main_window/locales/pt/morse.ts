/**
 * Morse identifier controls; pattern shows the identifier beside its code.
 */
export const morse = {
  play: 'Ouvir identificação',
  stop: 'Parar',
  pattern: '{{ident}} em Morse: {{pattern}}',
};
