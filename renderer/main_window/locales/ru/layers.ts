/**
 * Russian names for map layers, and messages for a base map that is refused or fails to load.
 */
export const layers = {
  baseMapRefused: 'Этот стиль карты нельзя показать',
  baseMapMissing: 'Не удаётся загрузить фон карты. Всё остальное на карте работает.',
  navigation: {
    airspaces: 'Воздушное пространство',
  },
  items: {
    navaids: 'Радиосредства (VOR/NDB/DME)',
    ils: 'ILS',
  },
};
