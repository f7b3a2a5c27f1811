import { flyTo } from '@app/map/flyTo';
import { useMap } from '@app/map/MapContext';
import { useAppStore } from '@app/stores/useAppStore';
import type { AirportRunway } from '@common/airports/airportData';
import { oncePerObject } from '@common/collections/oncePerObject';
import type { FlyToOptions, Map as MapLibreMap } from 'maplibre-gl';
import { runwayBearing } from '../model/runwayGeometry';
import { type StartKind, type StartPlace, startKind, startPositionAt } from './startPlace';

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
      if (toggleStart(kind, place)) flyTo(map, place, CAMERAS[kind](place));
    },
    showRunway(runway) {
      const [first, second] = runway.ends;
      const middle = {
        latitude: (first.latitude + second.latitude) / 2,
        longitude: (first.longitude + second.longitude) / 2,
      };
      // The runway lies across the screen, its first end on the left.
      flyTo(map, middle, { zoom: 16, bearing: runwayBearing(runway) - 90 });
    },
  }),
);
export const useStartActions = (): StartActions => startActions(useMap());

/** Answers whether the place is the start now. */
export function toggleStart(kind: StartKind, place: StartPlace): boolean {
  const { selectedAirportData, startPosition, setStartPosition } = useAppStore.getState();
  if (!selectedAirportData) return false;
  const isStart =
    startPosition?.airport === selectedAirportData.id &&
    startKind(startPosition) === kind &&
    startPosition.index === place.index;
  setStartPosition(isStart ? null : startPositionAt(kind, place, selectedAirportData));
  return !isStart;
}
