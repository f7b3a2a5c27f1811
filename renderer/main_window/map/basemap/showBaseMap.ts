import { rendererLogger } from '@app/logging/rendererLogger';
import { styleFromUrl } from '@app/stores/settings/mapStyleUrl';
import { showErrorToast } from '@app/ui/showErrorToast';
import { t } from 'i18next';
import type { Map as MapLibreMap, StyleSpecification } from 'maplibre-gl';
import { baseStyleOf, restoreBaseStyle } from './baseStyle';
import { baseStyleKind } from './baseStyleKind';
import { ownLayersForStyleSwitch } from './ownLayers';
import { plainGround } from './plainGround';
import { withReadableNames } from './readableNames';
import { watchBaseTiles } from './watchBaseTiles';

const RETRY_MS = 120_000;

/**
 * Shows a base map under the program's own layers. Where it can't be had the ground stays plain, and
 * the map tries again after a while, or as soon as the computer is back on the network. `onMissing`
 * hears of the first failure only.
 */
export async function showBaseMap(
  map: MapLibreMap,
  mapStyleUrl: string,
  signal: AbortSignal,
  onMissing?: () => void,
): Promise<void> {
  try {
    const style = await loadStyle(mapStyleUrl, signal);
    if (signal.aborted) return;
    const refusal = setBaseMap(map, style);
    if (refusal === null) {
      if (onMissing) watchBaseTiles(map, style, signal, onMissing);
      return;
    }
    const context = { action: 'load_map_style', cause: new Error(refusal) } as const;
    const options = { id: 'base-map', description: refusal };
    showErrorToast('map', context, t('layers.baseMapRefused'), options);
    setBaseMap(map, plainGround(baseStyleKind(mapStyleUrl)));
  } catch (error) {
    if (signal.aborted) return;
    rendererLogger.map.warn('Base map not loaded', error);
    onMissing?.();
    setBaseMap(map, plainGround(baseStyleKind(mapStyleUrl)));
    const retry = () => {
      clearTimeout(timer);
      window.removeEventListener('online', retry);
      void showBaseMap(map, mapStyleUrl, signal);
    };
    const timer = setTimeout(retry, RETRY_MS);
    window.addEventListener('online', retry, { signal });
  }
}

/** Answers why the map refuses the style, if it does: what it showed before then stays. */
function setBaseMap(map: MapLibreMap, style: StyleSpecification): string | null {
  const base = baseStyleOf(map);
  let refusal: string | null = null;
  const errors = map.on('error', ({ error }) => {
    refusal ??= error.message;
  });
  const loads = map.on('style.load', () => {
    refusal = null;
  });
  map.setStyle(style, { transformStyle: ownLayersForStyleSwitch(map) });
  errors.unsubscribe();
  loads.unsubscribe();
  if (refusal !== null) restoreBaseStyle(map, base);
  return refusal;
}

async function loadStyle(mapStyleUrl: string, signal: AbortSignal): Promise<StyleSpecification> {
  const style = styleFromUrl(mapStyleUrl);
  if (typeof style === 'string') {
    return withReadableNames(await fetchStyle(style, signal), baseStyleKind(mapStyleUrl));
  }
  // Where a picture is missing, the stars would show through the earth.
  const ground = plainGround(baseStyleKind(mapStyleUrl));
  return {
    ...ground,
    sources: { ...ground.sources, ...style.sources },
    layers: [...ground.layers, ...style.layers],
  };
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
