/**
 * Italian text for the two stages of an update: available offers the download, ready offers the
 * restart that installs it.
 */
export const update = {
  available: {
    title: 'Aggiornamento disponibile',
    description: 'Corvane {{version}} è pronto da scaricare',
    download: 'Scarica',
    dismiss: 'Più tardi',
  },
  ready: {
    title: 'Aggiornamento pronto',
    description: 'Corvane {{version}} si installerà al riavvio',
    restart: 'Riavvia ora',
    dismiss: 'Più tardi',
  },
};
