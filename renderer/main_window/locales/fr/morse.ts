/**
 * French labels for playing a navaid's identifier in Morse code; pattern shows the identifier
 * beside its signs.
 */
export const morse = {
  play: 'Écouter l’indicatif',
  stop: 'Arrêter',
  pattern: '{{ident}} en morse : {{pattern}}',
};
