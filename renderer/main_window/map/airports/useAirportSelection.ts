/*
 * Leads an airport from a click, a call or a request in the app store to its place on the open
 * map. Openings pass through `open`, which loads and draws the airport, and then `show`, which
 * selects it in the store and frames it. The refs `opening` and `pendingFrame` hold what is still
 * under way, so that overtaken work can tell that it no longer counts. Effects carry store changes
 * the other way: they clear the drawing, open a requested airport or frame the selected one again.
 */
import type { AirportData } from '@app/airport/model/airportData';
import { useAirportRenderer } from '@app/airport/useAirportRenderer';
import type { LayerVisibility } from '@app/map/layerVisibility';
import type { MapRef } from '@app/map/mapRef';
import { raiseNetworkLayers } from '@app/map/online/raiseNetworkLayers';
import { useAppStore } from '@app/stores/useAppStore';
import type { AirportSummary } from '@common/airports/airport';
import { findAirport } from '@common/airports/findAirport';
import type { LonLat } from '@common/geo/position';
import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { frameAirport } from './frameAirport';

export type AirportClickHandler = (icao: string, position: LonLat) => Promise<void>;

interface AirportSelectionInput {
  mapRef: MapRef;
  airports: AirportSummary[];
  layerVisibility: LayerVisibility;
}

interface AirportSelection {
  /** A click on the open airport closes it. */
  handleAirportClick: AirportClickHandler;
  /** Answers true when the airport is open and drawn. */
  selectAirport: (airport: AirportSummary) => Promise<boolean>;
  /** Frames an airport that waits for the panel beside it; true when there was one. */
  framePendingAirport: () => boolean;
}

interface Frame {
  airport: AirportData;
  center: LonLat;
}

const positionOf = ({ lon, lat }: AirportSummary): LonLat => [lon, lat];

/** Opens airports on the map: loads, draws, selects and frames them. The newest opening wins. */
export function useAirportSelection(input: AirportSelectionInput): AirportSelection {
  const { mapRef, airports, layerVisibility } = input;
  const { renderAirport, clearAirport, setLayerVisibility } = useAirportRenderer(mapRef);
  // Lets an opening that has waited for its data read the current airports and layer switches,
  // without making the callbacks below change with them.
  const latest = useRef(input);
  latest.current = input;
  /** The opening that is on its way. */
  const opening = useRef<symbol | null>(null);
  const pendingFrame = useRef<Frame | null>(null);

  const framePendingAirport = useCallback(() => {
    // Taken out before it is used, so that each frame is applied once, whether the panel or the
    // timer in `show` asks first.
    const frame = pendingFrame.current;
    pendingFrame.current = null;
    if (!frame) return false;
    if (mapRef.current) frameAirport(mapRef.current, frame.airport, frame.center);
    // True even if the map is gone, because an airport was waiting and has now been dealt with.
    return true;
  }, [mapRef]);

  const show = useCallback(
    (icao: string, airport: AirportData, center: LonLat) => {
      const app = useAppStore.getState();
      // Must be read before the store changes below, which may open the panel themselves.
      const isPanelOpen = app.showSidebar && app.selectedAirportData !== null;
      if (icao === app.selectedICAO) app.setShowSidebar(true);
      else app.selectAirport(icao, airport, findAirport(latest.current.airports, icao)?.isCustom);

      const frame = { airport, center };
      pendingFrame.current = frame;
      if (isPanelOpen) framePendingAirport();
      else {
        // The panel narrows the map as it appears.
        afterTwoFrames(() => {
          // A newer airport may have replaced this frame in the meantime, or the panel may have
          // had it framed already.
          if (pendingFrame.current === frame) framePendingAirport();
        });
      }
    },
    [framePendingAirport],
  );

  const open = useCallback(
    async (icao: string, center: LonLat): Promise<boolean> => {
      const app = useAppStore.getState();
      // An airport that is open with its data is only shown again, not loaded. While another
      // opening is on its way this shortcut is barred, since that one would still finish and take
      // over; a new opening overtakes it.
      if (icao === app.selectedICAO && app.selectedAirportData && !opening.current) {
        show(icao, app.selectedAirportData, center);
        return true;
      }
      // A symbol is unique even for equal text, so two openings of the same airport can be told
      // apart.
      const thisOpening = Symbol(icao);
      opening.current = thisOpening;
      try {
        const airport = await renderAirport(icao, center);
        // A later opening began during the wait, and the store and the layers are now its concern.
        if (opening.current !== thisOpening) return false;
        // Without an airport to show, the earlier selection is given up as well.
        if (!airport) {
          app.clearAirport();
          return false;
        }
        // The switches may have changed while the airport was loading, so the current ones are
        // applied to what was just drawn.
        setLayerVisibility(latest.current.layerVisibility);
        if (mapRef.current) raiseNetworkLayers(mapRef.current);
        show(icao, airport, center);
        return true;
      } catch (error) {
        appAPI.log.error('Airport click error', error);
        return false;
      } finally {
        // An overtaken opening must leave the mark of its successor in place, or that one would
        // take itself for overtaken.
        if (opening.current === thisOpening) opening.current = null;
      }
    },
    [mapRef, renderAirport, setLayerVisibility, show],
  );

  const selectAirport = useCallback(
    (airport: AirportSummary) => open(airport.icao, positionOf(airport)),
    [open],
  );
  const handleAirportClick = useCallback<AirportClickHandler>(
    async (icao, position) => {
      const app = useAppStore.getState();
      // With another opening on its way, a click on the selected airport doesn't close it but
      // opens it anew, which overtakes the other.
      if (icao === app.selectedICAO && !opening.current) app.clearAirport();
      else await open(icao, position);
    },
    [open],
  );

  useEffect(() => setLayerVisibility(layerVisibility), [setLayerVisibility, layerVisibility]);

  const isAnySelected = useAppStore((state) => state.selectedICAO !== null);
  useEffect(() => {
    // While an opening is on its way nothing may be selected yet, and clearing now could remove
    // what it is drawing.
    if (!isAnySelected && !opening.current) clearAirport();
  }, [isAnySelected, clearAirport]);

  const requestedIcao = useAppStore((state) => state.pendingAirportSelectionIcao);
  const selectRequested = useEffectEvent((icao: string) => {
    const airport = findAirport(airports, icao);
    if (airport) void selectAirport(airport);
  });
  useEffect(() => {
    if (requestedIcao === null) return;
    // Back to null before the airport opens, so that a later request for the same airport is a
    // change again and runs this effect. A code that isn't in the list is dropped.
    useAppStore.getState().clearPendingAirportSelection();
    selectRequested(requestedIcao);
  }, [requestedIcao]);

  const isFrameRequested = useAppStore((state) => state.pendingFrameAirport);
  const frameSelected = useEffectEvent(() => {
    const { selectedICAO, selectedAirportData } = useAppStore.getState();
    const summary = selectedICAO && findAirport(airports, selectedICAO);
    // Framing needs both the loaded data and the position from the list; without either, the
    // request lapses.
    if (!summary || !selectedAirportData || !mapRef.current) return;
    frameAirport(mapRef.current, selectedAirportData, positionOf(summary));
  });
  useEffect(() => {
    if (!isFrameRequested) return;
    useAppStore.getState().clearPendingFrameAirport();
    frameSelected();
  }, [isFrameRequested]);

  return { handleAirportClick, selectAirport, framePendingAirport };
}

function afterTwoFrames(action: () => void): void {
  // The inner callback runs one frame after the outer, which leaves a whole frame for the page to
  // be laid out with the panel.
  requestAnimationFrame(() => requestAnimationFrame(action));
}
