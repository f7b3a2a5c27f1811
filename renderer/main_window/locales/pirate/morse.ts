export const morse = {
  play: 'Hear the ident',
  stop: 'Hush',
  pattern: '{{ident}} in Morse: {{pattern}}',
};
