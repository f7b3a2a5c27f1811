/**
 * Button labels for opening, folding and clearing the flight panel.
 */
export const flightInfoPanel = {
  expand: 'Abrir o painel de voo',
  collapse: 'Recolher o painel de voo',
  clear: 'Limpar o plano de voo',
};
