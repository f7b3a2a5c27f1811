/** The map's context menu. */
export function MapContextMenu() {
  return null;
}
