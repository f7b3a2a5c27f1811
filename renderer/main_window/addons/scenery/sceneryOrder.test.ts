/*
 * Checks the pure functions behind the order of the scenery list: moving one pack, merging a
 * remembered order with the current list, and finding the winner of a shared airport. The packs
 * are plain objects from testPack, so neither a store nor a rendered component is involved.
 */
import { type SceneryPack, SceneryPriority } from '@common/addons/sceneryPack';
import { expect, test } from 'vitest';
import { arrangePacks, movePack, withWinners } from './sceneryOrder';
import { testPack } from './testPack';

const { Airport, Library } = SceneryPriority;
/**
 * testPack makes airports by default, so Trees is the only pack of another category.
 */
const packs = [
  testPack('Berlin'),
  testPack('Oslo'),
  testPack('Trees', { priority: Library }),
  testPack('Rome'),
];
const safely = { overrides: {}, isFree: false };

test('a pack moves only among its own kind, unless it may go anywhere', () => {
  // The moved pack takes the target's index. Going down, Berlin is taken out at 0 and put in at 3,
  // so it lands behind Rome; going up, Rome lands in front of Berlin.
  expect(movePack(packs, 'Berlin', 'Rome', safely)).toEqual(['Oslo', 'Trees', 'Rome', 'Berlin']);
  expect(movePack(packs, 'Rome', 'Berlin', safely)).toEqual(['Rome', 'Berlin', 'Oslo', 'Trees']);
  expect(movePack(packs, 'Trees', 'Berlin', safely)).toBeNull();
  expect(movePack(packs, 'Trees', 'Berlin', { ...safely, isFree: true })?.[0]).toBe('Trees');
  // With the override both packs count as airports, so the move is allowed without isFree.
  expect(
    movePack(packs, 'Trees', 'Berlin', { ...safely, overrides: { Trees: Airport } })?.[0],
  ).toBe('Trees');
});

test('what X-Plane added since the packs were moved keeps its place, and what is gone goes', () => {
  // Gone is dropped, which leaves Rome, Berlin, Oslo, Trees. First has nothing before it in the
  // list and goes to the front; New follows Oslo there and is put behind it.
  const order = ['Rome', 'Gone', 'Berlin', 'Oslo', 'Trees'];
  const listed = [testPack('First'), ...packs.slice(0, 2), testPack('New'), ...packs.slice(2)];

  expect(arrangePacks(listed, order).map(({ folderName }) => folderName)).toEqual([
    'First',
    'Rome',
    'Berlin',
    'Oslo',
    'New',
    'Trees',
  ]);
  // Without an order the very same array comes back, not a copy.
  expect(arrangePacks(listed, null)).toBe(listed);
});

test('which pack shows an airport follows the order and the switches at once', () => {
  // The recorded winner is Old in each case, so a result of New can only have been worked out
  // afresh.
  const withBerlin = (folderName: string, other: string, enabled = true) =>
    testPack(folderName, {
      enabled,
      conflicts: {
        duplicateAirports: [{ icao: 'EDDB', winner: 'Old', others: [other] }],
        duplicateTiles: [],
      },
    });
  const winners = (...listed: SceneryPack[]) =>
    withWinners(listed).map(({ conflicts }) => conflicts?.duplicateAirports[0]?.winner);
  const [oldPack, newPack] = [withBerlin('Old', 'New'), withBerlin('New', 'Old')];
  expect(winners(oldPack, newPack)).toEqual(['Old', 'Old']);
  // Oslo has no conflicts, hence undefined.
  expect(winners(newPack, testPack('Oslo'), oldPack)).toEqual(['New', undefined, 'New']);
  expect(winners(withBerlin('New', 'Old', false), oldPack)).toEqual(['Old', 'Old']);
});
