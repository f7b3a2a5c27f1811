/** Such as 12,500: nobody gives fuel, speed or a distance in thousandths. */
const GROUPED = /^[1-9]\d{0,2}(,\d{3})+$/;

/** The number in a text, with a decimal point or comma; null for an empty text and for any other. */
export function parseAmount(text: string): number | null {
  const trimmed = text.trim();
  const figure = GROUPED.test(trimmed) ? trimmed.replaceAll(',', '') : trimmed.replace(',', '.');
  const value = figure === '' ? Number.NaN : Number(figure);
  return Number.isFinite(value) && value >= 0 ? value : null;
}
