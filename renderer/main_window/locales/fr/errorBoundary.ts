/**
 * French text shown when part of the interface fails. General errors offer a retry or a reload,
 * while noWebgl describes a missing graphics context and advises restarting the app, then the PC.
 * sectionFailed names the part that did not load.
 */
export const errorBoundary = {
  description: 'Une erreur inattendue s’est produite. Vous pouvez réessayer ou recharger l’app.',
  errorDetails: 'Détails de l’erreur',
  reloadApp: 'Recharger l’app',
  noWebgl:
    'La carte a besoin de l’accélération graphique et n’a pas pu l’obtenir. Cela vient en général d’une session de bureau à distance, de l’accélération matérielle désactivée pour Corvane ou d’un pilote graphique qui n’a pas démarré. Relancez Corvane ; si cela continue, redémarrez le PC.',
  sectionFailed: 'Échec du chargement : {{name}}',
  retry: 'Réessayer',
};
