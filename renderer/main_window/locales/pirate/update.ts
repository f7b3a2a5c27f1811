/**
 * Texts for the two stages of an update, first `available` for download, then `ready` to install
 * on restart. Both stages can be put off with `dismiss`.
 */
export const update = {
  available: {
    title: 'Update on the horizon',
    description: 'Corvane {{version}} be ready to download',
    download: 'Download',
    dismiss: 'Later',
  },
  ready: {
    title: 'Update ready',
    description: 'Corvane {{version}} will install when ye restart',
    restart: 'Restart now',
    dismiss: 'Later',
  },
};
