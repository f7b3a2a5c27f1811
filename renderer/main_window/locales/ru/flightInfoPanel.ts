/**
 * Russian labels for unfolding, folding and clearing the flight panel.
 */
export const flightInfoPanel = {
  expand: 'Развернуть панель полёта',
  collapse: 'Свернуть панель полёта',
  clear: 'Очистить план полёта',
};
