/**
 * Texts describing parking stands. The template supplies the metre sign, so code C with m = 36
 * reads "Code C, wingspan to 36 m".
 */
export const stands = {
  operation: {
    airline: 'Airline berth',
    cargo: 'Cargo berth',
    general_aviation: 'General aviation',
    military: "Navy an' military",
    none: 'Any crew',
  },
  sizeClass: 'Code {{code}}, wingspan to {{m}} m',
  moreAirlines: '+{{count}} more',
  clickToStart: "Click to start here, cap'n",
};
