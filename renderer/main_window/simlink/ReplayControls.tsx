/** The controls of a flight replay. */
export function ReplayControls() {
  return null;
}
