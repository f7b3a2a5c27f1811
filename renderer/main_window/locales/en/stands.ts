/**
 * English labels for parking stands. {{count}} is the number of airlines left over, so 3 gives "+3
 * more".
 */
export const stands = {
  operation: {
    airline: 'Airline stand',
    cargo: 'Cargo stand',
    general_aviation: 'General aviation',
    military: 'Military',
    none: 'Any operator',
  },
  sizeClass: 'Code {{code}}, wingspan to {{m}} m',
  moreAirlines: '+{{count}} more',
  clickToStart: 'Click to start here',
} as const;
