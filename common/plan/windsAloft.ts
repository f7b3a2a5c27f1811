/*
 * A point here is a bare position, without a level.
 */
import type { Position } from '../geo/position';

export type WindsAloftPoint = Position;
