/**
 * Russian texts for an airport chart laid over the map, with separate errors for a failed
 * download, a chart absent from the current cycle and one that can't be placed.
 */
export const chartOverlay = {
  title: 'Схема на карте',
  heading: 'Схема {{icao}}',
  hide: 'Убрать схему',
  loading: 'Загрузка схемы',
  opacity: 'Непрозрачность',
  opacityValue: '{{percent}} %',
  errors: {
    network: 'Не удалось загрузить схему с сайта FAA.',
    unavailable: 'У FAA нет этой схемы в текущем цикле.',
    unplaceable: 'Эту схему нельзя разместить на карте.',
  },
};
