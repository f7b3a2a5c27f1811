/**
 * Russian labels for weight and fuel; tankValue with 50 and "1200 kg" gives "50 % (1200 kg)".
 */
export const weightBalance = {
  title: 'Масса и топливо',
  empty: 'Пустой',
  fuel: 'Топливо',
  payload: 'Нагрузка',
  total: 'Всего',
  max: 'Макс.',
  over: '+{{amount}} лишних',
  allTanks: 'Все баки',
  tankValue: '{{pct}} % ({{weight}})',
  overallFuelValue: '{{pct}} % ({{weight}})',
  done: 'Готово',
};
