/**
 * Russian labels for flight replay; a speed of 4 shows as "4×".
 */
export const replay = {
  title: 'Воспроизведение',
  play: 'Воспроизвести',
  pause: 'Пауза',
  speed: '{{speed}}×',
  speedTooltip: 'Изменить скорость воспроизведения',
  follow: 'Следить за самолётом',
  stop: 'Остановить воспроизведение',
};
