import type { Position } from '../geo/position';

/** One end of a land runway. */
export interface RunwayEnd extends Position {
  /** Two digits and an optional letter, such as "09" or "16L". */
  name: string;
  /** True heading from this end to the other. */
  headingDeg: number;
  lengthNm: number;
  /** The airport's elevation. */
  elevationFt: number | null;
  /** Known to be of grass, gravel or the like. */
  isSoft?: boolean;
}
