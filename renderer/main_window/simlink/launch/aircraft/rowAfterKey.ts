import { clamp } from '@common/math/clamp';

/**
 * The row that a key leads to in a list that draws only the rows in view; null for keys that move by one
 * row or not at all.
 */
export function rowAfterKey(
  key: string,
  row: number,
  rowCount: number,
  rowsInView: number,
): number | null {
  const page = Math.max(1, rowsInView - 1);
  const targets: Record<string, number> = {
    Home: 0,
    End: rowCount - 1,
    PageUp: row - page,
    PageDown: row + page,
  };
  const target = targets[key];
  return target === undefined ? null : clamp(target, 0, rowCount - 1);
}
