/*
 * Tests how a track becomes lines, and which parts of a trail are drawn anew as it grows. The
 * tracks are made up so that each point has a longitude of its own, by which the tests recognise
 * it. A small fake map keeps the latest data of each source and a list of the updates, so the
 * tests can compare both what is shown and how often it was sent.
 */
import type { FlightReplay } from '@app/stores/useLiveFlightStore';
import type { FlightRecord, TrackPoint } from '@common/sim/flights';
import type { LandingReport } from '@common/sim/landing';
import type { GeoJSON, Position } from 'geojson';
import { type Map as MapLibreMap, Point } from 'maplibre-gl';
import { expect, test } from 'vitest';
import { createTrailDrawing } from './createTrailDrawing';
import { thinnedTrailFeatures, trailFeatures } from './trailFeatures';

/**
 * Points lie a second, a thousandth of a degree and 100 feet apart. The order is time, latitude,
 * longitude, altitude, groundspeed and heading, as the code under test reads it.
 */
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
/** From line to line, each of which begins where the one before ends. */
const way = (coordinates: Position[]) =>
  coordinates
    .map(([longitude = 0]) => longitude)
    .filter((longitude, index, all) => longitude !== all[index - 1]);

test('a long track is thinned, but reaches its last point', () => {
  const points = way(lines(thinnedTrailFeatures(trackOf(10_000))).flat());
  // 10,000 points over at most 4,000 segments make a step of 3, which takes the points 0, 3, 6 and
  // so on to 9,999: 3,334 of them.
  expect(points).toHaveLength(3_334);
  expect(points.at(-1)).toBe(9.999);
  // Point 4 is not on a step of 3, but is kept because it is the last.
  expect(way(lines(trailFeatures(trackOf(5), { step: 3 })).flat())).toEqual([0, 0.003, 0.004]);
  expect(lines(trailFeatures(trackOf(1)))).toEqual([]);
});

test('a track is one line while its colour stays, and has no gap where that changes', () => {
  // The climb from 0 to 9,250 feet exceeds the 500 that pass for one colour, so a second line
  // begins, at the point where the first ended. The later changes of 10 feet or so stay within it.
  const feet = [0, 0, 0, 9250, 9260, 9240, 9250];
  const track = feet.map((altitude, index) => pointAt(index).with(3, altitude) as TrackPoint);
  expect(lines(trailFeatures(track, { now: 7000 })).map(way)).toEqual([
    [0, 0.001, 0.002],
    [0.002, 0.003, 0.004, 0.005, 0.006],
  ]);
});

test('a track goes over the date line and not around the world', () => {
  const track = [179.8, 179.9, -179.9].map((longitude, at) => pointAt(at, longitude));
  // -179.9 is written as 180.1, so the line goes on eastwards by 0.2 degrees.
  expect(way(lines(trailFeatures(track)).flat()).at(-1)).toBeCloseTo(180.1);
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
    // A source exists once it has data. Adding one goes through the same `setData`, so the first
    // drawing is counted too.
    getSource: (id: string) => data.has(id) && { type: 'geojson', setData: setData(id) },
    addSource: (id: string, source: { data: GeoJSON }) => setData(id)(source.data),
    getLayer: (id: string) => (layers.includes(id) ? {} : undefined),
    getLayersOrder: () => layers,
    addLayer: ({ id }: { id: string }) => layers.push(id),
    // A flat scale in place of a real projection, so that a test can choose how many pixels a step
    // of the track covers.
    project: ([x, y]: [number, number]) => new Point(x, y)._mult(pxPerDegree),
  } as unknown as MapLibreMap;
  const longitudes = (id: string): number[] => {
    const features = data.get(id);
    if (features?.type !== 'FeatureCollection') return [];
    return way(
      features.features.flatMap(({ geometry }) =>
        geometry.type === 'LineString' ? geometry.coordinates : [],
      ),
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
    const [history, live] = [longitudes('flight-trail-history'), longitudes('flight-trail-live')];
    // The last point of the history is also the first of the live part. `pop` takes it out here,
    // so that the two parts joined below hold each point once.
    if (history.length > 0) expect(live[0]).toBe(history.pop());
    // A single point makes no line yet.
    const flown = length < 2 ? [] : track.slice(0, length);
    expect([...history, ...live]).toEqual(flown.map(([, , longitude]) => longitude));
    expect(live.length).toBeLessThanOrEqual(150);
  }
  // At first, and as the end passed 150 points.
  expect(drawn.filter((id) => id === 'flight-trail-history')).toHaveLength(3);

  // Another flight starts from nothing: its tail begins at 0, and the old history is replaced by
  // an empty one.
  fly(2, 'b');
  expect(count('flight-trail-history')).toBe(0);
  expect(count('flight-trail-live')).toBe(1);
});

test('a replay takes the place of the live trail, with all its landings', () => {
  const { map, longitudes, count } = createTestMap();
  const draw = createTrailDrawing(map);
  const live = { flight: flight('a'), phase: 'landed' as const, track: trackOf(200) };
  const shown = { flightId: 'a', report: landing, shownAt: 0 };
  const replay = { track: trackOf(10), landings: [landing, landing] } as unknown as FlightReplay;

  // The replay wins although a live track is given as well, and empties the live source.
  draw({ live, landing: shown, replay });
  expect(longitudes('flight-trail-history')).toHaveLength(10);
  expect(count('flight-trail-live')).toBe(0);
  expect(count('flight-touchdown')).toBe(2);

  draw({ live, landing: shown, replay: null });
  const [history, tail] = [longitudes('flight-trail-history'), longitudes('flight-trail-live')];
  // The live part begins at point 110, which leaves 111 points in the history and 90 in the live
  // part. The shared point is counted twice.
  expect(history.length + tail.length).toBe(200 + 1);
  expect(count('flight-touchdown')).toBe(1);
  // Without a track the landing isn't marked, even though it is still given.
  draw({ live: { ...live, track: [] }, landing: shown, replay: null });
  expect(count('flight-touchdown')).toBe(0);
});

test('a trail that grows by less than one can see is left as it is, until it lands', () => {
  // A point of the track is a tenth of a pixel from the next.
  const { map, drawn } = createTestMap(100);
  const draw = createTrailDrawing(map);
  const fly = (length: number, hasLanded = false) => {
    // Emptied before each drawing, so the answer tells about this one alone.
    drawn.length = 0;
    draw({
      live: { flight: flight('a'), phase: 'cruise', track: trackOf(length) },
      landing: hasLanded ? { flightId: 'a', report: landing, shownAt: 0 } : null,
      replay: null,
    });
    return drawn.includes('flight-trail-live');
  };
  // Each end is compared with the one last drawn, not with the one last given, so small steps add
  // up: lengths 3 and 4 are 0.1 and 0.2 pixels from length 2 and are skipped, and length 5, at
  // 0.3, is drawn. Length 6 is again just 0.1 away.
  expect([2, 3, 4, 5, 6].map((length) => fly(length))).toEqual([true, false, false, true, false]);
  // The track is the same as before, but a new landing is reason enough to draw.
  expect(fly(6, true)).toBe(true);
});
