import type { FlightReplay } from '@app/stores/useLiveFlightStore';
import type { FlightRecord, TrackPoint } from '@common/sim/flights';
import type { LandingReport } from '@common/sim/landing';
import type { GeoJSON, Position } from 'geojson';
import { type Map as MapLibreMap, Point } from 'maplibre-gl';
import { expect, test } from 'vitest';
import { createTrailDrawing } from './createTrailDrawing';
import { thinnedTrailFeatures, trailFeatures } from './trailFeatures';

const pointAt = (index: number, longitude = index / 1000): TrackPoint => [
  1000 * index,
  50,
  longitude,
  100 * index,
  0,
  90,
  0,
  0,
];
const trackOf = (length: number) => Array.from({ length }, (_, index) => pointAt(index));
const lines = ({ features }: ReturnType<typeof trailFeatures>) =>
  features.map(({ geometry }) => geometry.coordinates);

test('a long track is thinned, but reaches its last point', () => {
  const segments = lines(thinnedTrailFeatures(trackOf(10_000)));
  expect(segments).toHaveLength(3_333);
  expect(segments.at(-1)?.[1]).toEqual([9.999, 50]);
  expect(lines(trailFeatures(trackOf(5), { step: 3 }))).toEqual([
    [
      [0, 50],
      [0.003, 50],
    ],
    [
      [0.003, 50],
      [0.004, 50],
    ],
  ]);
  expect(lines(trailFeatures(trackOf(1)))).toEqual([]);
});

test('a track goes over the date line and not around the world', () => {
  const [, over] = lines(trailFeatures([179.8, 179.9, -179.9].map((lon, at) => pointAt(at, lon))));
  expect(over?.[1]?.[0]).toBeCloseTo(180.1);
});

/** A map that knows what each source holds, and counts what is drawn anew. */
function createTestMap(pxPerDegree = 1000) {
  const data = new Map<string, GeoJSON>();
  const drawn: string[] = [];
  const layers: string[] = [];
  const setData = (id: string) => (next: GeoJSON) => {
    data.set(id, next);
    drawn.push(id);
  };
  const map = {
    getSource: (id: string) => data.has(id) && { type: 'geojson', setData: setData(id) },
    addSource: (id: string, source: { data: GeoJSON }) => setData(id)(source.data),
    getLayer: (id: string) => (layers.includes(id) ? {} : undefined),
    getLayersOrder: () => layers,
    addLayer: ({ id }: { id: string }) => layers.push(id),
    project: ([x, y]: [number, number]) => new Point(x, y)._mult(pxPerDegree),
  } as unknown as MapLibreMap;
  const longitudes = (id: string): number[] => {
    const features = data.get(id);
    if (features?.type !== 'FeatureCollection') return [];
    return features.features.flatMap(({ geometry }) =>
      geometry.type === 'LineString' ? geometry.coordinates.map(([x = 0]: Position) => x) : [],
    );
  };
  const count = (id: string) => {
    const features = data.get(id);
    return features?.type === 'FeatureCollection' ? features.features.length : 0;
  };
  return { map, drawn, longitudes, count };
}

const flight = (id: string) => ({ id }) as FlightRecord;
const landing = { lat: 50, lon: 1, rating: 'great' } as LandingReport;

test('a growing trail has no gap, and only its end is drawn each time', () => {
  const { map, drawn, longitudes, count } = createTestMap();
  const draw = createTrailDrawing(map);
  const track = trackOf(212);
  const fly = (length: number, id = 'a') =>
    draw({
      live: { flight: flight(id), phase: 'cruise', track: track.slice(0, length) },
      landing: null,
      replay: null,
    });
  for (let length = 1; length <= track.length; length++) {
    fly(length);
    const all = [...longitudes('flight-trail-history'), ...longitudes('flight-trail-live')];
    const steps = all.flatMap((longitude, index) => (index % 2 ? [] : [longitude]));
    expect(steps).toEqual(track.slice(0, length - 1).map(([, , longitude]) => longitude));
    expect(count('flight-trail-live')).toBeLessThan(150);
  }
  // At first, and as the end passed 150 points.
  expect(drawn.filter((id) => id === 'flight-trail-history')).toHaveLength(3);

  fly(2, 'b');
  expect(count('flight-trail-history')).toBe(0);
  expect(count('flight-trail-live')).toBe(1);
});

test('a replay takes the place of the live trail, with all its landings', () => {
  const { map, count } = createTestMap();
  const draw = createTrailDrawing(map);
  const live = { flight: flight('a'), phase: 'landed' as const, track: trackOf(200) };
  const shown = { flightId: 'a', report: landing, shownAt: 0 };
  const replay = { track: trackOf(10), landings: [landing, landing] } as FlightReplay;

  draw({ live, landing: shown, replay });
  expect(count('flight-trail-history')).toBe(9);
  expect(count('flight-trail-live')).toBe(0);
  expect(count('flight-touchdown')).toBe(2);

  draw({ live, landing: shown, replay: null });
  expect(count('flight-trail-history') + count('flight-trail-live')).toBe(199);
  expect(count('flight-touchdown')).toBe(1);
  draw({ live: { ...live, track: [] }, landing: shown, replay: null });
  expect(count('flight-touchdown')).toBe(0);
});

test('a trail that grows by less than one can see is left as it is, until it lands', () => {
  // A point of the track is a tenth of a pixel from the next.
  const { map, drawn } = createTestMap(100);
  const draw = createTrailDrawing(map);
  const fly = (length: number, hasLanded = false) => {
    drawn.length = 0;
    draw({
      live: { flight: flight('a'), phase: 'cruise', track: trackOf(length) },
      landing: hasLanded ? { flightId: 'a', report: landing, shownAt: 0 } : null,
      replay: null,
    });
    return drawn.includes('flight-trail-live');
  };
  expect([2, 3, 4, 5, 6].map((length) => fly(length))).toEqual([true, false, false, true, false]);
  expect(fly(6, true)).toBe(true);
});
