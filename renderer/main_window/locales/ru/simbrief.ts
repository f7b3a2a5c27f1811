/**
 * Russian texts for fetching the latest SimBrief plan, reading its briefing and exporting it.
 * Under errors, invalid_user means the input doesn't look like a name or ID, while unknown_user
 * means SimBrief doesn't know it; no_plan asks the user to create a plan first. configurePilotId
 * quotes «Настройки» > SimBrief, so it must follow settings.title and settings.tabs.simbrief.
 * Names and labels come after "для" uninflected, so {{label}} can be any text. bulkSummary counts
 * successes against all targets: 2 of 3 gives "Отправлено 2 из 3".
 */
export const simbrief = {
  title: 'Импорт из SimBrief',
  description: 'Загрузить последний план полёта из SimBrief',
  notConfigured: 'SimBrief не настроен',
  configurePilotId: 'Укажите имя пользователя SimBrief или Pilot ID: «Настройки» > SimBrief',
  fetching: 'Загрузка плана полёта…',
  fetchError: 'Не удалось загрузить план полёта',
  ready: 'Можно загружать',
  clickToFetch: 'Загрузить последний план полёта из SimBrief',
  fetchLatest: 'Загрузить последний',
  refetch: 'Обновить',
  openFullBriefing: 'Открыть полный брифинг',
  errors: {
    invalid_user: 'Это не похоже на имя пользователя SimBrief или Pilot ID.',
    unknown_user: 'SimBrief не знает такого имени пользователя или Pilot ID.',
    no_plan: 'План полёта не найден. Сначала создайте его на сайте SimBrief.',
    refused: 'У SimBrief нет для вас плана полёта: {{reason}}',
    bad_response: 'SimBrief прислал ответ, который не удалось прочитать. Попробуйте чуть позже.',
    out_of_service: 'SimBrief временно не работает. Попробуйте снова через несколько минут.',
    network: 'Не удалось связаться с сайтом SimBrief. Проверьте подключение и попробуйте снова.',
  },
  briefing: {
    sigmetsTitle: 'Действующие SIGMET ({{count}})',
    sigmetsDesc:
      'Предупреждения об опасной погоде на маршруте: турбулентность, обледенение, грозы и другие.',
    noSigmets: 'Предупреждений об опасной погоде на маршруте нет',
    firTitle: 'Маршрут по FIR',
    firDesc: 'Районы управления движением, через которые проходит полёт',
    notamsTitle: 'NOTAM',
    notamsDesc:
      'Оперативные сообщения: закрытые аэропорты, изменения на ВПП и другие предупреждения',
    noNotams: 'NOTAM нет',
    transAltTitle: 'Высоты перехода',
    transAltDesc:
      'Высота, на которой высотомер переводят с местного QNH на стандартное давление (STD) и обратно',
  },
  export: {
    success: 'Файл {{filename}} записан для {{label}}',
    failure: 'Не удалось экспортировать для {{label}}: {{reason}}',
    bulkSummary: 'Отправлено {{ok}} из {{total}}',
  },
};
