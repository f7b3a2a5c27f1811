/**
 * English text for the two stages of an update: ready to download, then ready to install on
 * restart.
 */
export const update = {
  available: {
    title: 'Update available',
    description: 'Corvane {{version}} is ready to download',
    download: 'Download',
    dismiss: 'Later',
  },
  ready: {
    title: 'Update ready',
    description: 'Corvane {{version}} will install when you restart',
    restart: 'Restart now',
    dismiss: 'Later',
  },
} as const;
