/*
 * Turns the stands and helipads of an airport into one GeoJSON collection of points for the map.
 * Each place gets flat properties: the raw texts of the file are normalised, and from them the
 * icon, its scale and the operation are chosen. The paint expressions and layers read these
 * properties by name, and the search relies on the ids, so names and numbering have to stay in
 * step with them.
 */
import type { StandCode } from '@common/airports/airport';
import type {
  AirportData,
  AirportHelipad,
  AirportStartupLocation,
} from '@common/airports/airportData';
import {
  isLargeStandCode,
  normalizeStandSize,
  standCodeAtLeast,
} from '@common/airports/standCodes';
import { haversineMetres } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { FeatureCollection, Point } from 'geojson';
import type { StartPlace } from '../start/startPlace';
import { runwayXPlaneIndex, startLocationXPlaneIndexes } from '../start/xplaneStartIndexes';
import { normalizeStandOperation, type StandOperation } from './standOperations';

/**
 * "helicopter" is decided by the aircraft that a stand takes, the other types mostly by its
 * location type.
 */
type GateType = 'gate' | 'cargo' | 'tie_down' | 'hangar' | 'fuel' | 'helicopter' | 'misc';

export type GateIcon =
  | 'gate-airliner'
  | 'gate-widebody'
  | 'gate-cargo'
  | 'gate-ga'
  | 'gate-hangar'
  | 'gate-fuel'
  | 'gate-heli'
  | 'gate-helipad'
  | 'gate-helipad-bg';

export interface GateProperties extends StartPlace {
  kind: 'stand' | 'helipad';
  /** As the airport's file says; "helipad" for a helipad. */
  locationType: string;
  /** Empty for a helipad whose middle is a stand, which has an icon there. */
  iconName: GateIcon | '';
  /**
   * From 0.7 to 1.2 for stands. Besides the icon, it scales the ring and the distance of the name.
   */
  iconScale: number;
  operation: StandOperation;
  widthCode?: StandCode;
  /** ICAO designators, joined with commas: the map keeps no lists. */
  airlines?: string;
}

/** Stands are numbered as in the airport's list, helipads go on from there. */
export function gateFeatures({
  startupLocations,
  helipads,
}: Pick<AirportData, 'startupLocations' | 'helipads'>): FeatureCollection<Point, GateProperties> {
  // Worked out from the whole list at once and read by place below; a stand without an entry falls
  // back to its place in the list.
  const xplaneIndexes = startLocationXPlaneIndexes(startupLocations);
  // Stands have to come first: a feature's id is its place in this array, and the search marks
  // stands by comparing their places in the airport's list with these ids. After three stands the
  // first helipad has id 3 but index 0.
  const places = [
    ...startupLocations.map((location, index) =>
      standProperties(location, index, xplaneIndexes[index] ?? index),
    ),
    ...helipads.map((helipad, index) => {
      // The helipad stays in the collection even when a stand takes its icon, since its ground and
      // name are still drawn.
      const isStand = startupLocations.some((location) => isSameSpot(location, helipad));
      return helipadProperties(helipad, index, isStand ? '' : 'gate-helipad');
    }),
  ];
  return {
    type: 'FeatureCollection',
    features: places.map((properties, id) => ({
      type: 'Feature',
      id,
      geometry: { type: 'Point', coordinates: [properties.longitude, properties.latitude] },
      properties,
    })),
  };
}

function standProperties(
  location: AirportStartupLocation,
  index: number,
  xplaneIndex: number,
): GateProperties {
  const { name, latitude, longitude, heading, location_type, airplane_types } = location;
  const widthCode = normalizeStandSize(location.icaoWidthCode);
  return {
    kind: 'stand',
    name,
    latitude,
    longitude,
    heading,
    index,
    xplaneIndex,
    locationType: location_type,
    iconName: gateIcon(normalizeGateType(location_type, airplane_types), widthCode),
    iconScale: getIconScale(widthCode, airplane_types),
    operation: normalizeStandOperation(location.operationType),
    widthCode,
    airlines: location.airlines?.join(','),
  };
}

/**
 * Helipads have neither a size nor an operator here, so the scale and the operation are fixed.
 * Their X-Plane index comes from the start row, not from their place in the list.
 */
const helipadProperties = (
  { name, latitude, longitude, heading, startRow }: AirportHelipad,
  index: number,
  iconName: GateProperties['iconName'],
): GateProperties => ({
  kind: 'helipad',
  name,
  latitude,
  longitude,
  heading,
  index,
  xplaneIndex: runwayXPlaneIndex(startRow),
  locationType: 'helipad',
  iconName,
  iconScale: 1,
  operation: 'none',
});

const SAME_SPOT_M = 5;

const isSameSpot = (a: Position, b: Position): boolean =>
  haversineMetres(a.latitude, a.longitude, b.latitude, b.longitude) < SAME_SPOT_M;

/**
 * Only gates and open ground of code C or larger show airliners, and there the size chooses
 * between the two icons. A tie-down of code D becomes "gate-airliner", a gate of code E
 * "gate-widebody", and a cargo stand of code F remains "gate-cargo".
 */
function gateIcon(gateType: GateType, widthCode: StandCode | undefined): GateIcon {
  const isForAirliners =
    gateType === 'gate' ||
    // Airlines park on open ground too.
    (ICON_OF_TYPE[gateType] === 'gate-ga' && standCodeAtLeast(widthCode, 'C'));
  if (!isForAirliners) return ICON_OF_TYPE[gateType];
  return isLargeStandCode(widthCode) ? 'gate-widebody' : 'gate-airliner';
}

const ICON_OF_TYPE: Record<GateType, GateIcon> = {
  gate: 'gate-airliner',
  cargo: 'gate-cargo',
  tie_down: 'gate-ga',
  hangar: 'gate-hangar',
  fuel: 'gate-fuel',
  helicopter: 'gate-heli',
  misc: 'gate-ga',
};

/**
 * Tried from the top, and the first pattern that fits wins, so a text with two of these words
 * takes the upper one. The patterns are in lower case and need a text in lower case.
 */
const TYPE_BY_LOCATION: [pattern: RegExp, type: GateType][] = [
  [/gate|jet_bridge/, 'gate'],
  [/cargo/, 'cargo'],
  [/tie_?down/, 'tie_down'],
  [/hangar/, 'hangar'],
  [/fuel/, 'fuel'],
  [/misc/, 'misc'],
];

/** Aircraft types are words in the rows of today and letters in older ones, F for helicopters. */
const ONLY_HELICOPTERS = /^(helos|[^a-e]*f[^a-e]*)$/i;

function normalizeGateType(locationType: string, airplaneTypes: string): GateType {
  // Comes before the location, so a hangar for helicopters alone counts as a helicopter stand. "F"
  // passes, but "DEF" doesn't, because D and E stand for other aircraft.
  if (ONLY_HELICOPTERS.test(airplaneTypes)) return 'helicopter';
  const location = locationType.toLowerCase();
  const known = TYPE_BY_LOCATION.find(([pattern]) => pattern.test(location));
  // Without a known location the aircraft decide: "ABC" gives a gate, "DE" a tie-down.
  return known?.[1] ?? (/[abc]/i.test(airplaneTypes) ? 'gate' : 'tie_down');
}

const ICON_SCALES: Record<StandCode, number> = { A: 0.7, B: 0.8, C: 0.9, D: 1, E: 1.1, F: 1.2 };

/** What the largest aircraft of a kind needs, for stands without a code. */
const USUAL_CODES: [aircraft: RegExp, code: StandCode][] = [
  [/heavy/i, 'E'],
  [/jets/i, 'C'],
  [/turboprops/i, 'B'],
  [/props|helos/i, 'A'],
];

/** Larger stands have larger icons. */
function getIconScale(widthCode: StandCode | undefined, airplaneTypes: string): number {
  // The stand's own code wins. Otherwise the first pattern that fits counts, which is why the list
  // runs from large to small: "jets|heavy" gives E and 1.1. "turboprops" must also stay above
  // "props", which it contains.
  const code = widthCode ?? USUAL_CODES.find(([aircraft]) => aircraft.test(airplaneTypes))?.[1];
  return code ? ICON_SCALES[code] : 1;
}
