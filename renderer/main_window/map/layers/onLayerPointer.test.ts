/*
 * Checks which of several overlapping layers `onLayerPointer` hands a click or a move. Each test
 * starts from a fresh map and log; `listen` registers a handler that writes to the log, and
 * `pointAt` sends an event along with the features under the pointer. What an action adds to the
 * log is then compared with the expected calls, order included.
 */
import { createTestMap } from '@app/map/testMap';
import { expect, test, vi } from 'vitest';
import { onLayerPointer } from './onLayerPointer';

function setUp() {
  const testMap = createTestMap('airports-hitbox', 'airport-gates-ring', 'vatsim-pilots');
  const log: string[] = [];
  const listen = (name: string, layerId: string, takes?: () => boolean) =>
    onLayerPointer(testMap.map, [layerId], {
      takes,
      move: () => log.push(`over ${name}`),
      leave: () => log.push(`off ${name}`),
      click: (_event, features) => log.push(`${name} ${features.map(({ id }) => id)}`),
    });
  // Empties the log first, so what earlier steps wrote doesn't count, and answers with a copy that
  // later calls leave alone.
  const logged = (action: () => void) => {
    log.length = 0;
    action();
    return [...log];
  };
  return { ...testMap, listen, logged };
}

test('the topmost layer gets the click, whoever asked first', () => {
  const { listen, logged, pointAt } = setUp();
  const stopPilots = listen('pilot', 'vatsim-pilots');
  listen('airport', 'airports-hitbox');
  listen('stand', 'airport-gates-ring');
  const all = {
    'airports-hitbox': [{ id: 1 }, { id: 2 }],
    'airport-gates-ring': [{ id: 3 }],
    'vatsim-pilots': [{ id: 4 }],
  };
  const { 'vatsim-pilots': _pilots, ...noPilot } = all;

  expect(logged(() => pointAt('click', all))).toEqual(['pilot 4']);
  expect(logged(() => pointAt('click', noPilot))).toEqual(['stand 3']);
  expect(logged(() => pointAt('click', { 'airports-hitbox': [{ id: 1 }, { id: 2 }] }))).toEqual([
    'airport 1,2',
  ]);
  expect(logged(() => pointAt('click', {}))).toEqual([]);
  // Stopping removes the pilot's entry, so its layer is no longer asked for and the stand is next,
  // though feature 4 is still under the pointer.
  stopPilots();
  expect(logged(() => pointAt('click', all))).toEqual(['stand 3']);
});

test('who does not want the pointer leaves it to what lies below', () => {
  const { listen, logged, pointAt } = setUp();
  listen('pilot', 'vatsim-pilots', () => false);
  listen('airport', 'airports-hitbox');
  const both = { 'airports-hitbox': [{ id: 1 }], 'vatsim-pilots': [{ id: 4 }] };
  expect(logged(() => pointAt('click', both))).toEqual(['airport 1']);
});

test('the second half of a double click counts for nothing', () => {
  const { listen, logged, pointAt } = setUp();
  listen('airport', 'airports-hitbox');
  const clicks = [1, 2].map(
    (detail) => () => pointAt('click', { 'airports-hitbox': [{ id: 1 }] }, detail),
  );
  // The first click has a `detail` of 1 and passes; the second has 2, and anything above 1 is
  // dropped.
  expect(clicks.map(logged)).toEqual([['airport 1'], []]);
});

test('only what would get the click lights up', () => {
  const { map, fire, listen, logged, pointAt } = setUp();
  const canvas = { style: { cursor: '' } };
  vi.spyOn(map, 'getCanvas').mockReturnValue(canvas as HTMLCanvasElement);
  listen('airport', 'airports-hitbox');
  listen('stand', 'airport-gates-ring');
  const airport = { 'airports-hitbox': [{ id: 1 }] };

  expect(logged(() => pointAt('mousemove', airport))).toEqual(['over airport']);
  expect(canvas.style.cursor).toBe('pointer');
  const onStand = { ...airport, 'airport-gates-ring': [{ id: 3 }] };
  // The old layer is left before the new one hears of the move, so two are never lit at once.
  expect(logged(() => pointAt('mousemove', onStand))).toEqual(['off airport', 'over stand']);
  for (const end of ['mouseout', 'zoomend']) {
    // Hovers anew in each round, since the round before ended with nothing hovered. Its own entry
    // is wiped by `logged`.
    pointAt('mousemove', onStand);
    expect(logged(() => fire(end, {}))).toEqual(['off stand']);
    expect(canvas.style.cursor).toBe('');
  }
});

test('a layer that takes no clicks by the stack gets none', () => {
  const { listen } = setUp();
  // Its id fits the line `flightplan-`, which has no `clicks`, so registering it throws at once.
  expect(() => listen('plan', 'flightplan-route-line')).toThrow('flightplan-route-line');
});
