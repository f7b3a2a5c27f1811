/**
 * English labels for expanding, collapsing and clearing the flight panel.
 */
export const flightInfoPanel = {
  expand: 'Expand flight panel',
  collapse: 'Collapse flight panel',
  clear: 'Clear flight plan',
} as const;
