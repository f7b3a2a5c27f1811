/** From here up, altitudes are told as flight levels. */
export const FLIGHT_LEVELS_FROM_FT = 18_000;

/** A flight level's three figures; nobody flies below the first. */
export const flightLevelFigures = (ft: number): string =>
  String(Math.max(0, Math.round(ft / 100))).padStart(3, '0');

/** As pilots write it, with three figures: "FL004", "FL350". */
export const flightLevelText = (ft: number): string => `FL${flightLevelFigures(ft)}`;
