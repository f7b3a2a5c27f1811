/*
 * Checks the runway shapes, painted lines and taxiway features that end up on the map. The sample
 * runway lies on the equator, so offset can turn longitude into metres along it and latitude into
 * metres across it, and the expected numbers can be worked out by hand. Each test overrides only
 * the fields that it is about, on the surface or on either end. The taxiway tests use a small
 * network of their own, with one edge that leads to an unknown node.
 */
import type { AirportRunway, TaxiNetwork } from '@common/airports/airportData';
import { haversineMetres } from '@common/geo/greatCircle';
import type { LonLat } from '@common/geo/position';
import { describe, expect, it } from 'vitest';
import {
  linearFeaturesToGeoJSON,
  runwayOverrunsToGeoJSON,
  runwayShouldersToGeoJSON,
  runwaysToGeoJSON,
  taxiNetworkToGeoJSON,
  taxiwayNamePoints,
} from './airportGeoJson';
import {
  displacedThresholdBars,
  type Ring,
  runwayMarkingSet,
  runwayShoulderPolygon,
  runwayThresholdPoint,
} from './runwayGeometry';
import { runwayPaintedLines } from './runwayPaintedLines';

/** A runway due east along the equator, 2,224 m long. */
function runway(
  surface: Partial<AirportRunway> = {},
  first: Partial<AirportRunway['ends'][0]> = {},
  second: Partial<AirportRunway['ends'][0]> = {},
): AirportRunway {
  // Both ends start from these values: no displaced threshold, no overrun, and a marking code that
  // paints the whole set except where a test says otherwise.
  const end = {
    latitude: 0,
    dthr_length: 0,
    overrun_length: 0,
    marking: 3,
    lighting: 0,
    tdz_lighting: false,
    reil: 0,
  };
  // The overrides are spread last, so they win over the defaults; the ends have their own two
  // arguments.
  return {
    width: 40,
    surface_type: 1,
    shoulder_surface_type: 0,
    shoulder_width: 0,
    smoothness: 0.25,
    centerline_lights: false,
    edge_lights: true,
    auto_distance_remaining_signs: false,
    startRow: 0,
    ...surface,
    ends: [
      { ...end, name: '09', longitude: 0, ...first },
      { ...end, name: '27', longitude: 0.02, ...second },
    ],
  };
}

/** Metres east of the first end and north of the centre line. */
const offset = ([longitude, latitude]: LonLat) => [
  Math.sign(longitude) * haversineMetres(0, 0, 0, longitude),
  Math.sign(latitude) * haversineMetres(0, 0, latitude, 0),
];
/**
 * Only the northern side is measured for halfWidth, which is enough for rings that lie evenly
 * about the equator. A missing coordinate becomes NaN and makes the comparison fail instead of
 * passing unnoticed.
 */
function extent(ring: Ring) {
  const east = ring.map((point) => offset(point)[0] ?? Number.NaN);
  const north = ring.map((point) => offset(point)[1] ?? Number.NaN);
  return { from: Math.min(...east), to: Math.max(...east), halfWidth: Math.max(...north) };
}

describe('runway geometry', () => {
  // Half the runway plus the shoulder: 22.5 + 4, 23 + 5, 14.95 + 3, and 22.5 + 12 where the row
  // gives its own width. The first three have width 0 and so get the default for their runway's
  // width.
  it.each([
    [45, 2, 0, 26.5],
    [46, 2, 0, 28],
    [29.9, 1, 0, 17.95],
    [45, 1, 12, 34.5],
  ])('lays shoulders beside a %d m runway (code %d, width %d)', (...row) => {
    const [width, shoulder_surface_type, shoulder_width, halfWidth] = row;
    const ring = runwayShoulderPolygon(runway({ width, shoulder_surface_type, shoulder_width }));
    expect(extent(ring ?? []).halfWidth).toBeCloseTo(halfWidth, 1);
  });

  it('lays none without a surface', () => {
    // The width of 12 m doesn't count here, since the surface code stays 0.
    expect(runwayShouldersToGeoJSON([runway({ shoulder_width: 12 })]).features).toEqual([]);
  });

  it('draws the runway as a ring that does not cross itself', () => {
    const [feature] = runwaysToGeoJSON([runway()]).features;
    const [ring = []] = feature?.geometry.coordinates ?? [];
    const corners = ring.map((point) => offset(point as LonLat).map(Math.round));
    // The order is left and right of the first end, then right and left of the second, then the
    // start again. With the last two corners swapped, the sides would cross.
    expect(corners).toEqual([
      [0, 20],
      [0, -20],
      [2224, -20],
      [2224, 20],
      [0, 20],
    ]);
    expect(feature?.properties).toMatchObject({ name: '09-27', surface: 1, water: false });
  });

  it('lays an overrun beyond its end', () => {
    // The second end lies at 2,224 m and faces west when landing, so its overrun runs on eastward
    // to 2,324 m. The first end has none and yields no feature.
    const { features } = runwayOverrunsToGeoJSON([runway({}, {}, { overrun_length: 100 })]);
    expect(features.map((feature) => feature.properties)).toEqual([{ surface: 1, endName: '27' }]);
    const [ring = []] = features[0]?.geometry.coordinates ?? [];
    const { from, to } = extent(ring as Ring);
    expect([from, to].map(Math.round)).toEqual([2224, 2324]);
  });

  it('bars a displaced threshold, and only that', () => {
    const displaced = runway({}, { dthr_length: 300 });
    const { bars, centerlines } = displacedThresholdBars(displaced);
    expect(bars).toHaveLength(1);
    // The bar is 1.8 m deep and centred on the threshold at 300 m, so it reaches 0.9 m to either
    // side.
    expect(extent(bars[0] ?? [])).toEqual({
      from: expect.closeTo(299.1),
      to: expect.closeTo(300.9),
      halfWidth: expect.closeTo(20),
    });
    expect(centerlines).toEqual([[[0, 0], runwayThresholdPoint(displaced, 0)]]);
    // An end without displacement gives back its own coordinates, which is why this comparison
    // needs no tolerance.
    expect(runwayThresholdPoint(displaced, 1)).toEqual([0.02, 0]);
  });

  it('paints a runway with markings along its sides and down its middle', () => {
    // The first line follows the right side from the first end to the second, the other comes back
    // along the left, so together they read as one walk around the runway.
    const [right = [], left = [], ...stripes] = runwayPaintedLines(
      runway({}, { dthr_length: 300 }),
    );
    expect([...right, ...left].map((point) => offset(point).map(Math.round))).toEqual([
      [0, -20],
      [2224, -20],
      [2224, 20],
      [0, 20],
    ]);
    // 1,924 m between the thresholds hold 38 stripes of 30 m, 20 m apart. At each end, two of them
    // would run through the threshold's own stripes and the designator.
    expect(stripes).toHaveLength(34);
    // Stripes start about 22, 72 and 122 m past the threshold. The first begins just short of the
    // threshold stripes' end at 22 m and is dropped, so the first one left starts at 72 m, which
    // is 372 m from the runway's end.
    const [start, end] = (stripes[0] ?? []).map((point) => offset(point)[0] ?? Number.NaN);
    expect([start, end]).toEqual([expect.closeTo(372, 0), expect.closeTo(402, 0)]);

    // Both ends must be unpainted, because the lines are drawn as soon as one end has markings.
    const unpainted = { marking: 0 };
    expect(runwayPaintedLines(runway({}, unpainted, unpainted))).toEqual([]);
  });

  // The marks build on one another: aiming points come with threshold stripes, and a touchdown
  // zone comes with both. A code that belongs to no group, such as 8, paints nothing.
  it.each([
    [0, [false, false, false]],
    [1, [true, false, false]],
    [6, [true, true, false]],
    [5, [true, true, true]],
    [8, [false, false, false]],
  ])('paints marking code %d', (code, [thresholdStripes, aimingPoint, touchdownZone]) => {
    expect(runwayMarkingSet(code)).toEqual({ thresholdStripes, aimingPoint, touchdownZone });
  });
});

describe('taxiways on the map', () => {
  // Node 3 of the last edge doesn't exist, so that edge has no second position to draw to.
  const network: TaxiNetwork = {
    nodes: [
      { id: 1, latitude: 0, longitude: 0, usage: 'both' },
      { id: 2, latitude: 2, longitude: 4, usage: 'both' },
    ],
    edges: [
      { fromNodeId: 1, toNodeId: 2, direction: 'oneway', widthClass: 'E', name: 'A' },
      { fromNodeId: 1, toNodeId: 2, direction: 'twoway', widthClass: 'runway', name: '09/27' },
      { fromNodeId: 1, toNodeId: 3, direction: 'twoway', widthClass: 'E', name: 'B' },
    ],
    truckEdges: [{ fromNodeId: 2, toNodeId: 1, direction: 'twoway' }],
    truckParkings: [],
    truckDestinations: [],
  };

  it('names taxiways but no runways, and nothing that leads nowhere', () => {
    // The name sits halfway between the nodes, at longitude 2 and latitude 1, longitude first.
    expect(taxiwayNamePoints(network).features).toMatchObject([
      { geometry: { coordinates: [2, 1] }, properties: { name: 'A' } },
    ]);
    // Unlike the names, the drawn edges do include the runway. Truck edges follow the others with
    // an empty name.
    const { edges, nodes } = taxiNetworkToGeoJSON(network);
    expect(edges.features.map((feature) => feature.properties)).toEqual([
      { kind: 'taxi', oneway: true, name: 'A' },
      { kind: 'runway', oneway: false, name: '09/27' },
      { kind: 'truck', oneway: false, name: '' },
    ]);
    expect(nodes.features).toHaveLength(2);
  });

  it('draws lines with paint or lights', () => {
    // The pairs are paint and light: neither, light only, paint only. The first must vanish, and
    // the others keep 0 for what they lack.
    const features = [
      [0, 0],
      [0, 102],
      [51, 0],
    ].map(([painted_line_type = 0, lighting_line_type = 0]) => ({
      name: 'A',
      painted_line_type,
      lighting_line_type,
      coordinates: [],
    }));
    const drawn = linearFeaturesToGeoJSON(features).features.map(({ properties }) => properties);
    expect(drawn).toEqual([
      { name: 'A', lineType: 0, lightingType: 102 },
      { name: 'A', lineType: 51, lightingType: 0 },
    ]);
  });
});
