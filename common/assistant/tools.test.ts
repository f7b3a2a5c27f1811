/*
 * Compares the list of tools with the table of schemas, then runs single calls through those
 * schemas. One set of cases fixes the resulting arguments or the message of the first broken rule;
 * the other only asks for a refusal, without fixing its wording.
 */
import { expect, test } from 'vitest';
import { ASSISTANT_TOOL_SCHEMAS, type AssistantToolName } from './toolSchemas';
import { ASSISTANT_TOOLS } from './tools';

test('every tool stands in the list once', () => {
  const names = ASSISTANT_TOOLS.map(({ name }) => name);
  // Sorting takes order out of the comparison, but a tool that is missing or listed twice still
  // fails it.
  expect(names.toSorted()).toEqual(Object.keys(ASSISTANT_TOOL_SCHEMAS).toSorted());
});

// An object in the third place is the expected output, a string the expected message. The stray
// key in the last row shows that unknown keys vanish without an error.
test.each<[AssistantToolName, args: object, passed: object | string]>([
  ['open_airport', { icao: ' egll\t', tab: 'info' }, { icao: 'EGLL', tab: 'info' }],
  ['open_airport', { icao: 'L-1' }, 'An airport ID is 2 to 7 letters or digits'],
  ['plan_taxi_route', { runway: '27w' }, { runway: '27W' }],
  ['plan_taxi_route', { runway: '271' }, 'A runway is one or two digits and an optional L, R or C'],
  ['set_route', { route: ' ' }, { route: '' }],
  ['set_route', { route: 'SUGOL,KEKIX' }, 'A route is fixes and airways separated by spaces'],
  ['search_airports', { query: 'São Paulo ✈' }, { query: 'São Paulo ✈' }],
  ['search_airports', { query: 'a\tb' }, 'No control characters'],
  ['list_start_positions', { airline: 'baw', stray: 1 }, { airline: 'baw' }],
])('%s takes %o as %o', (name, args, passed) => {
  const { data, error } = ASSISTANT_TOOL_SCHEMAS[name].safeParse(args);
  // After a refusal data is undefined, so the comparison falls through to the first issue's
  // message.
  expect(data ?? error?.issues[0]?.message).toEqual(passed);
});

// Each row breaks one limit, such as 41 weights where 40 are allowed, or a query that is empty
// once trimmed.
test.each<[AssistantToolName, args: object]>([
  ['search_airports', { query: '  ' }],
  ['choose_start_position', { kind: 'gate', gate: 12.5 }],
  ['set_time', { hour: 24.5 }],
  ['set_payload', { weights_lbs: Array(41).fill(0) }],
  ['move_map', { to: 'position', latitude: Number.NaN }],
])('%s refuses %o', (name, args) => {
  expect(ASSISTANT_TOOL_SCHEMAS[name].safeParse(args).success).toBe(false);
});
