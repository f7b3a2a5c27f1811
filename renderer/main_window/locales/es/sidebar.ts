/**
 * Spanish messages shown in place of a stand or runway list that is empty.
 */
export const sidebar = {
  noGatesFound: 'No hay puestos',
  noRunwaysFound: 'No hay pistas',
};
