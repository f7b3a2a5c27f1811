/**
 * Russian texts for the two stages of an update: available offers the download, ready the restart
 * that installs it.
 */
export const update = {
  available: {
    title: 'Доступно обновление',
    description: 'Corvane {{version}} можно загрузить',
    download: 'Загрузить',
    dismiss: 'Позже',
  },
  ready: {
    title: 'Обновление готово',
    description: 'Corvane {{version}} установится при перезапуске',
    restart: 'Перезапустить',
    dismiss: 'Позже',
  },
};
