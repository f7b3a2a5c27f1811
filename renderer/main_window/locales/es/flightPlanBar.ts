/**
 * Spanish labels for the flight plan bar. Hiding the bar and clearing the plan are separate
 * actions, and cleared confirms the second.
 */
export const flightPlanBar = {
  clear: 'Quitar el plan de vuelo del mapa',
  cleared: 'Plan de vuelo quitado',
  hide: 'Ocultar la barra del plan de vuelo',
  show: 'Mostrar la barra del plan de vuelo',
  jumpToDeparture: 'Ir a la salida',
  jumpToArrival: 'Ir a la llegada',
  scrollBack: 'Desplazar hacia atrás',
  scrollForward: 'Desplazar hacia delante',
};
