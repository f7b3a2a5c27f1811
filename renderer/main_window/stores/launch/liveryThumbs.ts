/*
 * Holds the sizes of the livery pictures and works out the heights that follow from a width. At
 * 200 pixels a card is 141 high and the grid 318.
 */
import { clamp } from '@common/math/clamp';

/** Pixels. */
export const LIVERY_THUMB_WIDTH = { min: 120, max: 320, step: 20, default: 200 } as const;
const NAME_HEIGHT = 28;
const GRID_GAP = 12;
const GRID_PADDING = 24;

export function snapLiveryThumbWidth(width: unknown): number {
  const { min, max, step, default: usual } = LIVERY_THUMB_WIDTH;
  if (typeof width !== 'number' || !Number.isFinite(width)) return usual;
  // Rounds before it limits: 250 becomes 260, and 50 becomes 120.
  return clamp(Math.round(width / step) * step, min, max);
}

/** A picture of 16 by 9 and the name below it. */
export const liveryCardHeight = (width: number): number =>
  Math.round((width * 9) / 16) + NAME_HEIGHT;

/** Two rows. */
export const liveryGridHeight = (width: number): number =>
  liveryCardHeight(width) * 2 + GRID_GAP + GRID_PADDING;
