import { runwaysWithWater } from '@app/airport/start/runwaysWithWater';
import { type StartActions, useStartActions } from '@app/airport/start/startActions';
import { type StartKind, type StartPlace, startKind } from '@app/airport/start/startPlace';
import {
  runwayXPlaneIndex,
  startLocationXPlaneIndexes,
} from '@app/airport/start/xplaneStartIndexes';
import { useMapActions } from '@app/map/mapActions';
import { type PlanActions, usePlanActions } from '@app/planner/map/planActions';
import type { MapCommand } from '@app/stores/mapCommand';
import { useAppStore } from '@app/stores/useAppStore';
import { useMapStore } from '@app/stores/useMapStore';
import type { AirportData } from '@common/airports/airportData';
import { useEffect } from 'react';

/** Carries out what other parts of the program ask the map to do once. */
export function useMapCommands(): void {
  const { flyTo, placeStartPin } = useMapActions();
  const { framePlan } = usePlanActions();
  const { selectStart } = useStartActions();
  const airport = useAppStore((state) => state.selectedAirportData);
  const runwayRequest = useAppStore((state) => state.pendingStartRunway);
  const gateRequest = useAppStore((state) => state.pendingStartGate);
  const command = useAppStore((state) => state.pendingMapCommand);

  // These wait for their airport. Whoever asked goes on as soon as the request is cleared.
  useEffect(() => {
    if (!runwayRequest || !isOpen(airport, runwayRequest.icao)) return;
    chooseStart(selectStart, 'runwayEnd', findRunwayEnd(airport, runwayRequest.runway));
    useAppStore.getState().clearPendingStartRunway();
  }, [selectStart, airport, runwayRequest]);
  useEffect(() => {
    if (!gateRequest || !isOpen(airport, gateRequest.icao)) return;
    chooseStart(selectStart, 'stand', findStand(airport, gateRequest.index));
    useAppStore.getState().clearPendingStartGate();
  }, [selectStart, airport, gateRequest]);

  useEffect(() => {
    if (!command) return;
    useAppStore.getState().clearPendingMapCommand();
    carryOut({ flyTo, placeStartPin, framePlan, selectStart }, command);
  }, [flyTo, placeStartPin, framePlan, selectStart, command]);
}

const isOpen = (airport: AirportData | null, icao: string): airport is AirportData =>
  airport?.id.toUpperCase() === icao;

/** A start that is chosen already stays: picked once more it would be given up. */
function chooseStart(
  selectStart: StartActions['selectStart'],
  kind: StartKind,
  place: StartPlace | null,
): void {
  const { startPosition: start } = useAppStore.getState();
  const isChosen = start && startKind(start) === kind && start.index === place?.index;
  if (place && !isChosen) selectStart(kind, place);
}

function findRunwayEnd(airport: AirportData, name: string): StartPlace | null {
  for (const [runwayIndex, { ends, startRow }] of runwaysWithWater(airport).entries()) {
    const endIndex = ends.findIndex((end) => end.name.toUpperCase() === name);
    const end = ends[endIndex];
    if (!end) continue;
    return {
      name: end.name,
      latitude: end.latitude,
      longitude: end.longitude,
      index: runwayIndex * 2 + endIndex,
      xplaneIndex: runwayXPlaneIndex(startRow, endIndex),
    };
  }
  return null;
}

function findStand({ startupLocations }: AirportData, index: number): StartPlace | null {
  const stand = startupLocations[index];
  const xplaneIndex = startLocationXPlaneIndexes(startupLocations)[index];
  if (!stand || xplaneIndex === undefined) return null;
  const { name, latitude, longitude, heading } = stand;
  return { name, latitude, longitude, heading, index, xplaneIndex };
}

function findHelipad({ helipads }: AirportData, index: number): StartPlace | null {
  const helipad = helipads[index];
  if (!helipad) return null;
  const { name, latitude, longitude, heading, startRow } = helipad;
  return {
    name,
    latitude,
    longitude,
    heading,
    index,
    xplaneIndex: runwayXPlaneIndex(startRow),
  };
}

type CommandActions = ReturnType<typeof useMapActions> &
  Pick<StartActions, 'selectStart'> &
  Pick<PlanActions, 'framePlan'>;

function carryOut(actions: CommandActions, command: MapCommand): void {
  switch (command.kind) {
    case 'startHelipad': {
      const { selectedAirportData: airport } = useAppStore.getState();
      if (isOpen(airport, command.icao)) {
        chooseStart(actions.selectStart, 'helipad', findHelipad(airport, command.index));
      }
      break;
    }
    case 'startPin':
      actions.placeStartPin(command, { heading: command.heading });
      break;
    case 'navLayers':
      useMapStore.getState().setNavVisibility(command.layers);
      break;
    case 'viewPlan':
      actions.framePlan();
      break;
    case 'viewPosition':
      actions.flyTo(command, { zoom: command.zoom });
      break;
  }
}
