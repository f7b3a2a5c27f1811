import { flyTo } from '@app/map/flyTo';
import { useMap } from '@app/map/MapContext';
import { offsetPastPanels } from '@app/map/offsetPastPanels';
import { useAppStore } from '@app/stores/useAppStore';
import type { AirportRunway } from '@common/airports/airportData';
import { oncePerObject } from '@common/collections/oncePerObject';
import type { FlyToOptions, Map as MapLibreMap } from 'maplibre-gl';
import { runwayBearing } from '../model/runwayGeometry';
import { isStartAt, type StartKind, type StartPlace, startPositionAt } from './startPlace';
import { TURNS_TO_PLACE } from './useTurnBackToNorth';

export interface StartActions {
  /**
   * Makes a place of the open airport the start, and goes there. One that is the start already is
   * given up.
   */
  selectStart: (kind: StartKind, place: StartPlace) => void;
  showRunway: (runway: AirportRunway) => void;
}

const CAMERAS: Record<StartKind, (place: StartPlace) => FlyToOptions> = {
  // The nose points up the screen.
  stand: ({ heading = 0 }) => ({ zoom: 18, bearing: heading }),
  runwayEnd: () => ({ zoom: 17 }),
  helipad: () => ({ zoom: 18 }),
};

const startActions = oncePerObject(
  (map: MapLibreMap): StartActions => ({
    selectStart(kind, place) {
      if (!toggleStart(kind, place)) return;
      // The card of the landing may lie there, when the pilot is given another stand.
      const camera = { ...CAMERAS[kind](place), offset: offsetPastPanels(map) };
      flyTo(map, place, camera, TURNS_TO_PLACE);
    },
    showRunway(runway) {
      const [first, second] = runway.ends;
      const middle = {
        latitude: (first.latitude + second.latitude) / 2,
        longitude: (first.longitude + second.longitude) / 2,
      };
      // The runway lies across the screen, its first end on the left.
      const camera = { zoom: 16, bearing: runwayBearing(runway) - 90 };
      flyTo(map, middle, camera, TURNS_TO_PLACE);
    },
  }),
);
export const useStartActions = (): StartActions => startActions(useMap());

/** Answers whether the place is the start now. */
export function toggleStart(kind: StartKind, place: StartPlace): boolean {
  const { selectedAirportData, startPosition, setStartPosition } = useAppStore.getState();
  if (!selectedAirportData) return false;
  const isStart = isStartAt(startPosition, selectedAirportData, kind, place);
  setStartPosition(isStart ? null : startPositionAt(kind, place, selectedAirportData));
  return !isStart;
}
