/**
 * Russian messages for a tablet page that lost its connection, was unpaired or outlived the
 * program.
 */
export const tablet = {
  desktopOnly: 'Доступно в Corvane на компьютере',
  reconnecting: 'Связь с Corvane потеряна. Подключение…',
  programEnded: 'Corvane на компьютере закрыт. Страница оживёт, когда он снова запустится.',
  pairingReset: 'Подключения сброшены. Снова отсканируйте QR-код в Corvane.',
};
