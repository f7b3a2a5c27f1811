/** The controls of a flight replay. `--map-replay-bottom` is how high they clear the profile. */
export function ReplayControls() {
  return null;
}
