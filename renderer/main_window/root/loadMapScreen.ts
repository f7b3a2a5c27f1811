/** The map is most of the program's code, so that the screens before it are drawn without it. */
export async function loadMapScreen() {
  const { MapScreen } = await import('@app/screen/MapScreen');
  return { default: MapScreen };
}
