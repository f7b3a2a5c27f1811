/**
 * Parking stand text. Code C with 36 reads "Código C, envergadura até 36 m"; moreAirlines counts
 * only the airlines left out.
 */
export const stands = {
  operation: {
    airline: 'Posição de companhia aérea',
    cargo: 'Posição de carga',
    general_aviation: 'Aviação geral',
    military: 'Militar',
    none: 'Qualquer operador',
  },
  sizeClass: 'Código {{code}}, envergadura até {{m}} m',
  moreAirlines: '+{{count}} mais',
  clickToStart: 'Clique para começar aqui',
};
