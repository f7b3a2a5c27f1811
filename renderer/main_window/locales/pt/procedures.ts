/**
 * Short procedure tags; HELICÓPT. is abbreviated and upper-case like its neighbours.
 */
export const procedures = {
  noData: 'Nenhum procedimento disponível',
  obstacle: 'OBSTÁCULO',
  copter: 'HELICÓPT.',
  rnav: 'RNAV',
};
