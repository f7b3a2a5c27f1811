/**
 * Spanish labels for flight playback controls; speed takes a bare number, so 4 reads "4×".
 */
export const replay = {
  title: 'Reproducción',
  play: 'Reproducir',
  pause: 'Pausar',
  speed: '{{speed}}×',
  speedTooltip: 'Cambiar la velocidad de reproducción',
  follow: 'Seguir al avión',
  stop: 'Detener la reproducción',
};
