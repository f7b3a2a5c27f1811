/**
 * A frequency that is written in steps of 10 kHz, in MHz. Channels are 25 kHz apart, so that the last
 * digit of some is missing: 12162 is 121.625.
 */
export function mhzOfTenKhzSteps(steps: number): number {
  const isShortened = steps % 10 === 2 || steps % 10 === 7;
  return (steps * 10 + (isShortened ? 5 : 0)) / 1000;
}
