/**
 * Russian messages for when no stands or runways are found.
 */
export const sidebar = {
  noGatesFound: 'Стоянки не найдены',
  noRunwaysFound: 'ВПП не найдены',
};
