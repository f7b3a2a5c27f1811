/**
 * Explains the tablet page's connection state in Japanese; only `pairingReset` requires another
 * scan.
 */
export const tablet = {
  desktopOnly: 'コンピューター上のCorvaneで使用できます',
  reconnecting: 'Corvaneとの接続が切れました。再接続中…',
  programEnded:
    'コンピューターのCorvaneが終了しました。再び起動すると、このページも使えるようになります。',
  pairingReset: 'ペアリングがリセットされました。CorvaneのQRコードをもう一度読み取ってください。',
};
