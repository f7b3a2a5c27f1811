/** As reports write them: in eighths, such as "1 1/2", else with at most two decimals. */
export function formatStatuteMiles(miles: number): string {
  const eighths = Math.round(miles * 8);
  if (Math.abs(miles * 8 - eighths) > 8e-9) return `${Number(miles.toFixed(2))}`;
  const whole = Math.floor(eighths / 8);
  const rest = eighths % 8;
  if (rest === 0) return `${whole}`;
  const divisor = [4, 2, 1].find((candidate) => rest % candidate === 0) ?? 1;
  const fraction = `${rest / divisor}/${8 / divisor}`;
  return whole > 0 ? `${whole} ${fraction}` : fraction;
}
