/**
 * Russian labels for playing, stopping and spelling out a Morse identifier.
 */
export const morse = {
  play: 'Прослушать позывной',
  stop: 'Остановить',
  pattern: '{{ident}} азбукой Морзе: {{pattern}}',
};
