/**
 * Italian labels for the replay controls; speed takes a bare number, so 4 gives "4×".
 */
export const replay = {
  title: 'Replay',
  play: 'Riproduci',
  pause: 'Pausa',
  speed: '{{speed}}×',
  speedTooltip: 'Cambia la velocità di riproduzione',
  follow: 'Segui l’aereo',
  stop: 'Ferma il replay',
};
