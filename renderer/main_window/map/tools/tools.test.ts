/*
 * Tests the map tools through their plain functions, without drawing anything: the text of
 * measured legs, snapping, range rings and the start pin. The snapping and start pin tests go
 * through the real app store and the airport cache, which live on from one test to the next. Some
 * tests therefore reset what they have set, and the order of the tests matters for what they find
 * there.
 */
import { en } from '@app/locales/en';
import { createTestMap } from '@app/map/testMap';
import { cacheAirportList } from '@app/queries/useAirportList';
import type { SnapTarget } from '@app/stores/contextMenuPoint';
import { useAppStore } from '@app/stores/useAppStore';
import { DEFAULT_UNITS, type UnitSettings } from '@app/units/unitSettings';
import type { AirportSummary } from '@common/airports/airport';
import { destinationPoint, greatCircleNm } from '@common/geo/greatCircle';
import i18next from 'i18next';
import { LngLat, Point } from 'maplibre-gl';
import { beforeAll, expect, test } from 'vitest';
import { legText } from './measure/legText';
import { measureLeg } from './measure/measureLeg';
import { hoursToReach, ringFeatures } from './rangeRings/ringFeatures';
import { nearestSnapPoint, snapPointNear } from './snapTargets';
import { createStartPinActions, setCustomStart, setGroundUnderPin } from './startPinActions';

beforeAll(async () => {
  await i18next.init({ lng: 'en', resources: { en: { translation: en } } });
});

const start = { latitude: 50, longitude: 10 };
const vor: SnapTarget = { kind: 'vor', label: 'FWE 114.55', magneticVariation: 10 };

interface LabelledLeg {
  nm: number;
  units?: Partial<UnitSettings>;
  snap?: SnapTarget | null;
  isFlipped?: boolean;
}

/**
 * Lays a leg on a true course of 100° from the start, so that the expected courses follow from
 * that one number.
 */
function labelOf({ nm, units, snap = null, isFlipped = false }: LabelledLeg): string[] {
  const leg = measureLeg(start, destinationPoint(start, 100, nm), snap);
  const options = { units: { ...DEFAULT_UNITS, ...units }, isMoving: false, isFlipped };
  return legText(leg, options, i18next.t);
}

test('a measured leg is told in the units of the pilot, and from a VOR as its radial', () => {
  // With a variation of 10° the true 100° becomes 090° magnetic, which is also the radial.
  expect(labelOf({ nm: 10, snap: vor })).toEqual(['090°M', 'FWE 114.55 / R090', '10.0 nm']);
  // 2.5 nm at about 6,076 ft each make 15,190 ft.
  expect(labelOf({ nm: 2.5, units: { course: 'true' } })).toEqual(['100°T', '2.5 nm / 15,190 ft']);
  // The division turns 5 km into nautical miles, which the helper takes.
  expect(labelOf({ nm: 5 / 1.852, units: { course: 'true', distance: 'km' } })).toEqual([
    '100°T',
    '5,000 m',
  ]);
  expect(labelOf({ nm: 10, units: { course: 'both' }, snap: vor })).toEqual([
    '090°M',
    'FWE 114.55 / R090 / 10.0 nm',
    '100°T',
  ]);
  // A great circle changes its course on the way: over 300 nm this one goes from 100° to 106°.
  // Flipping swaps the two figures.
  const [forward, flipped] = [false, true].map(
    (isFlipped) => labelOf({ nm: 300, units: { course: 'true' }, isFlipped })[0],
  );
  expect(forward).toBe('100°T \\ 106°T');
  expect(flipped).toBe('106°T \\ 100°T');
});

test('a place snaps to the most important layer, and there to the nearest feature', () => {
  const feature = (id: string, longitude: number, properties: object) => ({
    layer: { id },
    properties: { latitude: 50, longitude, ...properties },
  });
  const waypoint = feature('flightplan-waypoints', 10, { label: 'KOSUL' });
  const far = feature('nav-navaids', 10.2, { type: 'NDB', id: 'BR', freqDisplay: '350 kHz' });
  // The variation of 0 is not expected in the target below; toEqual would fail if it were there.
  const near = feature('nav-navaids', 10.1, { type: 'VOR', id: 'FWE', magneticVariation: 0 });
  // Lies exactly at the start, yet can not win, as it has no id to be named by.
  const nameless = feature('nav-navaids', 10, { type: 'VOR', id: '' });
  // The waypoint is at distance zero and still loses, because the layer counts before the
  // distance.
  expect(nearestSnapPoint([waypoint, far, near, nameless], start)).toEqual({
    latitude: 50,
    longitude: 10.1,
    target: { kind: 'vor', label: 'FWE' },
  });
  expect(nearestSnapPoint([waypoint, nameless], start)?.target.label).toBe('KOSUL');
  expect(nearestSnapPoint([], start)).toBeNull();
});

test('on the ground of the open airport a place stays where it was clicked', () => {
  cacheAirportList([{ icao: 'EDXX', name: 'Test', latitude: 50, longitude: 8 } as AirportSummary]);
  const { map, pointAt } = createTestMap('airports-hitbox');
  let zoom = 15;
  // The click lies 0.001° north of the airport, about 0.06 nm. The zoom is read at each call, so
  // changing the variable is enough.
  Object.assign(map, { unproject: () => new LngLat(8, 50.001), getZoom: () => zoom });
  pointAt('mousemove', { 'airports-hitbox': [{ properties: { icao: 'EDXX' } }] });
  const snapped = () => snapPointNear(map, new Point(5, 6))?.target.label;
  expect(snapped()).toBe('EDXX');
  useAppStore.setState({ selectedICAO: 'EDXX' });
  expect(snapped()).toBeUndefined();
  zoom = 8;
  expect(snapped()).toBe('EDXX');
  // The pin test further down expects the airport 'ZZZZ', which is used only while no airport is
  // selected.
  useAppStore.setState({ selectedICAO: null });
});

test('range rings tell their range, and go on in one piece across the date line', () => {
  const center = { latitude: -17, longitude: 179 };
  const features = ringFeatures({ center, classes: ['prop', 'turboprop'], hours: 1.5 });
  expect(features.map(({ properties }) => properties?.label).filter(Boolean)).toEqual([
    'GA · 195 nm · 1h 30m',
    'TBP · 420 nm · 1h 30m',
  ]);
  expect(features.filter(({ properties }) => properties?.tick)).toHaveLength(12);
  // At 17° south 420 nm span more than 7° of longitude, so the ring around 179° passes 180°. Its
  // longitudes must run on beyond that; a jump to -180° would make a step of nearly 360°.
  for (const { geometry } of features) {
    expect(geometry.coordinates).toHaveLength(1);
    const longitudes = geometry.coordinates.flat().map(([longitude = 0]) => longitude);
    for (const [index, longitude] of longitudes.entries()) {
      // The first point has none before it and is compared with itself.
      expect(Math.abs(longitude - (longitudes[index - 1] ?? longitude))).toBeLessThan(10);
    }
  }
});

test('a range ring is open where it leads over a pole, which the map can not draw', () => {
  const [ring] = ringFeatures({ center: start, classes: ['jet'], hours: 5 });
  // A missing latitude counts as 90 and so fails the upper limit; an empty ring gives -Infinity
  // and fails the lower one.
  const latitudes = ring?.geometry.coordinates.flat().map(([, latitude = 90]) => latitude) ?? [];
  expect(Math.max(...latitudes)).toBeGreaterThan(80);
  // Web Mercator ends at about 85.05°.
  expect(Math.max(...latitudes)).toBeLessThan(85.1);
});

// The prop covers 195 nm in 1.5 hours above, thus 130 nm an hour, and needs 2 hours for 260 nm.
// The jet would need only about a quarter of an hour for 100 nm, so the 0.5 shows a lower limit.
test.each([
  ['jet', 100, 0.5],
  ['jet', 1000, 2.25],
  ['prop', 260, 2],
] as const)('the ring of a %s that is dragged to %i nm stands for %f hours', (one, nm, hours) => {
  expect(hoursToReach(one, nm)).toBe(hours);
});

test('a start pin that is moved keeps how the flight begins', () => {
  const { setStartPosition } = useAppStore.getState();
  setCustomStart(start, 359.6);
  const pin = useAppStore.getState().startPosition;
  // 359.6° is rounded to 360 and not wrapped to 0.
  expect(pin).toMatchObject({ type: 'custom', airport: 'ZZZZ', heading: 360, ...start });
  setStartPosition(pin && { ...pin, customStartMode: 'air', airAltitudeM: 3000 });
  const moved = destinationPoint(start, 0, 5);
  setCustomStart(moved, 90);
  expect(useAppStore.getState().startPosition).toMatchObject({
    customStartMode: 'air',
    airAltitudeM: 3000,
    heading: 90,
  });
  expect(greatCircleNm(start, moved)).toBeCloseTo(5);

  // Another one begins on the ground.
  createStartPinActions(createTestMap().map).placeStartPin(start, { fly: false });
  // The pin placed by the action counts as new, so the mode and altitude chosen for the old one
  // are not carried over.
  const { customStartMode, airAltitudeM } = useAppStore.getState().startPosition ?? {};
  expect([customStartMode, airAltitudeM]).toEqual([undefined, undefined]);
});

test('a start in the air stays above the ground that its pin comes to', () => {
  const { latitude, longitude } = start;
  const airport = (icao: string, north: number, elevation: number) =>
    ({ icao, latitude: latitude + north, longitude, elevation }) as AirportSummary;
  // The ground under a pin is first taken from the nearest airport: 100 ft at the start, 5434 ft
  // once the pin is 1.9° further north and 0.1° short of the second airport.
  cacheAirportList([airport('EDXL', 0, 100), airport('EDXH', 2, 5434)]);
  const { setStartPosition } = useAppStore.getState();
  const altitudesFt = (chosenFt?: number) => {
    // Without this the pin of the round before would pass its mode and altitude on to the next.
    setStartPosition(null);
    setCustomStart(start, 0);
    const pin = useAppStore.getState().startPosition;
    const chosen = { customStartMode: 'air', airAltitudeM: 0.3048 * (chosenFt ?? 3100) } as const;
    setStartPosition(pin && { ...pin, ...chosen });
    setCustomStart({ latitude: latitude + 1.9, longitude }, 0);
    const moved = useAppStore.getState().startPosition;
    return [moved?.elevationFt, Math.round((moved?.airAltitudeM ?? 0) / 0.3048)];
  };
  expect(altitudesFt()).toEqual([5434, 8434]);
  // 5000 ft would be below the new ground of 5434 ft. The start is put 3000 ft above it, and does
  // not keep its former 4900 ft, which would give 10,334.
  expect(altitudesFt(5000)).toEqual([5434, 8434]);
  // Far above the new ground, the chosen altitude stays as it is.
  expect(altitudesFt(35_000)).toEqual([5434, 35_000]);
  // Leaves the next test without an airport, so that its pin starts with no known elevation.
  cacheAirportList([]);
});

test('a start in the air rises with the ground that the terrain tells of', () => {
  const { setStartPosition } = useAppStore.getState();
  setStartPosition(null);
  setCustomStart(start, 0);
  const pin = useAppStore.getState().startPosition;
  // 914.4 m are 3000 ft, which is below the ground of 11,300 ft that comes next.
  setStartPosition(pin && { ...pin, customStartMode: 'air', airAltitudeM: 914.4 });
  const startFt = () => {
    const { elevationFt, airAltitudeM = 0 } = useAppStore.getState().startPosition ?? {};
    return [elevationFt, Math.round(airAltitudeM / 0.3048)];
  };
  setGroundUnderPin(start, 11_300);
  expect(startFt()).toEqual([11_300, 14_300]);
  // Turning the pin on the spot keeps the terrain's elevation; a new look at the airports would
  // lose it.
  setCustomStart(start, 90);
  setGroundUnderPin(destinationPoint(start, 0, 5), 200); // The pin has gone on from there.
  expect(startFt()).toEqual([11_300, 14_300]);
});
