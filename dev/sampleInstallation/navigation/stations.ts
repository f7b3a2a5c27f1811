/*
 * Holds a fixed table of radio stations and finds the one closest to a place. The compact rows
 * become Station objects once, when the module loads, and stationNear searches that shared list
 * anew on each call.
 */
import type { Position } from '@common/geo/position';
import { NavaidTypeCode } from '@common/nav/navaid';

/** A radio station on the airways. */
export interface Station extends Position {
  id: string;
  name: string;
  region: string;
  type: typeof NavaidTypeCode.VOR | typeof NavaidTypeCode.NDB;
  /** Hundredths of MHz for a VOR, kHz for an NDB. */
  frequency: number;
  elevationFt: number;
}

const { VOR, NDB } = NavaidTypeCode;

/**
 * The last four are frequency, latitude, longitude and elevation in feet. All are plain numbers,
 * so the compiler cannot notice two of them swapped.
 */
type Row = [string, string, string, Station['type'], number, number, number, number];

const ROWS: Row[] = [
  ['HVN', 'HAVNSTAD', 'EK', VOR, 11360, 56.33, 9.505, 95],
  ['KLT', 'KLITMARK', 'EK', VOR, 11710, 56.97, 8.41, 40],
  ['SOL', 'SOLVIG', 'EK', VOR, 11430, 55.62, 11.7, 85],
  ['VBY', 'VINDEBY', 'EK', NDB, 372, 55.12, 10.41, 50],
  ['STD', 'STRANDA', 'ES', VOR, 11670, 57.86, 12.42, 210],
  ['ALM', 'ALMBY', 'ES', VOR, 11310, 58.46, 14.13, 380],
  ['LBG', 'LINDEBORG', 'ES', VOR, 11550, 56.69, 14.77, 610],
  ['RVN', 'RAVNSOE', 'ES', VOR, 11220, 57.26, 18.4, 150],
  ['NVK', 'NORRVIK', 'ES', VOR, 11490, 59.87, 16.34, 135],
  ['HLD', 'HALDEN', 'K6', VOR, 11480, 44.86, -70.05, 690],
];

export const stations: Station[] = ROWS.map(
  ([id, name, region, type, frequency, latitude, longitude, elevationFt]) => ({
    id,
    name,
    region,
    type,
    frequency,
    latitude,
    longitude,
    elevationFt,
  }),
);

/** The station at an airport, over which aircraft wait. */
export function stationNear({ latitude, longitude }: Position): Station {
  // Closeness is measured in plain degrees, with no upper limit on the distance. toSorted works on
  // a copy, so the exported list keeps its order.
  const [nearest] = stations.toSorted(
    (a, b) =>
      Math.hypot(a.latitude - latitude, a.longitude - longitude) -
      Math.hypot(b.latitude - latitude, b.longitude - longitude),
  );
  if (!nearest) throw new Error('There are no stations');
  return nearest;
}
