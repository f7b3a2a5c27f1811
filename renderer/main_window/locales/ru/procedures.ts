/**
 * Russian procedure texts, with the obstacle and helicopter marks in capitals.
 */
export const procedures = {
  noData: 'Процедур нет',
  obstacle: 'ПРЕПЯТСТВИЯ',
  copter: 'ВЕРТОЛЁТЫ',
  rnav: 'RNAV',
};
