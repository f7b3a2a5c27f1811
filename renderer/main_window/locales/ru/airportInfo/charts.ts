/**
 * Russian text for the FAA chart list, grouped by flight phase. expired warns that links from a
 * past AIRAC cycle may no longer open.
 */
export const charts = {
  title: 'Схемы',
  cycle: 'FAA {{cycle}}',
  expired: 'Этот список схем — из прошлого цикла AIRAC. Ссылки могут уже не открываться.',
  groups: {
    airport: 'Аэропорт',
    departures: 'Вылет',
    arrivals: 'Прилёт',
    approaches: 'Заходы',
    minimums: 'Минимумы',
  },
  showOnMap: 'Показать на карте',
  hideFromMap: 'Убрать с карты',
  openPdf: 'Открыть PDF в браузере',
  simulationOnly: 'Схемы FAA. Только для авиасимуляторов, не для настоящей навигации.',
};
