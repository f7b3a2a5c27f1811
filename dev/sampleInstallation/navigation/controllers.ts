/*
 * Produces the file of air traffic controllers. For each airport the frequencies are grouped by
 * use, and each use that occurs becomes one controller, with an area for tower and approach; the
 * two large control centres follow with hand-drawn areas. Each controller is then written as one
 * block of text.
 */
import type { Position } from '@common/geo/position';
import type { AtcRole } from '@common/nav/atc';
import type { AirfieldDesign, FrequencyDesign } from '../airfields/design';
import { circle } from './airspaces';

interface ControllerDesign {
  name: string;
  facilityId: string;
  role: AtcRole;
  mhz: number[];
  icao?: string;
  /** Feet. */
  levels?: [min: number, max: number];
  ring?: Position[];
}

/**
 * The order here is also the order of an airport's controllers in the file.
 */
const ROLES: [use: FrequencyDesign['use'], role: AtcRole, title: string][] = [
  ['delivery', 'del', 'Delivery'],
  ['ground', 'gnd', 'Ground'],
  ['tower', 'twr', 'Tower'],
  ['approach', 'tracon', 'Approach'],
];

/**
 * The two rings share the edge between 54.5 north, 12.6 east and 58.4 north, 10.6 east. Move those
 * corners in both, or a gap or an overlap opens between the centres.
 */
export const CENTRES: ControllerDesign[] = [
  {
    name: 'Kattegat Control',
    facilityId: 'EKZZ',
    role: 'ctr',
    mhz: [128.15, 133.4],
    levels: [19500, 66000],
    ring: [
      { latitude: 54.5, longitude: 7 },
      { latitude: 54.5, longitude: 12.6 },
      { latitude: 58.4, longitude: 10.6 },
      { latitude: 58.4, longitude: 7 },
    ],
  },
  {
    name: 'Götaland Control',
    facilityId: 'ESZZ',
    role: 'ctr',
    mhz: [126.65, 134.2],
    levels: [19500, 66000],
    ring: [
      { latitude: 54.5, longitude: 12.6 },
      { latitude: 54.5, longitude: 20 },
      { latitude: 61, longitude: 20 },
      { latitude: 61, longitude: 10.6 },
      { latitude: 58.4, longitude: 10.6 },
    ],
  },
];

/** The controllers whom the simulator's pilots talk to. */
export function atcFile(airports: readonly AirfieldDesign[]): string {
  const local = airports.flatMap((airport) =>
    ROLES.flatMap(([use, role, title]): ControllerDesign[] => {
      // Several frequencies of one use go to a single controller, and a use without any gives
      // none.
      const mhz = airport.frequencies.filter((one) => one.use === use).map((one) => one.mhz);
      if (mhz.length === 0) return [];
      const controller = { name: `${airport.metadata.city} ${title}`, facilityId: airport.icao };
      const area = controlledArea(role, airport.position);
      return [{ ...controller, role, mhz, icao: airport.icao, ...area }];
    }),
  );
  return ['A', '1200', 'ATCFILE', '', ...[...local, ...CENTRES].map(controllerBlock)].join('\n');
}

/**
 * Sizes and limits match the zone and area in the airspace file: 8 miles up to 2000 feet for the
 * tower, 28 miles from there to 19,500 feet for approach. Delivery and ground get no area.
 */
function controlledArea(
  role: AtcRole,
  centre: Position,
): Pick<ControllerDesign, 'levels' | 'ring'> {
  if (role === 'twr') return { levels: [0, 2000], ring: circle(centre, 8) };
  return role === 'tracon' ? { levels: [2000, 19500], ring: circle(centre, 28) } : {};
}

/**
 * Frequencies are written in hundredths of a megahertz, so 128.15 becomes 12815. The small
 * addition before rounding down catches products that land just below a whole number, such as
 * 12814.9999. Levels appear only together with a ring, so their default of zero is not written for
 * controllers without one.
 */
function controllerBlock(controller: ControllerDesign): string {
  const { name, facilityId, role, mhz, icao, levels = [0, 0], ring } = controller;
  return [
    'CONTROLLER',
    `NAME ${name}`,
    `FACILITY_ID ${facilityId}`,
    `ROLE ${role}`,
    // Channels of 8.33 kHz lose their last digit.
    ...mhz.map((frequency) => `FREQ ${Math.floor(frequency * 100 + 0.01)}`),
    ...(icao ? [`ICAO ${icao}`] : []),
    ...(ring
      ? [
          `AIRSPACE_POLYGON_BEGIN ${levels.join(' ')}`,
          ...ring.map(({ latitude, longitude }) => `POINT ${latitude} ${longitude}`),
          'AIRSPACE_POLYGON_END',
        ]
      : []),
    'CONTROLLER_END',
    '',
  ].join('\n');
}
