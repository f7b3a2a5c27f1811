/** As reports write them: in sixteenths, such as "1 1/2" or "3/16", else with at most two decimals. */
export function formatStatuteMiles(miles: number): string {
  const sixteenths = Math.round(miles * 16);
  if (Math.abs(miles * 16 - sixteenths) > 1e-8) return `${Number(miles.toFixed(2))}`;
  const whole = Math.floor(sixteenths / 16);
  const rest = sixteenths % 16;
  if (rest === 0) return `${whole}`;
  const divisor = [8, 4, 2, 1].find((candidate) => rest % candidate === 0) ?? 1;
  const fraction = `${rest / divisor}/${16 / divisor}`;
  return whole > 0 ? `${whole} ${fraction}` : fraction;
}
