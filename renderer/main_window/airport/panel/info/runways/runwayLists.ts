import type { AirportRunway } from '@common/airports/airportData';
import { distanceFeet } from '@common/geo/greatCircle';
import { metresToFeet } from '@common/geo/lengths';
import type { Navaid } from '@common/nav/navaid';
import { runwayKey } from '@common/nav/runwayKey';

export const runwayLengthFt = ({ ends }: Pick<AirportRunway, 'ends'>): number =>
  distanceFeet(...ends);

export const longestFirst = (runways: readonly AirportRunway[]): AirportRunway[] =>
  runways.toSorted((one, other) => runwayLengthFt(other) - runwayLengthFt(one));

type InUse = Pick<ReadonlyMap<string, unknown>, 'has'>;

const endsInUse = ({ ends }: AirportRunway, inUse: InUse) =>
  ends.filter(({ name }) => inUse.has(runwayKey(name))).length;

export const activeRunwaysFirst = (
  runways: readonly AirportRunway[],
  inUse: InUse,
): AirportRunway[] =>
  runways.toSorted(
    (one, other) => Number(endsInUse(other, inUse) > 0) - Number(endsInUse(one, inUse) > 0),
  );

/** The runways in use; null when there are none, or nothing else to leave out. */
export function activeRunwaySubset(
  runways: readonly AirportRunway[],
  inUse: InUse,
): AirportRunway[] | null {
  const active = runways.filter((runway) => endsInUse(runway, inUse) > 0);
  const isEveryEnd = runways.every((runway) => endsInUse(runway, inUse) === 2);
  return active.length > 0 && !isEveryEnd ? active : null;
}

/** What is left of the runway behind the displaced threshold of an end. */
export function landingDistanceAvailableFt(
  runway: Pick<AirportRunway, 'ends'>,
  end: 0 | 1,
): number {
  const displacedFt = metresToFeet(Math.max(0, runway.ends[end].dthr_length));
  return Math.max(0, runwayLengthFt(runway) - displacedFt);
}

/** A localizer with the glide slope that belongs to it. */
export interface RunwayIls {
  localizer: Navaid;
  glideSlope: Navaid | undefined;
}

/** The localizers of an airport, known by any of these codes, under the key of their runway end. */
export function ilsByRunwayEnd(
  { ils, gs }: { ils: readonly Navaid[]; gs: readonly Navaid[] },
  airportCodes: readonly string[],
): ReadonlyMap<string, RunwayIls[]> {
  const codes = airportCodes.map((code) => code.toUpperCase());
  const isHere = ({ associatedAirport, associatedRunway }: Navaid) =>
    associatedRunway && (!associatedAirport || codes.includes(associatedAirport.toUpperCase()));
  const endOf = ({ associatedRunway }: Navaid) => runwayKey(associatedRunway ?? '');
  const slopes = gs.filter(isHere);
  const found = ils.filter(isHere).map((localizer) => ({
    localizer,
    glideSlope: slopes.find(
      (slope) => slope.id === localizer.id && endOf(slope) === endOf(localizer),
    ),
  }));
  return Map.groupBy(found, ({ localizer }) => endOf(localizer));
}
