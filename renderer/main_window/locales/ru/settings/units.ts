/**
 * Russian texts for the choice of units. length is for runways and stands, apart from distance.
 * The coordinate formats show one value three ways: 55.5125° is 55°30'45" or 55°30.75'.
 */
export const units = {
  description: 'Выберите, в чём показывать расстояние, высоту, скорость и другие величины.',
  measurements: 'Величины',
  distance: 'Расстояние',
  altitude: 'Высота',
  length: 'Длина ВПП и стоянок',
  speed: 'Скорость',
  verticalSpeed: 'Вертикальная скорость',
  weight: 'Масса',
  navigation: 'Навигация',
  coordinates: 'Координаты',
  coordinateFormats: {
    decimal: 'Десятичные градусы',
    dms: 'Градусы, минуты, секунды',
    dm: 'Градусы, десятичные минуты',
  },
  course: 'Направления',
  courseModes: {
    magnetic: 'Магнитные',
    true: 'Истинные',
    both: 'Оба',
  },
};
