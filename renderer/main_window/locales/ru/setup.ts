/**
 * Russian texts for choosing the X-Plane folder. missing comes first and stillMissing answers a
 * repeated check. The folderLacks texts name what was not found inside the folder, and onComputer
 * sends the user to the computer to choose.
 */
export const setup = {
  title: 'Corvane',
  subtitle: 'Для начала укажите папку с X-Plane',
  onComputer: 'Выберите папку X-Plane в Corvane на компьютере.',
  missing: 'X-Plane нет на прежнем месте. Подключён ли его диск?',
  stillMissing: 'Его по-прежнему там нет. Подключите диск или выберите другую папку.',
  wrongFolder:
    '{{path}} — не папка X-Plane. Выберите ту, где лежит сам симулятор; часто она называется X-Plane 12.',
  selectFolder: 'Выбрать папку X-Plane',
  changeFolder: 'Сменить папку',
  failedToBrowse: 'Не удалось открыть окно выбора папки',
  failedToSave: 'Не удалось сохранить',
  folderGone: 'Папка не существует',
  folderLacksFolder: 'Нет папки {{path}}',
  folderLacksFile: 'Нет файла {{path}}',
};
