/**
 * French notices for a lost internet connection and for X-Plane no longer answering; both promise
 * recovery without user action.
 */
export const app = {
  offline:
    'Vous êtes hors ligne. La météo, le trafic et les cartes se mettront à jour au retour de la connexion.',
  xplaneGone: 'X-Plane ne répond plus. Corvane se reconnectera à son retour.',
};
