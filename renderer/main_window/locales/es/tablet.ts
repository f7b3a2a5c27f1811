/**
 * Spanish messages for the page opened on another device by QR code. A lost connection and a
 * closed program resume by themselves, whereas a pairing reset asks the user to scan again.
 */
export const tablet = {
  desktopOnly: 'Disponible en Corvane en tu ordenador',
  reconnecting: 'Se perdió la conexión con Corvane. Reconectando…',
  programEnded:
    'Corvane se ha cerrado en tu ordenador. Esta página continuará cuando vuelva a abrirse.',
  pairingReset: 'Se restableció el emparejamiento. Vuelve a escanear el código QR en Corvane.',
};
