/**
 * Polish labels for the replay controls. The speed template adds the multiplication sign, so 4
 * becomes "4×".
 */
export const replay = {
  title: 'Odtwarzanie',
  play: 'Odtwórz',
  pause: 'Wstrzymaj',
  speed: '{{speed}}×',
  speedTooltip: 'Zmień szybkość odtwarzania',
  follow: 'Śledź samolot',
  stop: 'Zakończ odtwarzanie',
};
