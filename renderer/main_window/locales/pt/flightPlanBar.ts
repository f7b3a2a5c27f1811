/**
 * Labels for the flight plan bar. Hiding the bar and removing the plan are separate actions, so
 * their wording must stay distinct.
 */
export const flightPlanBar = {
  clear: 'Remover o plano de voo do mapa',
  cleared: 'Plano de voo removido',
  hide: 'Ocultar a barra do plano de voo',
  show: 'Mostrar a barra do plano de voo',
  jumpToDeparture: 'Ir para a partida',
  jumpToArrival: 'Ir para a chegada',
  scrollBack: 'Rolar para trás',
  scrollForward: 'Rolar para a frente',
};
