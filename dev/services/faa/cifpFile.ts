/*
 * Writes the procedure file as lines of 132 columns. cifpFile places the fixes by distance from
 * the airport, and waypoint and leg lay them out through arincRecord, where the key of a field is
 * its first column. Legs name their fixes by identifier, so an identifier has to be the same in
 * both.
 */
import { destinationPoint } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { sampleAirfield } from '../../simulator/world/places';

const RECORD_LENGTH = 132;
const [ICAO, REGION] = ['KZHH', 'K6'];

/** A record of ARINC 424 with the fields that begin at these columns. */
export function arincRecord(fields: Record<number, string>): string {
  // Columns count from 1 and the array from 0. Each field replaces as many blanks as it has
  // characters, so { 14: 'LOBST' } fills columns 14 to 18 and the length stays 132. Integer keys
  // run in ascending order, so a text that is too long loses its end to the next field.
  const columns = Array<string>(RECORD_LENGTH).fill(' ');
  for (const [first, text] of Object.entries({ 1: 'S', ...fields })) {
    columns.splice(Number(first) - 1, text.length, ...text);
  }
  return columns.join('');
}

export const arincPosition = ({ latitude, longitude }: Position): string =>
  arincDegrees(latitude, 'NS', 2) + arincDegrees(longitude, 'EW', 3);

function arincDegrees(degrees: number, hemispheres: string, digits: number): string {
  // Rounding to hundredths of a second comes before the split, so 60 seconds can't appear. For
  // 43.5125 that is 15,664,500, or 2610 whole minutes and 4500 left over, written N43304500.
  const hundredths = Math.round(Math.abs(degrees) * 360_000);
  const minutes = Math.floor(hundredths / 6000);
  return [
    hemispheres.charAt(degrees < 0 ? 1 : 0),
    String(Math.floor(minutes / 60)).padStart(digits, '0'),
    String(minutes % 60).padStart(2, '0'),
    String(hundredths % 6000).padStart(4, '0'),
  ].join('');
}

const waypoint = (id: string, position: Position) =>
  arincRecord({
    5: 'P',
    7: ICAO,
    11: REGION,
    13: 'C',
    14: id,
    20: REGION,
    33: arincPosition(position),
  });

const leg = (sequence: string, fix: string, path: string, altitude: string, description = '') =>
  arincRecord({
    ...{ 5: 'P', 7: ICAO, 11: REGION, 13: 'F', 14: 'R215', 20: 'R', 27: sequence },
    ...{ 30: fix, 35: REGION, 37: 'PC0', 40: description, 48: path, 83: '+', 85: altitude },
    ...{ 119: 'AH' },
  });

/** The whole country's procedures, which here are one approach for helicopters. */
export function cifpFile(cycle: string): string {
  const { position } = sampleAirfield(ICAO);
  // 35 is the reverse of 215, so the fixes at 8, 4 and 0.5 miles lie one behind the other on the
  // way in.
  const onFinal = (distanceNm: number) => destinationPoint(position, 35, distanceNm);
  return [
    `HDR01FAACIFP18      001P01320000008${cycle}`.padEnd(RECORD_LENGTH),
    arincRecord({ 5: 'EAENRT', 14: 'LOBST', 20: REGION, 33: arincPosition(onFinal(40)) }),
    waypoint('HARBR', onFinal(8)),
    waypoint('HOVRR', onFinal(4)),
    waypoint('SKIDS', onFinal(0.5)),
    leg('010', 'HARBR', 'IF', '02500', 'E  I'),
    leg('020', 'HOVRR', 'TF', '01700', 'E  F'),
    leg('030', 'SKIDS', 'TF', '00640', 'E  M'),
  ].join('\r\n');
}
