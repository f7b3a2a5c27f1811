/**
 * Covers the two stages of an update in French: `available` before the download and `ready` once
 * it waits for a restart. The groups have the same shape except for the action, `download` in one
 * and `restart` in the other.
 */
export const update = {
  available: {
    title: 'Mise à jour disponible',
    description: 'Corvane {{version}} est prêt à télécharger',
    download: 'Télécharger',
    dismiss: 'Plus tard',
  },
  ready: {
    title: 'Mise à jour prête',
    description: 'Corvane {{version}} s’installera au redémarrage',
    restart: 'Relancer maintenant',
    dismiss: 'Plus tard',
  },
};
