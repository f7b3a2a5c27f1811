/**
 * Russian texts for the map's context menu; removePoint takes away one point and clearMeasurement
 * the whole measurement, and {{value}} must arrive with its unit.
 */
export const mapContextMenu = {
  elevation: 'Превышение {{value}}',
  startHere: 'Начать здесь',
  copyCoordinates: 'Копировать координаты',
  copyForIns: 'Копировать для INS',
  coordinatesCopied: 'Координаты скопированы',
  measureFromHere: 'Измерить отсюда',
  removePoint: 'Убрать точку',
  clearMeasurement: 'Убрать измерение',
  measureTotal: 'Всего {{value}}',
  centerHere: 'Центрировать карту здесь',
};
