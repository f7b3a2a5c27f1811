import { CLASS_CRUISE_KTS, CLASS_SHORT_LABELS } from '@app/map/aircraftClassStyle';
import { splitAtMapEdge } from '@app/map/lines/routeLine';
import { unwrapLine } from '@common/geo/angles';
import { destinationPoint } from '@common/geo/greatCircle';
import { type Position, toLonLat } from '@common/geo/position';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import type { Feature, MultiLineString } from 'geojson';

export interface RangeRings {
  center: Position;
  classes: readonly AircraftClass[];
  /** Of flight. */
  hours: number;
}

const RING_STEPS = 128;
const TICK_BEARINGS = Array.from({ length: 12 }, (_, index) => index * 30);
/** How far in the ticks reach, as a share of the ring. */
const TICK_START = { cardinal: 0.92, other: 0.955 };

/** A ring for each class and, once they are as large as they get, ticks on the outermost. */
export function ringFeatures(
  { center, classes, hours }: RangeRings,
  scale = 1,
): Feature<MultiLineString>[] {
  const rings = classes.map((aircraftClass) => ({
    aircraftClass,
    radiusNm: CLASS_CRUISE_KTS[aircraftClass] * hours * scale,
  }));
  const [largest] = rings.toSorted((one, other) => other.radiusNm - one.radiusNm);
  return [
    ...rings.map(({ aircraftClass, radiusNm }) => {
      const bearings = Array.from(
        { length: RING_STEPS + 1 },
        (_, step) => ((step % RING_STEPS) * 360) / RING_STEPS,
      );
      const places = bearings.map((bearing) => destinationPoint(center, bearing, radiusNm));
      return lineFeature(places, {
        aircraftClass,
        label: ringLabel(aircraftClass, hours),
      });
    }),
    ...(largest && scale === 1 ? ticks(center, largest) : []),
  ];
}

const ticks = (
  center: Position,
  { aircraftClass, radiusNm }: { aircraftClass: AircraftClass; radiusNm: number },
) =>
  TICK_BEARINGS.map((bearing) => {
    const cardinal = bearing % 90 === 0;
    const start = cardinal ? TICK_START.cardinal : TICK_START.other;
    const places = [start, 1].map((share) => destinationPoint(center, bearing, radiusNm * share));
    return lineFeature(places, { tick: true, cardinal, aircraftClass });
  });

/** In one piece across the date line, and open where it leads over a pole. */
function lineFeature(
  places: readonly Position[],
  properties: Feature['properties'],
): Feature<MultiLineString> {
  const { onMap } = splitAtMapEdge(unwrapLine(places.map(toLonLat)));
  return { type: 'Feature', geometry: { type: 'MultiLineString', coordinates: onMap }, properties };
}

/** As "JET · 900 nm · 2h". */
function ringLabel(aircraftClass: AircraftClass, hours: number): string {
  const rangeNm = Math.round((CLASS_CRUISE_KTS[aircraftClass] * hours) / 5) * 5;
  return `${CLASS_SHORT_LABELS[aircraftClass]} · ${rangeNm} nm · ${durationText(hours)}`;
}

function durationText(hours: number): string {
  const minutes = Math.round(hours * 60);
  const parts = [
    minutes >= 60 && `${Math.floor(minutes / 60)}h`,
    minutes % 60 > 0 && `${minutes % 60}m`,
  ];
  return parts.filter(Boolean).join(' ');
}

const MIN_HOURS = 0.5;

/** The time that brings a class's ring to a place, in quarters of an hour. */
export function hoursToReach(aircraftClass: AircraftClass, distanceNm: number): number {
  const hours = distanceNm / CLASS_CRUISE_KTS[aircraftClass];
  return Math.max(MIN_HOURS, Math.round(hours * 4) / 4);
}
