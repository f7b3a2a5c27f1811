/*
 * Checks that the marks and designators of a runway stay on the pavement and clear of one another,
 * from large runways down to tiny ones. Each runway is written as a row of text and goes through
 * the real parser, so the marks are tested on what parsing yields. It lies on the equator, where
 * dividing degrees by METRE gives metres along and across it.
 */
import type { AirportRunway } from '@common/airports/airportData';
import { describe, expect, it } from 'vitest';
import { parseAirport } from './airportParser';
import { runwayDesignator } from './runwayDesignator';
import { runwayMarks } from './runwayMarks';

/**
 * In degrees. It holds for latitude and, on the equator, for longitude too.
 */
const METRE = 1 / 111_194.93;

/** Due east along the equator, with the marks of code 3 at both ends. */
function runway(lengthM: number, width: number, displacedM = 0): AirportRunway {
  // The second end's longitude is the length turned into degrees. Only the first threshold can be
  // displaced.
  const [parsed] = parseAirport(
    `100 ${width} 1 0 0.25 0 0 0 09L 0 0 ${displacedM} 0 3 0 0 0 27R 0 ${lengthM * METRE} 0 0 3 0 0 0`,
  ).data.runways;
  if (!parsed) throw new Error('No runway');
  return parsed;
}

/** From the first end, and from the centre line. */
const extents = (paved: AirportRunway, end: 0 | 1) =>
  runwayMarks(paved, end).map(({ type, ring }) => {
    const east = ring.map(([longitude]) => longitude / METRE);
    const north = ring.map(([, latitude]) => latitude / METRE);
    return {
      type,
      along: [Math.min(...east), Math.max(...east)] as const,
      across: [Math.min(...north), Math.max(...north)] as const,
    };
  });

describe('runway marks', () => {
  it('paints both sides of a runway for precision approaches', () => {
    const marks = extents(runway(3000, 45, 200), 0);
    // Groups marks by kind and near edge, in the order in which they are painted. With the
    // threshold at 200 m, stripes start at 206, the aiming point at 200 + 300 - 22.5 and the first
    // touchdown bars at 200 + 150 - 11.25, rounded to 339. Three bars on both sides make six.
    const counts = Map.groupBy(marks, ({ type, along: [from] }) => `${type} ${Math.round(from)}`);
    expect([...counts].map(([mark, { length }]) => `${length} ${mark}`)).toEqual([
      '8 threshold 206',
      '2 aiming 478',
      '6 tdz 339',
      '4 tdz 639',
      '4 tdz 789',
      '2 tdz 939',
      '2 tdz 1089',
    ]);
  });

  it.each([
    [3000, 60],
    [1500, 30],
    [1250, 18],
    [640, 15],
    [400, 10],
    [250, 8],
    [46, 18],
    [46, 30],
  ])('keeps those of a runway of %d by %d m on the pavement, in order and apart', (...size) => {
    const [lengthM, width] = size;
    const paved = runway(lengthM, width);
    const [first, second] = [extents(paved, 0), extents(paved, 1)];
    for (const { type, along, across } of [...first, ...second]) {
      // The kind is passed as the message, so that a failure names the mark.
      expect(Math.max(...across.map(Math.abs)), type).toBeLessThanOrEqual(width / 2);
      // Nothing lies on the centre line.
      expect(Math.sign(across[0]), type).toBe(Math.sign(across[1]));
      expect(along[0], type).toBeGreaterThan(0);
      expect(along[1], type).toBeLessThan(lengthM);
    }
    const stripes = first.filter(({ type }) => type === 'threshold');
    const edges = stripes.map(({ across }) => across).sort((one, other) => one[0] - other[0]);
    for (const [index, [from]] of edges.entries()) {
      // The first stripe has no neighbour and is compared with a value well off the pavement.
      expect(from).toBeGreaterThan(edges[index - 1]?.[1] ?? -width);
    }

    const [left, right] = [runwayDesignator(paved, 0), runwayDesignator(paved, 1)];
    // Without stripes, as on the runway of 46 by 30 m, this is -Infinity and the next check
    // passes.
    const stripesEnd = Math.max(...stripes.map(({ along }) => along[1]));
    const others = first.filter(({ type }) => type !== 'threshold');
    expect(left.fromM).toBeGreaterThan(stripesEnd);
    // Each designator is measured from its own threshold, so the other end's has to be subtracted
    // from the length.
    expect(left.toM).toBeLessThan(lengthM - right.toM);
    for (const { type, along } of others) {
      expect(along[1], `${type} runs into the other end's`).toBeLessThan(lengthM / 2 + 0.5);
      // A mark lies wholly behind the designator or wholly before it.
      expect(along[0] > left.toM || along[1] < left.fromM, `${type} ${along}`).toBe(true);
    }
  });
});

it('writes the letter of parallel runways in a line of its own', () => {
  const { text, position } = runwayDesignator(runway(3000, 45), 0);
  expect(text).toBe('09\nL');
  // Two lines of 18 m text are 43.2 m high and end at 272.5 m, so the middle is at about 251 m.
  expect(position[0] / METRE).toBeGreaterThan(200);
  expect(position[0] / METRE).toBeLessThan(300);
});
