/**
 * Spanish text describing parking stands. The metre unit is fixed in sizeClass, so m must be a
 * bare number in metres: code C with 36 gives "Código C, envergadura hasta 36 m".
 */
export const stands = {
  operation: {
    airline: 'Puesto de aerolínea',
    cargo: 'Puesto de carga',
    general_aviation: 'Aviación general',
    military: 'Militar',
    none: 'Cualquier operador',
  },
  sizeClass: 'Código {{code}}, envergadura hasta {{m}} m',
  moreAirlines: '+{{count}} más',
  clickToStart: 'Haz clic para empezar aquí',
};
