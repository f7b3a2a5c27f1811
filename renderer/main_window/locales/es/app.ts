/**
 * Spanish notices for a lost internet connection and for X-Plane no longer responding.
 */
export const app = {
  offline:
    'Sin conexión. La meteorología, el tráfico y los mapas se actualizarán cuando vuelvas a conectarte.',
  xplaneGone: 'X-Plane ha dejado de responder. Corvane se reconectará cuando vuelva.',
};
