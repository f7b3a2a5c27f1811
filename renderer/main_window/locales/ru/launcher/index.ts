/*
 * Russian texts for setting up a flight, starting X-Plane with it or changing the flight in a
 * running X-Plane, and explaining why that failed. Texts for aircraft, weather, the weather dialog
 * and the logbook come from neighbouring modules and are nested under launcher, so
 * launcher.logbook is a different table from the top-level logbook. The rest is written in place,
 * from the waiting stages through the spawnError messages to the weight, start state and time
 * labels.
 */
import { aircraft } from './aircraft';
import { logbook } from './logbook';
import { weather } from './weather';
import { weatherDialog } from './weatherDialog';

/**
 * Several errors differ by cause, so keep their advice apart. spawnErrorNeedsAdmin suggests
 * running as administrator, while spawnErrorAccessBlocked is for when that is already so and
 * points to antivirus or folder protection. The three Api texts cover an unknown program on the
 * port, a named one and another X-Plane process. Names follow a colon, as in "Порт занят:
 * {{name}}", so they need no Russian case ending. Menu paths such as «Настройки» > «Журналы
 * X-Plane» repeat settings.title and settings.tabs.logs and must change with them.
 * spawnErrorMaybeLoading ends in a colon, so further text has to follow it.
 */
export const launcher = {
  title: 'Настройка полёта',
  launch: 'Запустить X-Plane',
  launching: 'Запуск…',
  changeFlight: 'Сменить полёт',
  changingFlight: 'Смена…',
  waiting: {
    companion: 'Запуск: {{name}}',
    delay: '{{names}}: {{seconds}} с форы перед X-Plane',
    start: 'Ожидание запуска X-Plane',
    flight: 'Ожидание, пока X-Plane загрузит полёт. Это может занять несколько минут.',
  },
  givenUp: 'Запуск отменён',
  givenUpLate: 'Corvane больше не ждёт X-Plane. Полёт всё же может начаться.',
  xplaneRunning: 'X-Plane запущен. Полёт сменится через API.',
  selectDeparture: 'Выберите место вылета на карте',
  selectAircraft: 'Выберите самолёт',
  xplaneVersion: 'XP{{version}}',
  xplaneVersionTitle: 'Сохранён для X-Plane {{version}}',
  weightFuelLabel: 'Масса и топливо',
  spawnErrorMissing:
    'По указанному пути нет программы X-Plane. Проверьте папку X-Plane в настройках.',
  spawnErrorGeneric:
    'Не удалось запустить X-Plane. Подробности в журнале («Настройки» > «Журналы X-Plane»).',
  spawnErrorNeedsAdmin:
    'Windows отказалась запустить X-Plane. Возможно, нужны права администратора или мешает антивирус. Попробуйте запустить Corvane от имени администратора.',
  spawnErrorAccessBlocked:
    'Windows отказалась запустить X-Plane, хотя Corvane уже работает от имени администратора, так что дело не в правах. Скорее всего, мешает антивирус или контролируемый доступ к папкам. Разрешите папку X-Plane и попробуйте снова.',
  spawnErrorNotAllowed:
    'Система отказалась запустить X-Plane. Проверьте, разрешено ли вам запускать программу в папке X-Plane.',
  spawnErrorStarting: 'X-Plane ещё запускается. Дождитесь загрузки, затем смените полёт здесь.',
  spawnErrorMaybeLoading: 'Если X-Plane ещё загружается, подождите. Если нет:',
  spawnErrorApiUnreachable:
    'X-Plane запущен, но Corvane не может связаться с ним через порт {{port}}. Когда X-Plane запускался, порт заняла другая программа, и X-Plane не повторит попытку до перезапуска. Закройте ту программу и перезапустите X-Plane.',
  spawnErrorApiHeldBy:
    'X-Plane запущен, но Corvane не может связаться с ним через порт {{port}}. Порт занят: {{name}}. Поэтому X-Plane запустился без web API и не повторит попытку до перезапуска. Закройте {{name}} и перезапустите X-Plane.',
  spawnErrorApiHeldByXPlane:
    'X-Plane запущен, но Corvane не может связаться с ним через порт {{port}}. Порт держит другой процесс X-Plane, или X-Plane настроен отклонять входящий трафик. Завершите лишние процессы X-Plane, проверьте Settings → Network в X-Plane и перезапустите его.',
  spawnErrorXPlaneTooOld: 'Для Corvane нужен X-Plane 12.4 или новее.',
  spawnErrorPathNotConfigured: 'Папка X-Plane не указана. Укажите её: «Настройки» > X-Plane.',
  spawnErrorInvalidConfig:
    'Полёт настроен не полностью. Выберите самолёт и место вылета и попробуйте снова.',
  changeFlightRejected: 'X-Plane не принял полёт: {{message}}',
  changeFlightConnectionLost:
    'Связь с X-Plane прервалась, пока он загружал полёт ({{reason}}). Проверьте X-Plane: возможно, полёт всё же загрузился.',
  aircraft,
  liveries: {
    title: 'Ливреи',
    default: 'Стандартная',
    previousLivery: 'Предыдущая ливрея',
    nextLivery: 'Следующая ливрея',
    thumbnailSize: 'Размер миниатюр',
  },
  specs: {
    emptyWeight: 'Пустой',
  },
  config: {
    takeoffWeight: 'Взлётная масса',
    ofMtow: 'из {{max}} макс.',
    maxHint: 'Максимальная взлётная масса (MTOW): с большей самолёту нельзя взлетать',
    overweight: '{{amount}} сверх максимума',
    spare: '{{amount}} в запасе',
    emptyHint: 'Сам самолёт, без топлива, людей и груза',
    payloadHint: 'Пилот, пассажиры и груз',
    fuel: 'Топливо',
    fuelHint: 'Топливо в баках при запуске двигателей',
    startState: 'Состояние на старте',
    startStateInFlight: 'В воздухе двигатели работают. Cold & Dark действует при старте на земле.',
    loadedByXPlane:
      'Этот самолёт X-Plane загружает сам: в файле самолёта не указано, в каких баках топливо.',
    livery: 'Ливрея',
    departure: 'Вылет',
    conditions: 'Условия',
  },
  startState: {
    ready: 'Готов к полёту',
    cold: 'Cold & Dark',
  },
  conditions: {
    untilSunset: '{{h}}h {{m}}m до заката',
    untilSunrise: '{{h}}h {{m}}m до восхода',
  },
  time: {
    live: 'Сейчас',
    set: 'Выбрать время',
    custom: 'Своё',
  },
  timePresets: {
    sunrise: 'Восход',
    sunset: 'Закат',
  },
  weather,
  weatherModal: {
    customTitle: 'Своя погода',
    customHint: 'Облака, ветер и видимость, слой за слоем',
  },
  weatherDialog,
  logbook,
};
