import mapWorkerUrl from 'maplibre-gl/dist/maplibre-gl-worker.mjs?worker&url';

/** The map is most of the program's code, so that the screens before it are drawn without it. */
export async function loadMapScreen() {
  const [{ MapScreen }] = await Promise.all([import('@app/screen/MapScreen'), keepMapWorker()]);
  return { default: MapScreen };
}

/**
 * On a tablet the network may drop at any moment. A map whose worker doesn't load stays empty without a
 * word, so that it is fetched into the browser's cache first, where a failure is told.
 */
async function keepMapWorker(): Promise<void> {
  const answer = await fetch(mapWorkerUrl);
  if (!answer.ok) throw new Error(`The map's worker: HTTP ${answer.status}`);
  await answer.arrayBuffer();
}
