/**
 * Button labels for opening, folding and clearing the flight panel; `clear` concerns the plan,
 * while the other two concern only the panel.
 */
export const flightInfoPanel = {
  expand: 'Unfurl the flight panel',
  collapse: 'Furl the flight panel',
  clear: 'Clear the voyage plan',
};
