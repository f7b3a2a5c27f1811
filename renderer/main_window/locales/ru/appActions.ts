/**
 * Russian texts for opening a flight plan from a link or file and for naming an airport or
 * aircraft that isn't there. The planFaults entries start in lower case and have no full stop
 * because they read on after the colon before {{reason}}, as in "Не удалось загрузить a.fms: файл
 * не читается".
 */
export const appActions = {
  airportNotFound: '{{icao}} нет в списке аэропортов',
  aircraftNotFound: 'Среди установленных самолётов нет «{{name}}»',
  newStartNeeded: 'Чтобы использовать {{flags}}, сначала закройте Corvane и запустите снова',
  importConfirm: {
    title: 'Загрузить план полёта?',
    description:
      'Ссылка хочет загрузить план полёта с {{host}}. Продолжайте, только если доверяете источнику ссылки.',
    download: 'Загрузить',
    cancel: 'Отмена',
  },
  importDone: 'Загружено: {{fileName}}',
  importFailed: 'Не удалось загрузить план полёта с {{host}}: {{reason}}',
  importFileFailed: 'Не удалось загрузить {{fileName}}: {{reason}}',
  planFaults: {
    noPlan: 'это не план полёта X-Plane (.fms)',
    noAirports: 'в нём нет аэропорта вылета или прилёта',
    tooLarge: 'файл слишком велик для плана полёта',
    unreadable: 'файл не читается',
  },
};
