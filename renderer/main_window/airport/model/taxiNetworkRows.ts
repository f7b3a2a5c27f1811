/*
 * Reads the split fields of one taxi or truck row into a typed record, or gives null when the row
 * can't be used. Edges share one reader for their two node ids, and the truck places share one for
 * position and heading, so the same checks on finite numbers hold for both kinds. Lists and
 * trailing names go through small helpers that leave out what is empty.
 */
import type {
  TaxiActiveZone,
  TaxiEdge,
  TaxiNode,
  TaxiWidthClass,
  TruckDestination,
  TruckEdge,
  TruckParking,
} from '@common/airports/airportData';
import { runwayKey } from '@common/nav/runwayKey';
import { type Fields, readInteger, readNumber, readPosition, restFrom } from './aptFields';

/** Null for a row that is too short or lacks a number that counts. */

export function parseTaxiNode(fields: Fields): TaxiNode | null {
  // Edges refer to nodes by this id, so a node without a finite id or position is dropped as a
  // whole.
  const node = { id: readInteger(fields[4]), ...readPosition(fields, 1) };
  if (!allFinite(node.id, node.latitude, node.longitude)) return null;
  return { ...node, usage: fields[3] ?? '', ...optionalName(fields, 5) };
}

export function parseTaxiEdge(fields: Fields): TaxiEdge | null {
  const ends = readEdgeEnds(fields);
  if (fields.length < 5 || !ends) return null;
  const widthClass = readWidthClass(fields[4] ?? '');
  const name = restFrom(fields, 5);
  // The runway name is keyed end by end: "09/27" is split at the slash, each half goes through
  // runwayKey, and the halves are joined again. Taxiway names stay as written.
  return {
    ...ends,
    direction: fields[3] ?? '',
    widthClass,
    name: widthClass === 'runway' ? splitList(name, '/').map(runwayKey).join('/') : name,
  };
}

/** "runway", "taxiway_C", or a plain "taxiway" of older files, which takes every aircraft. */
function readWidthClass(category: string): TaxiWidthClass {
  if (category === 'runway') return 'runway';
  // Letters match in either case, so "taxiway_c" gives C. Whatever else stands here, an empty
  // field included, ends up as F.
  const letter = /^taxiway_([a-f])/i.exec(category)?.[1];
  return letter ? (letter.toUpperCase() as TaxiWidthClass) : 'F';
}

export function parseActiveZone(fields: Fields): TaxiActiveZone | null {
  if (fields.length < 3) return null;
  // An empty runway list still gives a zone, with no runways in it.
  return { type: fields[1] ?? '', runways: splitList(fields[2], ',').map(runwayKey) };
}

export function parseTruckEdge(fields: Fields): TruckEdge | null {
  const ends = readEdgeEnds(fields);
  if (fields.length < 4 || !ends) return null;
  return { ...ends, direction: fields[3] ?? '', ...optionalName(fields, 4) };
}

export function parseTruckParking(fields: Fields): TruckParking | null {
  const place = readTruckPlace(fields);
  if (fields.length < 6 || !place) return null;
  // A bad number in the extra field becomes 0 and does not cost the row, unlike a bad position or
  // heading.
  return {
    ...place,
    type: fields[4] ?? '',
    extra: readInteger(fields[5]) || 0,
    ...optionalName(fields, 6),
  };
}

export function parseTruckDestination(fields: Fields): TruckDestination | null {
  const place = readTruckPlace(fields);
  if (fields.length < 5 || !place) return null;
  return { ...place, types: splitList(fields[4], '|'), ...optionalName(fields, 5) };
}

function readEdgeEnds(fields: Fields) {
  const ends = { fromNodeId: readInteger(fields[1]), toNodeId: readInteger(fields[2]) };
  return allFinite(ends.fromNodeId, ends.toNodeId) ? ends : null;
}

function readTruckPlace(fields: Fields) {
  const place = { ...readPosition(fields, 1), heading: readNumber(fields[3]) };
  return allFinite(place.latitude, place.longitude, place.heading) ? place : null;
}

/**
 * Made to be spread into a record, so that a row without a name has no name key at all.
 */
function optionalName(fields: Fields, start: number): { name?: string } {
  const name = restFrom(fields, start);
  return name ? { name } : {};
}

/**
 * Splitting an empty text gives one empty part, which the filter removes along with gaps such as
 * in "a||b".
 */
const splitList = (field: string | undefined, separator: string): string[] =>
  (field ?? '').split(separator).filter(Boolean);

const allFinite = (...values: number[]): boolean => values.every(Number.isFinite);
