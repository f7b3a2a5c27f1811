/*
 * Takes one snapshot of the program, its memory and the map for the debug panels.
 * `gatherDebugStats` first awaits the answers of the bridge one after another, then makes sure
 * that the map still stands, and reads the stores and the map in one go. Requests go through
 * `answerOr`, so that one that is rejected costs its own figure and not the whole snapshot.
 */
import { isMapDestroyed } from '@app/map/layers/styleReady';
import { useAppStore } from '@app/stores/useAppStore';
import { useMapStore } from '@app/stores/useMapStore';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { type LayerInspectorGroup, layerInspectorData } from './layerInspector';

export interface DebugStats {
  appVersion: string;
  shellVersion: string;
  webEngineVersion: string;
  zoom: number;
  center: { lng: number; lat: number };
  layerCount: number;
  sourceCount: number;
  airportICAO: string | null;
  airportSource: string;
  /** Empty while the panel of layers is closed. */
  inspectorData: LayerInspectorGroup[];
  terrainActive: boolean;
  terrainSourceLoaded: boolean;
  hillshadeSourceLoaded: boolean;
  /**
   * `off` means that the question itself failed, `disconnected` that the answer was no.
   */
  xplaneWs: 'connected' | 'disconnected' | 'off';
  vatsimEnabled: boolean;
  ivaoEnabled: boolean;
  /**
   * Text with its unit, or `UNKNOWN` where no figure was to be had.
   */
  rendererHeapMB: string;
  mainRssMB: string;
  mainHeapMB: string;
  /**
   * Whole milliseconds; 0 also stands for a request that failed.
   */
  ipcLatencyMs: number;
  xplanePath: string;
  configPath: string;
  logPath: string;
}

export const UNKNOWN = '—';

/** Null when the map has gone meanwhile. What can't be learned is left unknown. */
export async function gatherDebugStats(
  map: MapLibreMap,
  withLayers: boolean,
): Promise<DebugStats | null> {
  const appVersion = await answerOr(appAPI.getVersion(), UNKNOWN);
  // A rejected request becomes null first, so that it and an answer of null both end as `UNKNOWN`.
  const xplanePath = (await answerOr(xplaneAPI.getPath(), null)) ?? UNKNOWN;
  const configPath = await answerOr(appAPI.getConfigPath(), UNKNOWN);
  const logPath = await answerOr(appAPI.getLogPath(), UNKNOWN);
  // Awaited alone, so that no other request of this snapshot runs beside it and lengthens the
  // time.
  const ipcLatencyMs = await measureLatency();
  const memory = await answerOr(appAPI.getProcessMemory(), null);
  const isConnected = await answerOr(xplaneServiceAPI.isStreamConnected(), null);
  // The map can be destroyed during the awaits above. Nothing is awaited after this check, so it
  // holds for all reads of the map below.
  if (isMapDestroyed(map)) return null;

  const { selectedICAO, selectedAirportIsCustom } = useAppStore.getState();
  const { vatsimEnabled, ivaoEnabled } = useMapStore.getState();
  const style = map.getStyle();
  return {
    appVersion,
    shellVersion: versions.shell(),
    webEngineVersion: versions.webEngine(),
    zoom: map.getZoom(),
    center: map.getCenter(),
    layerCount: style.layers.length,
    sourceCount: Object.keys(style.sources).length,
    airportICAO: selectedICAO,
    airportSource: selectedICAO ? (selectedAirportIsCustom ? 'custom' : 'default') : UNKNOWN,
    inspectorData: withLayers ? layerInspectorData(map) : [],
    terrainActive: Boolean(map.getTerrain()),
    terrainSourceLoaded: Boolean(map.getSource('terrain-dem')),
    hillshadeSourceLoaded: Boolean(map.getSource('terrain-hillshade-dem')),
    xplaneWs: isConnected === null ? 'off' : isConnected ? 'connected' : 'disconnected',
    vatsimEnabled,
    ivaoEnabled,
    rendererHeapMB: inMegabytes(usedHeapBytes()),
    mainRssMB: inMegabytes(memory?.rss),
    mainHeapMB: inMegabytes(memory?.heapUsed),
    ipcLatencyMs,
    xplanePath,
    configPath,
    logPath,
  };
}

/**
 * Times one round trip of a small request. Its answer is swapped for true, so that a failure can
 * be told from any version text.
 */
async function measureLatency(): Promise<number> {
  const start = performance.now();
  const isAnswered = await answerOr(
    appAPI.getVersion().then(() => true),
    false,
  );
  return isAnswered ? Math.round(performance.now() - start) : 0;
}

/**
 * Catches a rejected promise only: a call that throws before it returns one fails in the caller,
 * as the argument is worked out first.
 */
function answerOr<Answer, Fallback>(
  request: Promise<Answer>,
  fallback: Fallback,
): Promise<Answer | Fallback> {
  return request.catch(() => fallback);
}

/** Only Chromium tells it, and not by any standard. */
function usedHeapBytes(): number | undefined {
  return (performance as { memory?: { usedJSHeapSize: number } }).memory?.usedJSHeapSize;
}

/**
 * Counts 1024 × 1024 bytes to the megabyte: 157286400 bytes give `150MB`. Zero gives `0MB`, not
 * `UNKNOWN`.
 */
function inMegabytes(bytes: number | undefined): string {
  return bytes === undefined ? UNKNOWN : `${Math.round(bytes / 1024 / 1024)}MB`;
}
