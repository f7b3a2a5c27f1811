import { rendererLogger } from '@app/logging/rendererLogger';
import { setLayersVisible } from '@app/map/layers/setLayersVisible';
import { isMapDestroyed, whenStyleReady } from '@app/map/layers/styleReady';
import type { RawAirportData } from '@common/airports/airport';
import type { AirportData } from '@common/airports/airportData';
import type { LonLat } from '@common/geo/position';
import type { Map as MapLibreMap } from 'maplibre-gl';
import type { AirportDrawing } from './layers/airportDrawing';
import { AIRPORT_DRAWINGS } from './layers/airportDrawings';
import { AIRPORT_GROUND } from './layers/boundary';
import { removeAirportDrawing, showAirportDrawing } from './layers/showAirportDrawing';
import { readAirport } from './loadAirport';

export interface AirportRenderer {
  /**
   * Draws an airport in place of the one on the map. Answers null when there is nothing to draw, and
   * when a newer call has overtaken this one.
   */
  renderAirport: (icao: string, position: LonLat) => Promise<AirportData | null>;
  /** Draws the airport on the map anew if its scenery has changed; answers null when it hasn't. */
  updateAirport: (icao: string, position: LonLat) => Promise<AirportData | null>;
  clearAirport: () => void;
  /** For a base map that shows the ground itself. */
  setGroundVisible: (isVisible: boolean) => void;
}

/** Draws one airport in full detail. */
export function createAirportRenderer(map: MapLibreMap): AirportRenderer {
  /** What lies on the map, bottom to top. */
  let shown: AirportDrawing[] = [];
  /** Counts the calls that change what is drawn: only the newest may. */
  let newestCall = 0;
  let isGroundVisible = true;
  /** What the airport on the map was drawn from. */
  let shownScenery: string | null = null;

  function removeShown(): void {
    for (const drawing of shown.toReversed()) removeAirportDrawing(map, drawing);
    shown = [];
  }

  function draw(icao: string, airport: AirportData): void {
    for (const [layerId, drawingOf] of Object.entries(AIRPORT_DRAWINGS)) {
      if (isMapDestroyed(map)) return;
      try {
        const drawing = drawingOf(airport);
        shown.push(drawing);
        showAirportDrawing(map, drawing);
      } catch (error) {
        rendererLogger.map.error(`Layer ${layerId} render failed for ${icao}`, error);
      }
    }
  }

  function clearAirport(): void {
    const call = ++newestCall;
    whenStyleReady(map, () => {
      if (call === newestCall) removeShown();
    });
  }

  async function showScenery(
    icao: string,
    position: LonLat,
    raw: RawAirportData,
  ): Promise<AirportData | null> {
    const call = newestCall;
    const airport = readAirport(icao, position, raw);
    await new Promise<void>((resolve) => whenStyleReady(map, resolve));
    if (call !== newestCall) return null;
    removeShown();
    draw(icao, airport);
    shownScenery = raw.data;
    setLayersVisible(map, [AIRPORT_GROUND], isGroundVisible);
    return airport;
  }

  async function renderAirport(icao: string, position: LonLat): Promise<AirportData | null> {
    clearAirport();
    const call = newestCall;
    const raw = await airportAPI.getAirportData(icao);
    return raw && call === newestCall ? showScenery(icao, position, raw) : null;
  }

  async function updateAirport(icao: string, position: LonLat): Promise<AirportData | null> {
    const call = newestCall;
    const raw = await airportAPI.getAirportData(icao);
    if (!raw || raw.data === shownScenery || call !== newestCall) return null;
    clearAirport();
    return showScenery(icao, position, raw);
  }

  function setGroundVisible(isVisible: boolean): void {
    isGroundVisible = isVisible;
    whenStyleReady(map, () => setLayersVisible(map, [AIRPORT_GROUND], isVisible));
  }

  return { renderAirport, updateAirport, clearAirport, setGroundVisible };
}
