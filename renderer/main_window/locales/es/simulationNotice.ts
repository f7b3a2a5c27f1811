/**
 * Spanish notice that the app is for simulation only. The body is a safety warning, so a rewording
 * must keep both the ban on real-world use and the reason for it.
 */
export const simulationNotice = {
  title: 'Solo para simulación de vuelo',
  body: 'Corvane está hecho para simuladores de vuelo. Nunca lo uses, ni las cartas que muestra ni sus datos, para la aviación o la navegación reales: pueden estar incompletos, ser inexactos o estar desactualizados.',
  accept: 'Entendido',
  version: 'Corvane v{{version}}',
};
