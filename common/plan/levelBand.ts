/** The altitudes that a route allows, in feet; null where it is open. */
export interface LevelBand {
  minFt: number | null;
  maxFt: number | null;
}
