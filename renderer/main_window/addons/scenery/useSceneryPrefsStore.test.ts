/*
 * Checks that choices made for one X-Plane folder stay out of other folders and follow an
 * installation when its path changes. Edits go through the store's actions, and the results are
 * read back from byXPlanePath with sceneryPrefsFor. Nothing resets the store between the tests, so
 * they use separate folders and installation ids.
 */
import { SceneryPriority } from '@common/addons/sceneryPack';
import { expect, test } from 'vitest';
import { sceneryPrefsFor, useSceneryPrefsStore } from './useSceneryPrefsStore';

test('each X-Plane folder has its own categories and groups, also under a new name', () => {
  const { setCategoryOverride, addCustomGroup, removeCustomGroup } =
    useSceneryPrefsStore.getState();
  const prefs = (folder: string) =>
    sceneryPrefsFor(useSceneryPrefsStore.getState().byXPlanePath, folder);

  setCategoryOverride('/a', 'Alps', SceneryPriority.AirportMesh);
  setCategoryOverride('/a', 'Oslo', SceneryPriority.Airport);
  // Null drops the Oslo key instead of storing null, so Alps alone is left below.
  setCategoryOverride('/a', 'Oslo', null);
  const first = addCustomGroup('/a', { name: 'Mine', members: ['Alps'] });
  const second = addCustomGroup('/a', { name: 'Ours', members: [] });
  removeCustomGroup('/a', first);

  expect(prefs('/a')).toEqual({
    categoryOverrides: { Alps: SceneryPriority.AirportMesh },
    customGroups: [{ id: second, name: 'Ours', members: [] }],
  });
  expect(prefs('/b')).toEqual({ categoryOverrides: {}, customGroups: [] });

  const { followInstallation } = useSceneryPrefsStore.getState();
  // The first pass only records '/a' for 'main'; the second finds '/a' through that id and copies
  // its preferences to the new path.
  for (const path of ['/a', '/a renamed']) followInstallation({ id: 'main', path });
  followInstallation({ id: 'beta', path: '/b' });
  expect(prefs('/a renamed')).toEqual(prefs('/a'));
  expect(prefs('/b').customGroups).toEqual([]);
});

test('what was decided last goes along to a path where the folder has been before', () => {
  const { addCustomGroup, followInstallation } = useSceneryPrefsStore.getState();
  const groups = () =>
    sceneryPrefsFor(useSceneryPrefsStore.getState().byXPlanePath, '/first').customGroups;
  followInstallation({ id: 'moved', path: '/first' });
  addCustomGroup('/first', { name: 'Old', members: [] });
  followInstallation({ id: 'moved', path: '/second' });
  addCustomGroup('/second', { name: 'New', members: [] });
  // The first call replaces the entry of '/first' with that of '/second', which had taken 'Old'
  // along before 'New' was added. The second finds '/first' as the former path and changes
  // nothing.
  for (const _ of [1, 2]) followInstallation({ id: 'moved', path: '/first' });
  expect(groups().map(({ name }) => name)).toEqual(['Old', 'New']);
});
