/**
 * Russian labels for the flight plan bar, where clear removes the plan itself and hide just the
 * bar.
 */
export const flightPlanBar = {
  clear: 'Убрать план полёта с карты',
  cleared: 'План полёта убран',
  hide: 'Скрыть полосу плана полёта',
  show: 'Показать полосу плана полёта',
  jumpToDeparture: 'Перейти к вылету',
  jumpToArrival: 'Перейти к прилёту',
  scrollBack: 'Прокрутить назад',
  scrollForward: 'Прокрутить вперёд',
};
