/**
 * Chinese texts for opening, closing and clearing the flight panel.
 */
export const flightInfoPanel = {
  expand: '展开飞行面板',
  collapse: '收起飞行面板',
  clear: '清除飞行计划',
};
