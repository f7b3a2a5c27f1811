/** The distances along the measured line. */
export function MeasureLabels() {
  return null;
}
