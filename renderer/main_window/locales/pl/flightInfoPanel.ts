/**
 * Polish labels for expanding, collapsing and clearing the flight panel.
 */
export const flightInfoPanel = {
  expand: 'Rozwiń panel lotu',
  collapse: 'Zwiń panel lotu',
  clear: 'Wyczyść plan lotu',
};
