/**
 * Messages for the tablet page. A dropped connection or closed program resumes by itself, but a
 * reset pairing needs a new scan.
 */
export const tablet = {
  desktopOnly: 'Disponível no Corvane do seu computador',
  reconnecting: 'Conexão com o Corvane perdida. Reconectando…',
  programEnded:
    'O Corvane foi fechado no seu computador. Esta página continua quando ele abrir de novo.',
  pairingReset: 'O pareamento foi redefinido. Escaneie o código QR no Corvane de novo.',
};
