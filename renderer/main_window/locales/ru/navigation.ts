/**
 * Russian map compass labels; faceNorth explains both dragging and pressing.
 */
export const navigation = {
  compass: 'Курс по компасу',
  trackAircraft: 'Следить за самолётом',
  faceNorth: 'Потяните, чтобы повернуть карту, нажмите, чтобы вернуть север наверх',
};
