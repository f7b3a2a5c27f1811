import type { GuidanceState } from '@app/airport/taxi/guidance/createGuidanceTracker';
import { CROSSING_M } from './judge';
import { loadAirports } from './loadAirports';
import type { Aircraft } from './pilot';
import { createRandom } from './random';
import { type RideReport, ride } from './ride';

/**
 * Taxis through the airports of an X-Plane folder as pilots do: out and in, with wrong turns and
 * changed minds. Counts how often the guidance led them astray, and names those rides. `#7` in place
 * of the number of rides tells the seventh step by step.
 */

const [, , folder, rides = '100', seed = '1', ...icaos] = process.argv;
if (!folder) {
  console.error('node scripts/run.mjs dev/taxiRides/main.ts FOLDER [RIDES EACH] [SEED] [ICAO…]');
  process.exit(1);
}
// Nobody counts these flights.
Object.assign(globalThis, { analyticsAPI: { track: () => undefined } });

const USUAL_AIRPORTS = [
  // Real ones, in the world that the program is measured with.
  ...['KRSW', 'KSYR', 'EDDB', 'LHBP', 'OIIE'],
  ...['EDDF', 'PANC', 'KBUF', 'KIND', 'KSDF', 'MDPC', 'ROAH', 'EPKK', 'EHAM', 'KORD'],
  ...['KDFW', 'KATL', 'EGLL', 'LSZH', 'KSEA'],
];

const FAULTS: Record<string, (report: RideReport) => boolean> = {
  'never there': ({ isThere }) => !isThere,
  'off route': ({ offRouteM }) => offRouteM > 60,
  'along runway': ({ alongRunwayM }) => alongRunwayM > CROSSING_M,
  'without need': ({ isRunwayNeedless }) => isRunwayNeedless,
  'silent runway': ({ silentRunways }) => silentRunways > 0,
  'said again': ({ repeated }) => repeated > 0,
};

function tell({ latitude, longitude, heading }: Aircraft, state: GuidanceState | null): void {
  const place = `${latitude.toFixed(5)} ${longitude.toFixed(5)} ${Math.round(heading)}°`;
  const { offRoute, next } = state?.view ?? {};
  const told = offRoute ? 'off route' : next && { ...next.event, at: Math.round(next.distance) };
  console.log(place, state?.taxiway ?? '', told ?? '');
}

const only = rides.startsWith('#') ? Number(rides.slice(1)) : null;
const numbers = only === null ? [...Array(Number(rides)).keys()] : [only];
const table: Record<string, Record<string, number>> = {};
const stories: string[] = [];
for (const airport of loadAirports(folder, icaos.length > 0 ? icaos : USUAL_AIRPORTS)) {
  const reports = numbers.flatMap((number) => {
    const random = createRandom(`${airport.id} ${seed} ${number}`);
    const report = ride(airport, random, only === null ? undefined : tell);
    return report ? [{ ...report, number }] : [];
  });
  table[airport.id] = { rides: reports.length };
  for (const [fault, isFound] of Object.entries(FAULTS)) {
    const found = reports.filter(isFound);
    table[airport.id] = { ...table[airport.id], [fault]: found.length };
    stories.push(
      ...found.map(({ number, story }) => `${airport.id} #${number} ${fault}: ${story}`),
    );
  }
}
const sum = (column: string) =>
  Object.values(table).reduce((total, row) => total + (row[column] ?? 0), 0);
const columns = ['rides', ...Object.keys(FAULTS)];
console.table({ ...table, all: Object.fromEntries(columns.map((name) => [name, sum(name)])) });
console.log(stories.join('\n'));
