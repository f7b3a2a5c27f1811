import type { Map as MapLibreMap } from 'maplibre-gl';

/**
 * Calls back once the map's move and its handlers, which may start another, are done. Answers how to
 * call it off.
 */
export function afterMove(map: MapLibreMap, callBack: () => void): () => void {
  let task: ReturnType<typeof setTimeout> | undefined;
  const handleEnd = () => {
    task = setTimeout(callBack);
  };
  void map.once('moveend', handleEnd);
  return () => {
    map.off('moveend', handleEnd);
    clearTimeout(task);
  };
}
