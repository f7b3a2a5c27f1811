/** The compass over the map. */
export function CompassRose() {
  return null;
}
