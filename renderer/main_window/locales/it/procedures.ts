/**
 * Italian labels for airport procedures, with the capitals of the tags written into the strings.
 */
export const procedures = {
  noData: 'Nessuna procedura disponibile',
  obstacle: 'OSTACOLI',
  copter: 'ELICOTTERI',
  rnav: 'RNAV',
};
