/** "27 L" as 27L. The number stays as written, 9 or 09; null when no runway can have it. */
export function normalizeAtisRunway(text: string): string | null {
  const [, number = '', side = ''] = /^(\d{1,2})\s*([LRC]?)$/.exec(text) ?? [];
  const isRunway = Number(number) >= 1 && Number(number) <= 36;
  return isRunway ? number + side : null;
}
