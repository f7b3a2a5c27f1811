/**
 * Russian wording for Gateway scenery packs, with the same keys and placeholders as the Portuguese
 * text. The airport code leads with a colon, as in "UUEE: сцена из Gateway удалена", and the pack
 * name follows the noun "пакете", so inserted names never need a case ending. credit has no word
 * for "by" for the same reason.
 */
export const gateway = {
  updateAvailable: 'В Gateway есть новая версия',
  installedFrom: 'Установлено из Gateway, работа {{id}}',
  credit: '{{artist}}, {{date}}',
  install: 'Установить',
  update: 'Обновить',
  installing: 'Установка…',
  remove: 'Удалить',
  viewOnGateway: 'Открыть в Gateway',
  installed: '{{icao}}: сцена из Gateway установлена',
  restartHint: 'Запустите X-Plane один раз, чтобы он подхватил новый пакет.',
  removed: '{{icao}}: сцена из Gateway удалена',
  conflictTitle: 'Аэропорт {{icao}} уже есть в другом пакете',
  conflictBody:
    'Этот аэропорт есть в пакете {{pack}}. X-Plane берёт первый включённый пакет, поэтому установка из Gateway может ничего не изменить, пока вы его не выключите. Всё равно установить?',
  installAnyway: 'Всё равно установить',
  errors: {
    DOWNLOAD_FAILED: 'Gateway не отвечает. Проверьте подключение и попробуйте снова.',
    BAD_PACKAGE: 'Gateway прислал файл, который не является пакетом сцен.',
    INSTALL_FAILED: 'Не удалось установить пакет.',
    NOT_INSTALLED: 'Для этого аэропорта не установлен пакет из Gateway.',
    INVALID_INPUT: 'Сначала укажите папку X-Plane.',
  },
};
