/** A flight level's three figures; nobody flies below the first. */
export const flightLevelFigures = (ft: number): string =>
  String(Math.max(0, Math.round(ft / 100))).padStart(3, '0');

/** As pilots write it, with three figures: "FL004", "FL350". */
export const flightLevelText = (ft: number): string => `FL${flightLevelFigures(ft)}`;
