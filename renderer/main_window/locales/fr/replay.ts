/**
 * French labels for the flight replay controls. The multiplication sign belongs to the text, so
 * speed 4 reads "4×".
 */
export const replay = {
  title: 'Replay',
  play: 'Lire',
  pause: 'Pause',
  speed: '{{speed}}×',
  speedTooltip: 'Changer la vitesse de lecture',
  follow: 'Suivre l’avion',
  stop: 'Arrêter le replay',
};
