/**
 * Gives the flight panel its Japanese texts for widening, folding and clearing the plan.
 */
export const flightInfoPanel = {
  expand: 'フライトパネルを広げる',
  collapse: 'フライトパネルをたたむ',
  clear: 'フライトプランを消去',
};
