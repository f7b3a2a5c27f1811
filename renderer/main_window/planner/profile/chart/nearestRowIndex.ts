/** The row nearest to a distance, of rows in order of distance; the earlier one of two as near. */
export function nearestRowIndex(
  rows: readonly { distance: number }[],
  distanceNm: number,
): number | null {
  if (rows.length === 0) return null;
  let low = 0;
  let high = rows.length - 1;
  while (low < high) {
    const middle = (low + high) >> 1;
    if ((rows[middle]?.distance ?? 0) < distanceNm) low = middle + 1;
    else high = middle;
  }
  const gapTo = (index: number) =>
    Math.abs((rows[index]?.distance ?? Number.POSITIVE_INFINITY) - distanceNm);
  return low > 0 && gapTo(low - 1) <= gapTo(low) ? low - 1 : low;
}
