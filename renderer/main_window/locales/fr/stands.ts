/**
 * Describes parking stands in French by who uses them and how large an aircraft they take. The
 * `operation` keys are the words X-Plane's airport data uses, so they must not be translated;
 * `none` means no restriction and therefore reads "all operators". `sizeClass` has metres built
 * in: C and 36 give "Code C, envergure jusqu’à 36 m".
 */
export const stands = {
  operation: {
    airline: 'Compagnies aériennes',
    cargo: 'Fret',
    general_aviation: 'Aviation générale',
    military: 'Militaire',
    none: 'Tous exploitants',
  },
  sizeClass: 'Code {{code}}, envergure jusqu’à {{m}} m',
  moreAirlines: '+{{count}} autres',
  clickToStart: 'Cliquez pour commencer ici',
};
