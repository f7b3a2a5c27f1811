/**
 * German text for the two stages of an update: first available for download, then ready to install
 * on restart. Both stages offer a later answer.
 */
export const update = {
  available: {
    title: 'Update verfügbar',
    description: 'Corvane {{version}} steht zum Herunterladen bereit',
    download: 'Herunterladen',
    dismiss: 'Später',
  },
  ready: {
    title: 'Update bereit',
    description: 'Corvane {{version}} wird beim Neustart installiert',
    restart: 'Jetzt neu starten',
    dismiss: 'Später',
  },
};
