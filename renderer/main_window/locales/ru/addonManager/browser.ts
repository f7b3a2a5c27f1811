/**
 * Russian text for browsing, switching and deleting add-ons. tabStats_other puts the number after
 * the noun, "Дополнения: 5, вкл.: 3, выкл.: 2", so the noun need not agree with it. The errors
 * keys are codes to be matched exactly. HOLDS_AIRCRAFT lists the other aircraft in the folder,
 * since deleting it would remove them too.
 */
export const browser = {
  tabStats_one: '{{count}} дополнение, вкл.: {{enabled}}, выкл.: {{disabled}}',
  tabStats_other: 'Дополнения: {{count}}, вкл.: {{enabled}}, выкл.: {{disabled}}',
  version: 'v{{version}}',
  versionUpdate: 'v{{current}} → {{latest}}',
  confirmDelete: 'Удалить «{{name}}»? Отменить это нельзя.',
  errors: {
    NOT_FOUND: 'Не найдено: {{path}}',
    SCAN_FAILED: 'Не удалось просмотреть: {{reason}}',
    TOGGLE_FAILED: 'Не удалось переключить: {{reason}}',
    DELETE_FAILED: 'Не удалось удалить: {{reason}}',
    HOLDS_AIRCRAFT:
      'В этой папке есть и другие самолёты: {{files}}. Перенесите их, прежде чем удалять.',
    PLUGIN_IN_USE: 'Этот плагин занят X-Plane. Закройте X-Plane и попробуйте снова.',
    FILE_IN_USE: 'Файл {{fileName}} открыт в другой программе. Закройте её и попробуйте снова.',
    PERMISSION_DENIED:
      'Доступ запрещён. Папка X-Plane лежит в защищённом месте. Запустите Corvane от имени администратора.',
    PATH_TRAVERSAL: 'Небезопасный путь отклонён: {{path}}',
    INVALID_INPUT: 'Неверное значение: {{field}}',
  },
};
