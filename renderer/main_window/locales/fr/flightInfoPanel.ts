/**
 * French labels for unfolding and folding the flight summary and for clearing the plan.
 */
export const flightInfoPanel = {
  expand: 'Déplier le résumé du vol',
  collapse: 'Replier le résumé du vol',
  clear: 'Effacer le plan de vol',
};
