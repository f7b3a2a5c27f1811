/*
 * Reports the chosen start in one of two shapes, decided by startKind: a named place at an
 * airport, or a point anywhere, which pinSummary describes. Details that belong to certain kinds
 * of start, such as an altitude in the air or a position on a deck, are left out for the others
 * and not set to null.
 */
import { startKind } from '@app/airport/start/startPlace';
import { airStartAltitudeM, type StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { metresToFeet } from '@common/geo/lengths';

const KINDS = { stand: 'gate', helipad: 'helipad', runwayEnd: 'runway' } as const;

/** Where the next flight starts; null while that is open. */
export function startPositionSummary() {
  const { startPosition: start } = useAppStore.getState();
  if (!start) return null;
  const kind = startKind(start);
  if (kind === null) return pinSummary(start);
  const { name, airport, approachDistanceNm } = start;
  return {
    kind: KINDS[kind],
    name: name.trim(),
    airport,
    ...(approachDistanceNm !== undefined && { final_approach_nm: approachDistanceNm }),
  };
}

function pinSummary(start: StartPosition) {
  // A point without a mode counts as one on the ground. Further down, speed_set tells only whether
  // a speed is there, not how high it is.
  const { customStartMode: mode = 'ground' } = start;
  return {
    kind: 'anywhere',
    mode,
    latitude: start.latitude,
    longitude: start.longitude,
    heading_deg: start.heading,
    ...(mode === 'air' && {
      altitude_ft: Math.round(metresToFeet(airStartAltitudeM(start))),
      speed_set: start.airSpeedMs !== undefined,
    }),
    ...((mode === 'carrier' || mode === 'frigate') && {
      deck_position: start.boatPosition ?? null,
      final_approach_nm: start.boatApproachNm ?? null,
    }),
  };
}
