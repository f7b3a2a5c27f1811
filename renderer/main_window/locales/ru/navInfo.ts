/**
 * Russian labels for navaid and waypoint details, keeping planned altitude (altitude) apart from
 * ground height (elevation).
 */
export const navInfo = {
  waypoint: 'Точка маршрута',
  frequency: 'Частота',
  ident: 'Позывной',
  runway: 'ВПП',
  course: 'Заданный курс',
  altitude: 'Плановая высота',
  elevation: 'Превышение',
  bearing: 'Пеленг',
  radial: 'Радиал',
  distance: 'Расстояние',
  noPlane: 'Позиция самолёта неизвестна',
};
