/*
 * Checks what a pilot is told on a given list of nodes. The helper toldOn adds two runways to the
 * shared field, lets a case change the edges, builds the guidance route and turns its analyzed
 * events into short texts such as "holdShort 09". Cases mark edges as guarding a runway to see
 * where that runway is told and where it is left out. A route that can't be built gives an empty
 * list.
 */
import type { TaxiEdge } from '@common/airports/airportData';
import type { StandLink, TaxiDirection } from '@common/app/flightStrip';
import { expect, test } from 'vitest';
import { buildGuidanceRoute } from './buildGuidanceRoute';
import { analyzeGuidanceRoute } from './guidance/analyzeGuidanceRoute';
import { taxiField } from './taxiField';
import { AIRPORT, at, RUNWAYS, TAXI_NETWORK } from './testTaxiField';

const guardedBy = (...runways: string[]) => ({ activeZones: [{ type: 'departure', runways }] });

const SOUTH_OF_RUNWAY: TaxiEdge = {
  ...{ fromNodeId: 31, toNodeId: 51, direction: 'twoway', widthClass: 'E', name: 'C2' },
  ...guardedBy('09', '27'),
};

/** What the pilot is told on a way over the field, some of whose taxiways differ. */
function toldOn(
  nodeIds: number[],
  change: (edge: TaxiEdge) => Partial<TaxiEdge>,
  direction: TaxiDirection = 'arrival',
  standLink: StandLink = { from: null, to: null },
) {
  const [runway] = RUNWAYS;
  // Place and name are spread last, so they replace those of the copied runway end.
  const runwayBetween = (ends: Record<string, ReturnType<typeof at>>) => ({
    ...runway,
    ends: Object.entries(ends).map(([name, place]) => ({ ...runway?.ends[0], ...place, name })),
  });
  // One leads along between taxiway A and the hold points of 09/27, one over 09/27 just before C2.
  const others = [
    runwayBetween({ '08': at(0, 145), '26': at(3000, 145) }),
    runwayBetween({ '18': at(1430, 100), '36': at(1430, -2000) }),
  ];
  // C2 is split at node 50, 180 m north, so that a route can end between taxiway A and runway
  // 08/26 at 145 m. The change runs after the split and reaches both halves.
  const field = taxiField({
    ...AIRPORT,
    runways: [...RUNWAYS, ...(others as typeof RUNWAYS)],
    taxiNetwork: {
      ...TAXI_NETWORK,
      nodes: [
        ...TAXI_NETWORK.nodes,
        { id: 50, ...at(1500, 180), usage: 'both' },
        { id: 51, ...at(1500, -90), usage: 'both' },
      ],
      edges: [...TAXI_NETWORK.edges, SOUTH_OF_RUNWAY]
        .flatMap((edge) =>
          edge.fromNodeId === 11 && edge.toNodeId === 21
            ? [
                { ...edge, toNodeId: 50 },
                { ...edge, fromNodeId: 50 },
              ]
            : edge,
        )
        .map((edge) => ({ ...edge, ...change(edge) })),
    },
  });
  const route = buildGuidanceRoute(field, nodeIds, {
    ...{ icao: 'EDXX', direction, runway: '09', gateName: null, source: 'auto' },
    anchorNodeIds: [],
    standLink,
  });
  const events = route ? analyzeGuidanceRoute(route).events : [];
  return events.map((event) => {
    // An unnamed taxiway would leave a trailing space, hence the trim.
    if (event.kind === 'turn') return `${event.turn} ${event.name}`.trim();
    return 'runway' in event ? `${event.kind} ${event.runway}` : event.kind;
  });
}

// From node 50 the line on to 09 still crosses 08/26, which liesBetween finds; node 21 is already
// past it.
test.each([
  ['before another runway', [10, 11, 50], ['holdShort 08/26']],
  ['behind it', [10, 11, 50, 21], ['cross 08/26', 'turnRight C2', 'holdShort 09']],
])('a departure that ends %s holds short of the next one', (_case, nodeIds, told) => {
  const change = ({ name }: TaxiEdge) => (name === 'C2' ? guardedBy('08', '26') : {});
  expect(toldOn(nodeIds, change, 'departure')).toEqual(told);
});

test('a departure drawn along its runway and off again holds short before it', () => {
  const change = ({ name }: TaxiEdge) => (name === 'C3' ? guardedBy('09', '27') : {});
  const told = toldOn([11, 50, 21, 31, 32, 22, 12], change, 'departure');
  expect(told).toEqual(['cross 08/26', 'holdShort 09']);
});

// The start, 60 m north, is on a guarded stretch but not yet on the runway. In the last case the
// whole way is guarded and ends on the runway, so isEnd keeps 09 out of runwaysAhead and only the
// hold is told.
test.each([
  ['over the runway', [31, 51], ['cross 09', 'holdShort 09']],
  ['onto it and back', [31, 21], ['enter 09', 'holdShort 09']],
  ['onto it, back and onto it again', [31, 21, 50, 21, 31], ['enter 09', 'holdShort 09']],
  ['up to it, where nothing else leads there', [31], ['holdShort 09']],
])('a departure that begins past the line and leads %s tells so', (_case, nodeIds, told) => {
  const from = { ...at(1500, 60), name: 'C2' };
  const all = toldOn(nodeIds, () => ({}), 'departure', { from, to: null });
  expect(all.filter((event) => event.endsWith('09'))).toEqual(told);
});

// For node 31 at 1500 m the slow stretch begins at 1450 m, 20 m past the centre line of 18/36, and
// still counts as crossing it. Node 32 lies far beyond, so 18/36 is passed at speed.
test('a runway that a landing aircraft crosses slowly is told, one that it crosses fast is not', () => {
  const across = expect.stringContaining('18/36');
  expect(toldOn([31, 50, 11], () => ({}))[0]).toBe('cross 18/36');
  expect(toldOn([32, 22, 12], () => ({}))).not.toContainEqual(across);
});

// The direction decides in comesToRunway: going from 200 to 300 m beside the runway gives 60,000,
// not below 200² = 40,000, so it is dropped; from 300 to 200 m gives 60,000 against 90,000, so it
// stays.
test('what guards a runway counts only for those who come to it', () => {
  const change = ({ name }: TaxiEdge) => (name === 'D' ? guardedBy('09', '27') : {});
  expect(toldOn([31, 50, 11, 40, 41], change)).not.toContainEqual(expect.stringMatching('09'));
  expect(toldOn([41, 40, 11, 12], change)).toContain('cross 09');
});

// The lane's length is what differs: legTo marks a turn only if the stand is more than AT_END_M
// from the junction. D loses its name because linkBelow needs it to equal the stand link's, which
// is empty here.
test.each([
  ['a turn into the lane of a stand is told', 60, ['turnLeft', 'arrive']],
  ['unless the stand is at the turn', 10, ['arrive']],
])('%s', (_case, laneM, told) => {
  const to = { ...at(1500, 200 + laneM), name: '' };
  const change = ({ name }: TaxiEdge) => (name === 'D' ? { name: '' } : {});
  expect(toldOn([10, 11], change, 'arrival', { from: null, to })).toEqual(told);
});
