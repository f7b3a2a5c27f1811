/*
 * Puts a fixed list of questions to the loaded data, one run after another, and prints a line for
 * each with its first time, its best later time and the number of rows, if the answer is a list.
 * Each run is awaited before the next begins, so the questions do not slow each other down.
 */
import type { OperationName } from '@common/bridge/table';
import type { TestNavData } from '@core/navdata/testNavData';

/** Typical questions of the map, the planner and the search, and the most expensive ones. */
const QUERIES: [name: OperationName, ...args: unknown[]][] = [
  ['get-airport-data', 'KSEA'],
  ['nav:getVORsInRadius', 50, 8, 100],
  ['nav:getILSComponentsInRadius', 47.4, -122.3, 50],
  ['nav:getWaypointsInRadius', 50, 8, 100],
  ['nav:getWaypointsInRadius', 50, 8, 500],
  ['nav:getAirspacesNearPoint', 50, 8, 50],
  ['nav:getWaypointsInBounds', 40, 55, -5, 20],
  ['nav:getAirwaySegments', 'N546'],
  ['nav:searchNavaids', 'SEA'],
  ['nav:searchNavaids', 'QQQQ'],
  ['nav:resolveWaypointCoords', 'CF16L', 'K1', 47.4, -122.3],
  ['nav:getATCForAirport', 'KSEA', 47.45, -122.31],
  ['data:getDistinctCountries'],
  ['nav:getStatus'],
  ['nav:getAllAirspaces'],
  ['nav:getAllHoldingPatterns'],
  ['nav:getAllATCControllers'],
  ['get-airports'],
];
/**
 * At least 2: with nothing left after the first run, Math.min would give Infinity.
 */
const RUNS = 5;

/** Prints how long each question takes the first time and at its best afterwards. */
export async function measureQueries({ call }: TestNavData): Promise<void> {
  for (const [name, ...args] of QUERIES) {
    const times: number[] = [];
    let answer: unknown;
    for (let run = 0; run < RUNS; run += 1) {
      const askedAt = performance.now();
      answer = await call(name, ...args);
      times.push(performance.now() - askedAt);
    }
    // Times of 12.3, 4.1, 3.9, 4.0 and 4.2 ms print as 12.3 first and 3.9 then.
    const [first = 0, ...later] = times;
    // The longest question, the one for CF16L, fills the 46 characters exactly.
    const question = `${name} ${args.join(' ')}`.padEnd(46);
    const rows = Array.isArray(answer) ? `${answer.length} rows` : '';
    console.log(`${question}${inMs(first)} first${inMs(Math.min(...later))} then  ${rows}`);
  }
}

const inMs = (time: number) => `${time.toFixed(1).padStart(7)} ms`;
