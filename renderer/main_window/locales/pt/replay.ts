/**
 * Flight replay controls. speed adds the × itself, so 4 reads "4×".
 */
export const replay = {
  title: 'Reprodução',
  play: 'Reproduzir',
  pause: 'Pausar',
  speed: '{{speed}}×',
  speedTooltip: 'Mudar a velocidade de reprodução',
  follow: 'Seguir o avião',
  stop: 'Parar a reprodução',
};
