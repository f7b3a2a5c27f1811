/**
 * Russian texts for the SimBrief account settings and the folders that plans are exported to.
 * testSuccessFull wraps another message, so with testSuccess as {{message}} it reads "План полёта
 * найден: EHAM → EGLL (B738)"; that is why testSuccess has no full stop. Pilot ID and Account
 * Settings stay in English so that users can find them on the SimBrief site.
 */
export const simbrief = {
  description: 'Импортируйте планы полёта из SimBrief.',
  pilotId: 'Pilot ID или имя пользователя',
  pilotIdHelp: 'Ваше имя пользователя SimBrief (псевдоним Navigraph) или числовой Pilot ID.',
  pilotIdPlaceholder: 'имя или 1234567',
  pilotIdNote: 'Pilot ID указан на simbrief.com в разделе Account Settings.',
  testSuccess: 'План полёта найден',
  testSuccessFull: '{{message}}: {{origin}} → {{destination}} ({{aircraft}})',
  needAccount: 'Нет учётной записи SimBrief?',
  freeService: 'SimBrief — бесплатный сервис планирования полётов.',
  linkLabel: 'simbrief.com',
  fmsExportTargets: {
    heading: 'Цели экспорта в FMS',
    description: 'Сохраняйте план полёта из SimBrief в папку планов вашего самолёта.',
    empty:
      'Целей пока нет. Добавьте цель, чтобы отправлять планы SimBrief прямо в папку дополнения.',
    add: 'Добавить цель',
    addTitle: 'Новая цель экспорта',
    editTitle: 'Изменить цель экспорта',
    dialogDescription:
      'Выберите формат SimBrief, который понимает ваш самолёт, и папку, откуда он читает планы.',
    format: 'Формат',
    label: 'Название',
    folder: 'Целевая папка',
    folderPlaceholder: '/X-Plane 12/Output/FMS plans',
    pickFolderTitle: 'Выберите папку экспорта',
    deleteTitle: 'Удалить эту цель экспорта?',
  },
};
