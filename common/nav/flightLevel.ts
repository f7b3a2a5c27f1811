/** As pilots write it, with three figures: "FL004", "FL350". */
export const flightLevelText = (ft: number): string =>
  `FL${String(Math.round(ft / 100)).padStart(3, '0')}`;
