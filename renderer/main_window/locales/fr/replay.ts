export const replay = {
  title: 'Relecture',
  play: 'Lire',
  pause: 'Pause',
  speed: '{{speed}}×',
  speedTooltip: 'Changer la vitesse de lecture',
  follow: 'Suivre l’avion',
  stop: 'Arrêter la relecture',
};
