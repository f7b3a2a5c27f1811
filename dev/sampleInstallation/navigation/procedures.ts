/*
 * Designs departures, arrivals and approaches for an airport and writes them as the text of its
 * procedure file. Nearby airway points become gateways, and each runway direction gets its own
 * small set of fixes. Every combination of the two gives a departure and an arrival. An arrival
 * ends at the fix where an approach transition begins, so the parts join into one route. The fixes
 * are returned beside the text because other files must list them.
 */
import { destinationPoint, greatCircleNm, initialBearingDeg } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { NavaidTypeCode } from '@common/nav/navaid';
import type { AirfieldDesign } from '../airfields/design';
import type { RoutePoint } from './airways';
import { type Leg, type LegFix, procedureRows, runwayRow } from './cifpRows';
import {
  type InstrumentRunway,
  instrumentRunways,
  magneticCourse,
  onFinal,
} from './instrumentRunways';
import { stationNear } from './stations';

/** The procedures of one airport: the text of its CIFP file, and the fixes that belong to it. */
export interface TerminalArea {
  airport: AirfieldDesign;
  cifpText: string;
  fixes: RoutePoint[];
  /** Fixes at which arrivals can be told to wait. */
  holdingFixes: RoutePoint[];
}

/**
 * Distances of the two approach fixes from the landing threshold. The leg between them is their
 * difference, also 5.5 miles.
 */
const INTERMEDIATE_NM = 11;
const FINAL_NM = 5.5;
const GLIDE_PATH_DEG = 3;
/**
 * The height lost in one nautical mile on a path of 3 degrees: the tangent of 3 degrees times 6076
 * feet. Change it together with the angle above.
 */
const GLIDE_PATH_FT_PER_NM = 318;

/** What leads to and from one runway. */
interface RunwayArea {
  runway: InstrumentRunway;
  /** Ends the names of its procedures. */
  letter: string;
  intermediate: RoutePoint;
  final: RoutePoint;
  /** Where arrivals turn toward the intermediate fix, left and right of it. */
  bases: RoutePoint[];
  departure: RoutePoint;
}

/**
 * Gateways are chosen once for the airport and shared by its runways. Without any, the departures
 * and arrivals fall away and the approaches remain. Without an instrument runway there are no
 * fixes either, and the text is a single line break.
 */
export function buildTerminalArea(
  airport: AirfieldDesign,
  routePoints: readonly RoutePoint[],
  nextName: () => string,
): TerminalArea {
  const gateways = gatewaysOf(airport, routePoints);
  const areas = instrumentRunways(airport).map((runway, index) =>
    buildRunwayArea(runway, index, nextName),
  );
  const rows = [
    ...areas.flatMap((area) => gateways.flatMap((gateway) => departureRows(area, gateway))),
    ...areas.flatMap((area) => gateways.flatMap((gateway) => arrivalRows(area, gateway))),
    ...areas.flatMap(approachRows),
    ...areas.map(({ runway }) => runwayRow(runway)),
  ];
  return {
    airport,
    cifpText: `${rows.join('\n')}\n`,
    fixes: areas.flatMap(({ intermediate, final, bases, departure }) => [
      intermediate,
      final,
      ...bases,
      departure,
    ]),
    holdingFixes: areas.flatMap(({ bases }) => bases),
  };
}

function buildRunwayArea(
  runway: InstrumentRunway,
  index: number,
  nextName: () => string,
): RunwayArea {
  const fixAt = (id: string, { latitude, longitude }: Position): RoutePoint => ({
    id,
    region: regionOf(runway.airport),
    type: NavaidTypeCode.WAYPOINT,
    latitude,
    longitude,
  });
  // Names built from the runway, such as "CF04L", can recur at other airports, where the area in
  // the fix file tells them apart.
  const intermediate = fixAt(`CF${runway.name}`, onFinal(runway, INTERMEDIATE_NM));
  // Three names are drawn for each runway, for the left base, the right base and the departure
  // fix, in that order. Reordering these properties would change which fix gets which name.
  return {
    runway,
    letter: String.fromCharCode('A'.charCodeAt(0) + index),
    intermediate,
    final: fixAt(`FF${runway.name}`, onFinal(runway, FINAL_NM)),
    bases: [-90, 90].map((side) =>
      fixAt(nextName(), destinationPoint(intermediate, runway.headingDeg + side, 6)),
    ),
    departure: fixAt(nextName(), onFinal(runway, -runway.lengthNm - 6)),
  };
}

const regionOf = ({ metadata }: AirfieldDesign) => String(metadata.region_code);

/** The nearest points of the airways around the airport, at most one in each quarter of the sky. */
function gatewaysOf({ position }: AirfieldDesign, routePoints: readonly RoutePoint[]) {
  // Points within 25 miles are too close to serve as gateways here, and those from 75 on too far.
  // Sorting by distance lets the first point found in a quarter be its nearest.
  const nearestFirst = routePoints
    .map((point) => ({ point, distanceNm: greatCircleNm(position, point) }))
    .filter(({ distanceNm }) => distanceNm > 25 && distanceNm < 75)
    .sort((a, b) => a.distanceNm - b.distanceNm);
  const byQuarter = new Map<number, RoutePoint>();
  for (const { point } of nearestFirst) {
    // Quarters count clockwise from north: a bearing of 135 degrees falls in quarter 1, from east
    // to south.
    const quarter = Math.floor(initialBearingDeg(position, point) / 90);
    if (!byQuarter.has(quarter)) byQuarter.set(quarter, point);
  }
  return [...byQuarter.values()];
}

/**
 * The name takes up to four letters of the gateway, a 1 and the runway's letter: "ROLUM" gives
 * "ROLU1A" for the first runway. Arrivals use a 2, which keeps them apart. The first leg climbs on
 * the runway course and has no fix; the next two lead over the departure fix to the gateway.
 */
function departureRows({ runway, letter, departure }: RunwayArea, gateway: RoutePoint): string[] {
  return procedureRows({
    record: 'SID',
    routeType: '5',
    name: `${gateway.id.slice(0, 4)}1${letter}`,
    transition: `RW${runway.name}`,
    legs: [
      {
        path: 'CA',
        courseDeg: runway.magneticCourse,
        altitude: ['+', roundedFeet(runway.elevationFt + 500)],
      },
      { path: 'DF', fix: terminalFix(departure), altitude: ['+', 3000], speedLimitKt: 230 },
      { path: 'TF', fix: routeFix(gateway), description: 'EE  ', altitude: ['+', 9000] },
    ],
  });
}

function arrivalRows({ runway, letter, bases }: RunwayArea, gateway: RoutePoint): string[] {
  // Picks the base on the gateway's side of the approach. The sorted copy leaves the original
  // order alone, which the list of fixes and the approaches also use.
  const [base] = bases.toSorted((a, b) => greatCircleNm(a, gateway) - greatCircleNm(b, gateway));
  if (!base) return [];
  return procedureRows({
    record: 'STAR',
    routeType: '5',
    name: `${gateway.id.slice(0, 4)}2${letter}`,
    transition: `RW${runway.name}`,
    legs: [
      { path: 'IF', fix: routeFix(gateway), altitude: ['-', 24000] },
      {
        path: 'TF',
        fix: terminalFix(base),
        description: 'EE  ',
        altitude: ['+', 4000],
        speedLimitKt: 220,
      },
    ],
  });
}

/** By satellite to every runway, and down the localizer where there is one. */
function approachRows(area: RunwayArea): string[] {
  // The letter also begins the approach's name, so a runway with a localizer has both "I04L" and
  // "R04L". Each has two transitions of two legs and six final legs, 20 rows in all; a runway
  // without one has 10.
  const routeTypes = area.runway.ils ? ['I', 'R'] : ['R'];
  return routeTypes.flatMap((routeType) => {
    const name = `${routeType}${area.runway.name}`;
    return [
      ...area.bases.flatMap((base) =>
        procedureRows({
          record: 'APPCH',
          routeType: 'A',
          name,
          transition: base.id,
          legs: [
            { path: 'IF', fix: terminalFix(base), description: 'E  A', altitude: ['+', 4000] },
            { path: 'TF', fix: terminalFix(area.intermediate), altitude: ['+', 3000] },
          ],
        }),
      ),
      ...procedureRows({ record: 'APPCH', routeType, name, legs: finalLegs(area) }),
    ];
  });
}

/**
 * Follows the glide path to 50 feet above the threshold, then goes around: climb ahead, fly to a
 * nearby station and hold there.
 */
function finalLegs({ runway, intermediate, final }: RunwayArea): Leg[] {
  const station = stationNear(runway);
  // Works back up the glide path from the threshold. At an elevation of 20 feet, 20 + 50 + 5.5 ×
  // 318 is 1819, which is rounded to 1800.
  const finalFt = runway.elevationFt + 50 + FINAL_NM * GLIDE_PATH_FT_PER_NM;
  const courseDeg = runway.magneticCourse;
  return [
    { path: 'IF', fix: terminalFix(intermediate), description: 'E  I', altitude: ['+', 3000] },
    {
      path: 'CF',
      fix: terminalFix(final),
      description: 'E  F',
      courseDeg,
      distanceNm: INTERMEDIATE_NM - FINAL_NM,
      altitude: ['+', roundedFeet(finalFt)],
    },
    {
      path: 'CF',
      fix: { id: `RW${runway.name}`, region: regionOf(runway.airport), section: 'PG' },
      description: 'GY M',
      courseDeg,
      distanceNm: FINAL_NM,
      altitude: ['@', runway.elevationFt + 50],
      verticalAngleDeg: -GLIDE_PATH_DEG,
    },
    {
      path: 'CA',
      description: '  M ',
      courseDeg,
      altitude: ['+', roundedFeet(runway.elevationFt + 1000)],
    },
    { path: 'DF', fix: routeFix(station), description: 'VY  ' },
    {
      path: 'HM',
      fix: routeFix(station),
      description: 'VE H',
      turn: 'R',
      courseDeg: magneticCourse(runway.headingDeg, station.longitude),
      holdMinutes: 1,
      altitude: ['+', 3000],
    },
  ];
}

/**
 * To the nearest hundred: a climb to 520 feet is written as 500.
 */
const roundedFeet = (feet: number) => Math.round(feet / 100) * 100;

const terminalFix = ({ id, region }: RoutePoint): LegFix => ({ id, region, section: 'PC' });

/**
 * The second letter is the subsection, which is left blank for a VOR. Route points of other types,
 * such as airway waypoints, fall back to "EA", and an airport's own fixes use "PC".
 */
const SECTIONS = new Map<number, string>([
  [NavaidTypeCode.VOR, 'D'],
  [NavaidTypeCode.NDB, 'DB'],
]);
const routeFix = ({ id, region, type }: RoutePoint): LegFix => ({
  id,
  region,
  section: SECTIONS.get(type) ?? 'EA',
});
