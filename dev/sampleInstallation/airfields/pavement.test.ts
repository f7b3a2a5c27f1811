/*
 * Checks how ways become a network and then pavement: the rings around a closed loop of ways, and
 * the holding points beside a runway. The first two tests have no runway, so their holding
 * distance of 0 has no effect.
 */
import { expect, test } from 'vitest';
import { type PathNode, pavementRings } from './pavement';
import { buildTaxiGraph } from './taxiGraph';
import { crossways, lengthways, taxiway } from './ways';

const bounds = (ring: PathNode[] | undefined) => {
  // A rounded corner starts short of the real one, which survives as the control point of the
  // curve.
  const corners = (ring ?? []).map(({ point, control }) => control ?? point);
  const [rights, aheads] = [0, 1].map((axis) =>
    corners.map((corner) => corner[axis] ?? Number.NaN),
  );
  return [rights, aheads].map((values = []) => [Math.min(...values), Math.max(...values)]);
};

test('ways around a field enclose an island of grass', () => {
  const narrow = { pavement: [10, 10] } as const;
  const ways = [
    lengthways('A', 0, [0, 300], narrow),
    lengthways('B', 200, [0, 300], narrow),
    crossways('C', 0, [0, 200], narrow),
    crossways('D', 300, [0, 200], narrow),
  ];
  const rings = pavementRings(buildTaxiGraph(ways, 0));
  expect(rings.map(bounds)).toEqual([
    [
      [-10, 210],
      [-10, 310],
    ],
    [
      [10, 190],
      [10, 290],
    ],
  ]);
});

test('ways whose pavements touch leave no island', () => {
  // Ways 100 m apart with 60 m of pavement each overlap by 20 m, so nothing remains of the inner
  // face.
  const wide = { pavement: [60, 60] } as const;
  const ways = [
    lengthways('A', 0, [0, 300], wide),
    lengthways('B', 100, [0, 300], wide),
    crossways('C', 0, [0, 100], wide),
    crossways('D', 300, [0, 100], wide),
  ];
  expect(pavementRings(buildTaxiGraph(ways, 0))).toHaveLength(1);
});

test('aircraft hold short of a runway on both sides of it', () => {
  const runway = { ...lengthways('09/27', 0, [-500, 500]), kind: 'runway' } as const;
  const { nodes, edges } = buildTaxiGraph(
    [
      runway,
      taxiway('A', [
        [-200, 0],
        [200, 0],
      ]),
    ],
    90,
  );
  expect(nodes).toContainEqual([-90, 0]);
  expect(nodes).toContainEqual([90, 0]);
  // The taxiway is cut at -90, 0 and 90. Of its four edges, the two that meet at 0 belong to the
  // runway.
  expect(edges.filter((edge) => edge.runway === runway)).toHaveLength(2);
});
