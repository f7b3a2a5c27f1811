import { forEachStyle } from '@app/map/layers/styleReady';
import type { MapRef } from '@app/map/mapRef';
import { useAppStore } from '@app/stores/useAppStore';
import type { StandHover } from '@app/stores/useStandHoverStore';
import type { Position } from '@common/geo/position';
import type { FlyToOptions } from 'maplibre-gl';
import { useEffect, useEffectEvent, useMemo } from 'react';
import type { AirportData, AirportRunway } from '../model/airportData';
import { runwayBearing } from '../model/runwayGeometry';
import { attachStartPicking } from './attachStartPicking';
import { markPlace, startFeature } from './startMarks';
import { type StartKind, type StartPlace, startKind, startPositionAt } from './startPlace';

interface StartPositionPickingInput {
  mapRef: MapRef;
  selectedAirportData: AirportData | null;
  onStandHover: (hover: StandHover | null) => void;
}

/** A place that is the start already is given up when it is selected again. */
export interface StartPositionPicking {
  selectGateAsStart: (stand: StartPlace) => void;
  selectRunwayEndAsStart: (end: StartPlace) => void;
  selectHelipadAsStart: (helipad: StartPlace) => void;
  navigateToRunway: (runway: AirportRunway) => void;
}

const FLIGHT_MS = 1500;

/** Lets stands, runway ends and helipads be picked on the map as the start position. */
export function useStartPositionPicking(input: StartPositionPickingInput): StartPositionPicking {
  const { mapRef, selectedAirportData: airport } = input;

  const onPick = useEffectEvent((kind: StartKind, place: StartPlace) => {
    if (airport) toggleStart(kind, place, airport);
  });
  const onStandHover = useEffectEvent(input.onStandHover);
  useEffect(() => {
    const map = mapRef.current;
    return map ? attachStartPicking(map, { onPick, onStandHover }) : undefined;
  }, [mapRef]);
  // Nothing is left under the pointer when the airport goes.
  useEffect(() => (airport ? () => onStandHover(null) : undefined), [airport]);

  const start = useAppStore((state) => state.startPosition);
  useEffect(() => {
    const map = mapRef.current;
    const feature = startFeature(start, airport);
    if (!map || !feature) return;
    const stopMarking = forEachStyle(map, () => markPlace(map, feature, { selected: true }));
    return () => {
      stopMarking();
      markPlace(map, feature, { selected: false });
    };
  }, [mapRef, start, airport]);

  return useMemo(() => {
    const flyTo = ({ latitude, longitude }: Position, camera: FlyToOptions) =>
      mapRef.current?.flyTo({ center: [longitude, latitude], duration: FLIGHT_MS, ...camera });
    const select = (kind: StartKind, place: StartPlace, camera: FlyToOptions) => {
      if (airport && mapRef.current && toggleStart(kind, place, airport)) flyTo(place, camera);
    };
    return {
      selectGateAsStart: (stand) =>
        // The nose points up the screen.
        select('stand', stand, { zoom: 18, bearing: stand.heading ?? 0 }),
      selectRunwayEndAsStart: (end) => select('runwayEnd', end, { zoom: 17 }),
      selectHelipadAsStart: (helipad) => select('helipad', helipad, { zoom: 18 }),
      navigateToRunway(runway) {
        const [first, second] = runway.ends;
        const middle = {
          latitude: (first.latitude + second.latitude) / 2,
          longitude: (first.longitude + second.longitude) / 2,
        };
        // The runway lies across the screen, its first end on the left.
        flyTo(middle, { zoom: 16, bearing: runwayBearing(runway) - 90 });
      },
    };
  }, [mapRef, airport]);
}

/** Answers whether the place is the start now. */
function toggleStart(kind: StartKind, place: StartPlace, airport: AirportData): boolean {
  const { startPosition, setStartPosition } = useAppStore.getState();
  const isStart =
    startPosition?.airport === airport.id &&
    startKind(startPosition) === kind &&
    startPosition.index === place.index;
  setStartPosition(isStart ? null : startPositionAt(kind, place, airport));
  return !isStart;
}
