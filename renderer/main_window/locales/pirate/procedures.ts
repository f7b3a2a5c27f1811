/**
 * Short procedure labels plus one message for an empty list; the capitalised tags are aviation
 * terms kept untranslated.
 */
export const procedures = {
  noData: 'Nary a procedure here',
  obstacle: 'OBSTACLE',
  copter: 'COPTER',
  rnav: 'RNAV',
};
