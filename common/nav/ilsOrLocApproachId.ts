/**
 * What the simulator calls the approach of an FAA chart such as "ILS Z OR LOC Z RWY 16L": I16LZ.
 * Null for charts that are not of both an ILS and its localizer alone.
 */
export function ilsOrLocApproachId(chartName: string): string | null {
  const name = chartName.trim().toUpperCase();
  if (name.startsWith('COPTER') || !/\bILS\b/.test(name) || !name.includes('OR LOC')) return null;
  const [, number, side = ''] = /RWY (\d{1,2})([LRC])?/.exec(name) ?? [];
  if (!number) return null;
  const [, variant] =
    /ILS ([W-Z]) OR/.exec(name) ?? /OR LOC(?:\/DME)? ([W-Z]) RWY/.exec(name) ?? [];
  const ending = variant ? `${side || '-'}${variant}` : side;
  return `I${number.padStart(2, '0')}${ending}`;
}
