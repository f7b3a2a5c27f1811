/**
 * Italian text for parking stands. Wingspan is fixed in metres by sizeClass: code C with 36 gives
 * "Codice C, apertura alare fino a 36 m".
 */
export const stands = {
  operation: {
    airline: 'Piazzola di linea',
    cargo: 'Piazzola cargo',
    general_aviation: 'Aviazione generale',
    military: 'Militare',
    none: 'Qualsiasi operatore',
  },
  sizeClass: 'Codice {{code}}, apertura alare fino a {{m}} m',
  moreAirlines: '+{{count}} altre',
  clickToStart: 'Fai clic per partire da qui',
};
