/** This page belongs to the flight-strip window. */
export const isFlightStripView =
  new URLSearchParams(location.search).get('view') === 'flight-strip';
