/*
 * Takes one-time requests out of the app store and turns them into camera moves, layer changes or
 * a chosen start. Runway and gate requests stay pending until the airport they name is open,
 * because their effects run again when the airport changes. Other commands are cleared first and
 * then carried out once, whether or not they can be fulfilled. Starts of the three kinds found in
 * airport data go through chooseStart, which compares them with the current one.
 */
import { useAirportActions } from '@app/airport/airportActions';
import { findHelipad, findRunwayEnd, findStand } from '@app/airport/start/findStartPlace';
import { type StartActions, useStartActions } from '@app/airport/start/startActions';
import { isStartAt, type StartKind, type StartPlace } from '@app/airport/start/startPlace';
import { showWholeRoute } from '@app/airport/taxi/planning/showWholeRoute';
import { toggleFollowPlane } from '@app/map/aircraft/ownship/useFollowPlane';
import { useMap } from '@app/map/MapContext';
import { useMapActions } from '@app/map/mapActions';
import { usePlanActions } from '@app/planner/map/planActions';
import type { MapCommand } from '@app/stores/mapCommand';
import { useAppStore } from '@app/stores/useAppStore';
import { useMapStore } from '@app/stores/useMapStore';
import type { AirportData } from '@common/airports/airportData';
import { useEffect, useEffectEvent } from 'react';

/** Carries out what other parts of the program ask the map to do once. */
export function useMapCommands(): void {
  const map = useMap();
  const { flyTo, placeStartPin } = useMapActions();
  const { frameOpenAirport } = useAirportActions();
  const { framePlan } = usePlanActions();
  const { selectStart } = useStartActions();
  const airport = useAppStore((state) => state.selectedAirportData);
  const runwayRequest = useAppStore((state) => state.pendingStartRunway);
  const gateRequest = useAppStore((state) => state.pendingStartGate);
  const command = useAppStore((state) => state.pendingMapCommand);

  // These wait for their airport. Whoever asked goes on as soon as the request is cleared.
  useEffect(() => {
    if (!runwayRequest || !isOpen(airport, runwayRequest.icao)) return;
    chooseStart(selectStart, airport, 'runwayEnd', findRunwayEnd(airport, runwayRequest.runway));
    // Cleared also when no such runway end was found, or the request would stay pending for good.
    useAppStore.getState().clearPendingStartRunway();
  }, [selectStart, airport, runwayRequest]);
  useEffect(() => {
    if (!gateRequest || !isOpen(airport, gateRequest.icao)) return;
    chooseStart(selectStart, airport, 'stand', findStand(airport, gateRequest.index));
    useAppStore.getState().clearPendingStartGate();
  }, [selectStart, airport, gateRequest]);

  // As an effect event it sees the latest airport, map and actions without being run again when
  // they change.
  const carryOut = useEffectEvent((request: MapCommand) => {
    switch (request.kind) {
      case 'startHelipad':
        if (!isOpen(airport, request.icao)) return;
        chooseStart(selectStart, airport, 'helipad', findHelipad(airport, request.index));
        return;
      case 'startPin':
        placeStartPin(request, { heading: request.heading });
        return;
      case 'navLayers':
        useMapStore.getState().setNavVisibility(request.layers);
        return;
      case 'followPlane':
        // The function toggles, so calling it while the map already follows would switch following
        // off.
        if (!useMapStore.getState().followPlane) toggleFollowPlane(map);
        return;
      case 'viewAirport':
        frameOpenAirport();
        return;
      case 'viewPlan':
        framePlan();
        return;
      case 'viewTaxiRoute':
        showWholeRoute(map);
        return;
      case 'viewPosition':
        flyTo(request, { zoom: request.zoom });
        return;
      case 'tellAtRest':
        // The listener is added before the repaint is asked for. A map already at rest draws
        // nothing and would not become idle again by itself.
        void map.once('idle', request.tell);
        map.triggerRepaint();
    }
  });
  useEffect(() => {
    if (!command) return;
    // Cleared before it is carried out, so a command requested in the meantime is not wiped. The
    // effect then runs once more with null and returns.
    useAppStore.getState().clearPendingMapCommand();
    carryOut(command);
  }, [command]);
}

/**
 * Only the airport's id is put in upper case: id "ekzv" matches "EKZV", but a request for "ekzv"
 * matches nothing. With no airport, undefined is compared and the answer is false.
 */
const isOpen = (airport: AirportData | null, icao: string): airport is AirportData =>
  airport?.id.toUpperCase() === icao;

/** A start that is chosen already stays: picked once more it would be given up. */
function chooseStart(
  selectStart: StartActions['selectStart'],
  airport: AirportData,
  kind: StartKind,
  place: StartPlace | null,
): void {
  // Read at the moment of choosing and not subscribed to, so a new start does not set off the
  // effects again.
  const { startPosition } = useAppStore.getState();
  if (place && !isStartAt(startPosition, airport, kind, place)) selectStart(kind, place);
}
