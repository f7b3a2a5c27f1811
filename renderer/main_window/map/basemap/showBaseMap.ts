import { rendererLogger } from '@app/logging/rendererLogger';
import { styleFromUrl } from '@app/settings/mapStyleUrl';
import type { Map as MapLibreMap, StyleSpecification } from 'maplibre-gl';
import { baseStyleKind } from './baseStyleKind';
import { ownLayersForStyleSwitch } from './ownLayers';
import { plainGround } from './plainGround';

/**
 * Shows a base map under the program's own layers. Where it can't be had the ground stays plain, and
 * the map tries again when the computer is back on the network.
 */
export async function showBaseMap(
  map: MapLibreMap,
  mapStyleUrl: string,
  signal: AbortSignal,
): Promise<void> {
  const show = (style: StyleSpecification) =>
    map.setStyle(style, { transformStyle: ownLayersForStyleSwitch(map) });
  try {
    const style = await loadStyle(mapStyleUrl, signal);
    if (!signal.aborted) show(style);
  } catch (error) {
    if (signal.aborted) return;
    rendererLogger.map.warn('Base map not loaded', error);
    show(plainGround(baseStyleKind(mapStyleUrl)));
    const retry = () => void showBaseMap(map, mapStyleUrl, signal);
    window.addEventListener('online', retry, { once: true, signal });
  }
}

async function loadStyle(mapStyleUrl: string, signal: AbortSignal): Promise<StyleSpecification> {
  const style = styleFromUrl(mapStyleUrl);
  return typeof style === 'string' ? fetchStyle(style, signal) : style;
}

export async function fetchStyle(url: string, signal?: AbortSignal): Promise<StyleSpecification> {
  const response = await fetch(url, { signal });
  if (!response.ok) throw new Error(`Map style ${response.status}`);
  const document: unknown = await response.json();
  if (!isStyle(document)) throw new Error('Not a map style');
  return document;
}

/** The map checks the rest, but needs these to begin. */
function isStyle(document: unknown): document is StyleSpecification {
  return (
    typeof document === 'object' &&
    document !== null &&
    'sources' in document &&
    typeof document.sources === 'object' &&
    'layers' in document &&
    Array.isArray(document.layers)
  );
}
