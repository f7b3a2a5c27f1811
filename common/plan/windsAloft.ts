import type { Position } from '../geo/position';

export type WindsAloftPoint = Position;

/** The forecast service's answer as text, or why there is none. */
export interface WindsAloftResult {
  data: string | null;
  error: string | null;
  statusCode?: number;
}
