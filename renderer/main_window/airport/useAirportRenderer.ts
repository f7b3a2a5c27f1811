/*
 * Loads an airport's data, parses it and puts its drawings on the map, one airport at a time. The
 * renderer is a closure that remembers the drawings on the map, the number of the newest call and
 * whether the ground is visible. Loading and waiting for the style take time, so a call compares
 * its number with the newest before it touches the drawings. The hook keeps one renderer for each
 * map reference and hides the ground over satellite imagery.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { baseStyleKind } from '@app/map/basemap/baseStyleKind';
import { setLayersVisible } from '@app/map/layers/layerOrder';
import { isMapDestroyed, whenStyleReady } from '@app/map/layers/styleReady';
import type { LayerVisibility } from '@app/map/layerVisibility';
import type { MapRef } from '@app/map/mapRef';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { LonLat } from '@common/geo/position';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { useEffect, useMemo } from 'react';
import type { AirportDrawing } from './layers/airportDrawing';
import { AIRPORT_DRAWINGS } from './layers/airportDrawings';
import { AIRPORT_LAYER_GROUPS } from './layers/airportLayerGroups';
import { AIRPORT_GROUND } from './layers/boundary';
import { removeAirportDrawing, showAirportDrawing } from './layers/showAirportDrawing';
import type { AirportData } from './model/airportData';
import { AirportParser } from './model/airportParser';

export interface AirportRenderer {
  /**
   * Draws an airport in place of the one on the map. Answers null when there is nothing to draw, and
   * when a newer call has overtaken this one.
   */
  renderAirport: (icao: string, position: LonLat) => Promise<AirportData | null>;
  clearAirport: () => void;
  setLayerVisibility: (visibility: LayerVisibility) => void;
  /** For a base map that shows the ground itself. */
  setGroundVisible: (isVisible: boolean) => void;
}

/** Draws one airport in full detail. */
export function useAirportRenderer(mapRef: MapRef): AirportRenderer {
  // The list of drawings lives in the renderer, so a new one on each render would no longer know
  // what to remove.
  const renderer = useMemo(() => createAirportRenderer(mapRef), [mapRef]);
  const isImagery = useSettingsStore(({ map }) => baseStyleKind(map.mapStyleUrl) === 'satellite');
  useEffect(() => renderer.setGroundVisible(!isImagery), [renderer, isImagery]);
  return renderer;
}

export function createAirportRenderer(mapRef: MapRef): AirportRenderer {
  /** What lies on the map, bottom to top. */
  let shown: AirportDrawing[] = [];
  /** Counts the calls that change what is drawn: only the newest may. */
  let newestCall = 0;
  let isGroundVisible = true;

  function removeShown(map: MapLibreMap): void {
    // Taken away from top to bottom, the reverse of the order in which they were added.
    for (const drawing of shown.toReversed()) removeAirportDrawing(map, drawing);
    shown = [];
  }

  function draw(map: MapLibreMap, icao: string, airport: AirportData): void {
    for (const [layerId, drawingOf] of Object.entries(AIRPORT_DRAWINGS)) {
      if (isMapDestroyed(map)) return;
      try {
        const drawing = drawingOf(airport);
        // Noted before it is shown, so that a drawing that fails halfway is still removed later.
        // An error ends only its own layer; the loop goes on with the next.
        shown.push(drawing);
        showAirportDrawing(map, drawing);
      } catch (error) {
        rendererLogger.map.error(`Layer ${layerId} render failed for ${icao}`, error);
      }
    }
  }

  function clearAirport(): void {
    // Counted even when there is no map, so that an airport still loading is overtaken in any
    // case.
    const call = ++newestCall;
    const map = mapRef.current;
    if (!map) return;
    whenStyleReady(map, () => {
      if (call === newestCall) removeShown(map);
    });
  }

  async function renderAirport(icao: string, position: LonLat): Promise<AirportData | null> {
    const map = mapRef.current;
    if (!map) return null;
    clearAirport();
    // This is the number that clearAirport has just taken. Nothing is awaited in between, so no
    // other call can have raised it.
    const call = newestCall;
    const airport = await loadAirport(icao, position);
    await new Promise<void>((resolve) => whenStyleReady(map, resolve));
    // If a second airport is asked for during the loading, the count goes from 1 to 2, and the
    // first call ends here with null.
    if (!airport || call !== newestCall) return null;
    removeShown(map);
    draw(map, icao, airport);
    // The ground layers are new, so the remembered choice has to be applied to them again.
    setLayersVisible(map, [AIRPORT_GROUND], isGroundVisible);
    return airport;
  }

  function setLayerVisibility(visibility: LayerVisibility): void {
    const map = mapRef.current;
    if (!map) return;
    whenStyleReady(map, () => {
      for (const [group, isVisible] of Object.entries(visibility)) {
        // A group without airport layers gives an empty list and changes nothing.
        setLayersVisible(map, AIRPORT_LAYER_GROUPS[group] ?? [], isVisible);
      }
    });
  }

  function setGroundVisible(isVisible: boolean): void {
    // Remembered first, so that a choice made before there is a map, or an airport on it, counts
    // for the next drawing.
    isGroundVisible = isVisible;
    const map = mapRef.current;
    if (map) whenStyleReady(map, () => setLayersVisible(map, [AIRPORT_GROUND], isVisible));
  }

  return { renderAirport, clearAirport, setLayerVisibility, setGroundVisible };
}

async function loadAirport(icao: string, position: LonLat): Promise<AirportData | null> {
  const raw = await airportAPI.getAirportData(icao);
  if (!raw) return null;
  const { data, errors, stats } = new AirportParser(raw.data).parse();
  // Rows that can't be parsed are only logged; the airport is drawn from the rest.
  if (errors.length > 0) {
    appAPI.log.warn(`AirportParser ${icao}: ${errors.length} errors, ${stats.skipped} skipped`);
  }
  const [longitude, latitude] = position;
  // The given position comes after the parsed data and replaces any position in it.
  return { ...data, longitude, latitude, sourceFile: raw.sourceFile };
}
