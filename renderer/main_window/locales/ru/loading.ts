/**
 * Russian texts for reading X-Plane's data at startup: progress, faulty files and blocked access.
 * ignoredFile means X-Plane's own data is used instead, while unusableFile means the data stays
 * absent until the file is replaced. The faults entries fill {{reason}} in the middle of a
 * sentence: they begin in lower case, refer to the masculine "Файл" and leave out the full stop,
 * which the outer text supplies, as in "Файл a.dat не подходит: он обрезан." The checking,
 * up-to-date and failed texts stand both at the top level and under messages, so reword both
 * places together. customScenery with 3 and 40 ends in "3/40".
 */
export const loading = {
  title: 'Corvane',
  badge: 'Загрузка данных',
  failed: 'Загрузка не удалась',
  initializing: 'Подготовка…',
  pathNotConfigured: 'Папка X-Plane не указана',
  configurationRequired: 'Нужна настройка',
  configureXPlanePath: 'Указать папку X-Plane',
  verifying: 'Проверка изменений…',
  upToDate: 'Всё актуально',
  stillWorking: 'Работа идёт, последнее обновление {{seconds}} с назад',
  ignoredFile: 'Файл {{path}} не подходит: {{reason}}. Вместо него работают данные самого X-Plane.',
  unusableFile:
    'Файл {{path}} не подходит: {{reason}}. Его данных не будет, пока вы не замените файл.',
  faults: {
    missing: 'его нет на месте',
    unreadable: 'он не читается',
    noNavData: 'в нём нет навигационных данных',
    oldFormat: 'у него формат старой версии X-Plane',
    cutOff: 'он обрезан',
  },
  steps: {
    airports: 'Аэропорты',
    navaids: 'Радиосредства',
    waypoints: 'Точки маршрута',
    airspaces: 'Воздушное пространство',
    airways: 'Воздушные трассы',
  },
  messages: {
    checking: 'Проверка изменений…',
    upToDate: 'Всё актуально',
    firstLaunch: 'Первый запуск: создание базы данных…',
    sceneryChanged: 'Сцены изменились: обновление базы данных…',
    globalAirports: 'Чтение Global Airports…',
    customScenery: 'Просмотр Custom Scenery {{current}}/{{total}}',
    savingDatabase: 'Сохранение в базу данных…',
    airportsDone: 'Аэропорты загружены',
    airportList: 'Загрузка списка аэропортов…',
    navaids: 'Загрузка радиосредств…',
    navaidsDone: 'Радиосредства загружены',
    waypoints: 'Загрузка точек маршрута…',
    waypointsDone: 'Точки маршрута загружены',
    airspaces: 'Загрузка воздушного пространства…',
    airspacesDone: 'Воздушное пространство загружено',
    airways: 'Загрузка воздушных трасс…',
    airwaysDone: 'Воздушные трассы загружены',
    complete: 'Все данные загружены',
    failed: 'Загрузка не удалась',
  },
  details: {
    globalAirports: 'Global Airports',
  },
  hints: {
    permissionMac:
      'macOS блокирует доступ к файлам. Откройте «Системные настройки» > «Конфиденциальность и безопасность» > «Файлы и папки», разрешите доступ для Corvane и перезапустите программу.',
    permissionWindows:
      'Windows блокирует доступ к файлам. Щёлкните Corvane правой кнопкой и выберите «Запуск от имени администратора» или проверьте права на папку: «Свойства» > «Безопасность».',
    permissionLinux:
      'Доступ запрещён. Проверьте, что вы можете читать папку X-Plane, или выполните для файла chmod +r.',
    fileBusy:
      'Файл занят другой программой. Закройте X-Plane и программы для сцен и дополнений, затем повторите.',
  },
};
