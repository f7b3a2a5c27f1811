/**
 * Labels the controls that expand, reduce and clear the flight panel, in Italian.
 */
export const flightInfoPanel = {
  expand: 'Espandi il pannello di volo',
  collapse: 'Riduci il pannello di volo',
  clear: 'Cancella il piano di volo',
};
