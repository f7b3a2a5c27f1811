/**
 * German labels for parking stands. The none key reads as open to any operator, not as a missing
 * value.
 */
export const stands = {
  operation: {
    airline: 'Linienflug',
    cargo: 'Fracht',
    general_aviation: 'Allgemeine Luftfahrt',
    military: 'Militär',
    none: 'Für alle Betreiber',
  },
  sizeClass: 'Code {{code}}, Spannweite bis {{m}} m',
  moreAirlines: '+{{count}} weitere',
  clickToStart: 'Klicken, um hier zu beginnen',
};
