/*
 * Writes the navigation tables for radio aids, fixes, airways, holds and airport data as rows of
 * fields separated by spaces. Each exported function turns designs or finished route points into
 * rows and passes them to one helper, which adds the header and the end marker. Fixes, segments
 * and holding places arrive ready-made, while runways are worked out again from the airports. Rows
 * refer to each other by ident, region and area, so these must be written alike in every table.
 */
import { destinationPoint } from '@common/geo/greatCircle';
import { nmToMetres } from '@common/geo/lengths';
import type { Position } from '@common/geo/position';
import type { AirwaySegment } from '@common/nav/airway';
import { NavaidTypeCode } from '@common/nav/navaid';
import { EarthNavRowCode } from '@core/navdata/readers/earthNav';
import type { AirfieldDesign } from '../airfields/design';
import type { RoutePoint } from './airways';
import {
  type InstrumentRunway,
  instrumentRunways,
  magneticCourse,
  magneticVariation,
  onFinal,
} from './instrumentRunways';
import type { TerminalArea } from './procedures';
import { stations } from './stations';

const DATA_CYCLE = '2601';

/**
 * The version appears twice, as the format number and at the end of the metadata name, as in
 * "NavXP1200". The row "99" closes the data, and the empty string after it adds a final line
 * break.
 */
function dataFile(version: number, kind: string, rows: string[]): string {
  const origin = `data cycle ${DATA_CYCLE}, build 20260101, metadata ${kind}${version}`;
  return ['I', `${version} Version - ${origin}. Invented, not for navigation.`, '']
    .concat(rows, '99', '')
    .join('\n');
}

const row = (...fields: (string | number)[]) => fields.join(' ');
/**
 * Gives two fields in one string, latitude first. The fixed number of decimals also prevents
 * exponent notation for tiny values.
 */
const place = ({ latitude, longitude }: Position) =>
  `${latitude.toFixed(9)} ${longitude.toFixed(9)}`;

export function earthNavFile(airports: readonly AirfieldDesign[]): string {
  // Both landing systems and satellite approaches are built from this one list, which holds each
  // runway once per direction.
  const runways = airports.flatMap(instrumentRunways);
  return dataFile(1200, 'NavXP', [
    ...stationRows(),
    ...runways.flatMap(landingSystemRows),
    ...runways.flatMap(satelliteRows),
  ]);
}

/**
 * A beacon of type NDB takes one row. Other stations take two at the same place and with the same
 * frequency, one for the bearing and one for the distance; only the first carries the magnetic
 * variation.
 */
function stationRows(): string[] {
  return stations.flatMap((station) => {
    const { type, elevationFt, frequency, id, region, name, longitude } = station;
    const numbers = [place(station), elevationFt, frequency];
    if (type === NavaidTypeCode.NDB) {
      return [row(type, ...numbers, 50, '0.000', id, 'ENRT', region, name, 'NDB')];
    }
    const variation = magneticVariation(longitude).toFixed(3);
    const identity = [id, 'ENRT', region, name, 'VOR/DME'];
    return [
      row(type, ...numbers, 130, variation, ...identity),
      row(EarthNavRowCode.DME_COMPONENT, ...numbers, 130, '0.000', ...identity),
    ];
  });
}

/** The localizer behind the far end, the glide slope beside the touchdown zone, and the marker. */
function landingSystemRows(runway: InstrumentRunway): string[] {
  if (!runway.ils) return [];
  const { ident, frequencyMhz, category } = runway.ils;
  // Hundredths of a megahertz, so 110.3 becomes 11030. Rounding removes the small error of the
  // multiplication.
  const frequency = Math.round(frequencyMhz * 100);
  const beam = runway.headingDeg.toFixed(3);
  // Packs two courses into one number: the whole magnetic course times 360, plus the true one.
  // Magnetic 36 and true 40.5 give 13000.5; dividing by 360 returns 36, with 40.5 left over.
  const packedCourse = Math.round(runway.magneticCourse) * 360 + runway.headingDeg;
  // A negative distance from the threshold points along the runway instead of back up the
  // approach. This spot lies about 300 metres past the threshold, and the glide slope stands some
  // 120 metres to its right.
  const touchdown = onFinal(runway, -0.16);
  const glideSlope = destinationPoint(touchdown, runway.headingDeg + 90, 0.065);
  const site = (id: string) => [id, ...runwayIdentity(runway)];
  const { elevationFt } = runway;
  // The rows share the airport and region, and all but the marker share the ident and frequency,
  // which tie them together. The distance row has the airport's name in place of the runway's.
  return [
    row(
      ...[EarthNavRowCode.LOC, place(onFinal(runway, -runway.lengthNm - 0.16)), elevationFt],
      ...[frequency, 18, packedCourse.toFixed(3), ...site(ident), `ILS-cat-${category}`],
    ),
    row(
      ...[EarthNavRowCode.GS, place(glideSlope), elevationFt, frequency, 10],
      ...[(300_000 + runway.headingDeg).toFixed(3), ...site(ident), 'GS'],
    ),
    row(
      ...[EarthNavRowCode.DME_COMPONENT, place(glideSlope), elevationFt, frequency, 18, '0.000'],
      ...[ident, ...runwayIdentity(runway).slice(0, 2), runway.airport.name, 'DME-ILS'],
    ),
    row(
      ...[EarthNavRowCode.OM, place(onFinal(runway, 4)), elevationFt, 0, 0, beam],
      ...[...site('----'), 'OM'],
    ),
  ];
}

const regionOf = ({ metadata }: AirfieldDesign) => String(metadata.region_code);
const runwayIdentity = ({ airport, name }: InstrumentRunway) => [
  airport.icao,
  regionOf(airport),
  name,
];

const FIRST_CHANNEL = 40_000;

/** The two points that define an approach by satellite, at either end of the runway. */
function satelliteRows(runway: InstrumentRunway, index: number): string[] {
  const channel = FIRST_CHANNEL + index * 137;
  const site = [`R${runway.name}`, ...runwayIdentity(runway)];
  const direction = runway.headingDeg.toFixed(3);
  const far = onFinal(runway, -runway.lengthNm);
  return [
    row(
      ...[EarthNavRowCode.FPAP, place(far), runway.elevationFt, channel, '0.0', direction],
      ...[...site, 'LPV'],
    ),
    row(
      ...[EarthNavRowCode.LTP_FTP, place(runway), runway.elevationFt, channel, '50.0'],
      ...[(300_000 + runway.headingDeg).toFixed(3), ...site, `E${runway.name}A`],
    ),
  ];
}

/** Type codes that the simulator gives fixes: the low byte is a letter. */
const ENROUTE_TYPE = 2_105_411;
/**
 * Its low byte is 87, the letter W, where the enroute type has 67, the letter C.
 */
const TERMINAL_TYPE = 2_105_431;

/**
 * The area field separates fixes of the same name: those of a terminal area carry the airport's
 * code, and those on airways "ENRT".
 */
export function earthFixFile(enroute: readonly RoutePoint[], areas: readonly TerminalArea[]) {
  const fixRow = (fix: RoutePoint, area: string, type: number) =>
    row(place(fix), fix.id, area, fix.region, type, fix.id);
  return dataFile(1200, 'FixXP', [
    ...enroute.map((fix) => fixRow(fix, 'ENRT', ENROUTE_TYPE)),
    ...areas.flatMap(({ airport, fixes }) =>
      fixes.map((fix) => fixRow(fix, airport.icao, TERMINAL_TYPE)),
    ),
  ]);
}

/**
 * Indexed by a segment's direction, so the one-way airway with direction 1 gets "F" and the
 * default of 0 gets "N".
 */
const DIRECTION_LETTERS = ['N', 'F', 'B'] as const;

export function earthAwyFile(segments: readonly AirwaySegment[]): string {
  return dataFile(
    1100,
    'AwyXP',
    segments.map((segment) =>
      row(
        ...[segment.fromFix, segment.fromRegion, segment.fromNavaidType],
        ...[segment.toFix, segment.toRegion, segment.toNavaidType],
        ...[DIRECTION_LETTERS[segment.direction], segment.isHigh ? 2 : 1],
        ...[segment.baseFl, segment.topFl, segment.name],
      ),
    ),
  );
}

/** Holds over every station, and at the fixes where arrivals wait for their turn. */
export function earthHoldFile(areas: readonly TerminalArea[]): string {
  // The limits are three fields in one string: the lowest and highest altitude in feet, then the
  // speed in knots.
  const holdRow = (fix: RoutePoint, area: string, course: number, limits: string) =>
    row(...[fix.id, fix.region, area, fix.type, course.toFixed(1), '1.0', '0.0', 'R', limits]);
  return dataFile(1140, 'HoldXP', [
    ...stations.map((station, index) =>
      holdRow(station, 'ENRT', (40 + index * 35) % 360, '6000 14000 230'),
    ),
    ...areas.flatMap(({ airport, holdingFixes }) =>
      holdingFixes.map((fix) =>
        holdRow(
          fix,
          airport.icao,
          magneticCourse(airport.axisHeading, fix.longitude),
          '4000 10000 220',
        ),
      ),
    ),
  ]);
}

const FEET_PER_NM = nmToMetres(1) / 0.3048;

export function earthAptMetaFile(airports: readonly AirfieldDesign[]): string {
  return dataFile(
    1100,
    'AptXP',
    airports.map((airport) => {
      const runways = instrumentRunways(airport);
      // Lengths count from the landing threshold, so a displaced one shortens its direction. The
      // leading 0 covers airports without instrument runways, for which the maximum of nothing
      // would be minus infinity; they are written with length 0 and "V". A length of 1.3 nautical
      // miles becomes 7899 feet.
      const longestNm = Math.max(0, ...runways.map(({ lengthNm }) => lengthNm));
      return row(
        ...[airport.icao, regionOf(airport), place(airport.position), airport.elevationFt, 'C'],
        ...[Math.round(longestNm * FEET_PER_NM), runways.length > 0 ? 'I' : 'V'],
        ...[String(airport.metadata.transition_alt), 'FL060'],
      );
    }),
  );
}
