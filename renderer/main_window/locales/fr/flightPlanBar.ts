/**
 * French labels for the flight plan bar. Clearing removes the plan, while hiding only puts the bar
 * out of sight, so the two verbs must stay distinct.
 */
export const flightPlanBar = {
  clear: 'Effacer le plan de vol de la carte',
  cleared: 'Plan de vol effacé',
  hide: 'Masquer la barre du plan de vol',
  show: 'Afficher la barre du plan de vol',
  jumpToDeparture: 'Aller au départ',
  jumpToArrival: 'Aller à l’arrivée',
  scrollBack: 'Reculer',
  scrollForward: 'Avancer',
};
