import { normalizeRunwayDesignator } from './readRunwayEnds';

/** By which runway ends are told apart, however they are written: "RW9" and "9" are "09". */
export const runwayKey = (designator: string): string =>
  normalizeRunwayDesignator(designator) ?? designator.trim().toUpperCase();
