import type { StartPosition } from '@app/stores/startPosition';
import type { AirportData } from '@common/airports/airportData';

export type StartKind = 'stand' | 'runwayEnd' | 'helipad';

/** A place of the airport's lists that can be the start. */
export interface StartPlace {
  name: string;
  latitude: number;
  longitude: number;
  heading?: number;
  /** In its list; the ends of runways are counted one by one. */
  index: number;
  xplaneIndex: number | string;
}

export const startPositionAt = (
  kind: StartKind,
  { name, latitude, longitude, heading = 0, index, xplaneIndex }: StartPlace,
  airport: AirportData,
): StartPosition => ({
  type: kind === 'stand' ? 'ramp' : 'runway',
  name,
  airport: airport.id,
  latitude,
  longitude,
  heading,
  elevationFt: airport.elevation,
  index,
  xplaneIndex,
  ...(kind === 'helipad' && { isHelipad: true }),
  ...(kind === 'stand' && !isFoundByName(name, airport) && { startsByPlace: true }),
});

const isFoundByName = (name: string, { startupLocations }: AirportData): boolean =>
  name !== '' && startupLocations.filter((stand) => stand.name === name).length === 1;

/** Null for a free point. */
export function startKind({ type, isHelipad }: StartPosition): StartKind | null {
  if (type === 'custom') return null;
  if (type === 'ramp') return 'stand';
  return isHelipad ? 'helipad' : 'runwayEnd';
}

/** Whether the next flight starts at that place of the airport. */
export const isStartAt = (
  start: StartPosition | null,
  airport: Pick<AirportData, 'id'>,
  kind: StartKind,
  { index }: Pick<StartPlace, 'index'>,
): boolean => start?.airport === airport.id && startKind(start) === kind && start.index === index;
