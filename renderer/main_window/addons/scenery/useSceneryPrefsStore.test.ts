import { SceneryPriority } from '@common/addons/sceneryPack';
import { expect, test } from 'vitest';
import { sceneryPrefsFor, useSceneryPrefsStore } from './useSceneryPrefsStore';

test('each X-Plane folder has its own categories and groups', () => {
  const { setCategoryOverride, addCustomGroup, removeCustomGroup } =
    useSceneryPrefsStore.getState();
  const prefs = (folder: string) =>
    sceneryPrefsFor(useSceneryPrefsStore.getState().byXPlanePath, folder);

  setCategoryOverride('/a', 'Alps', SceneryPriority.AirportMesh);
  setCategoryOverride('/a', 'Oslo', SceneryPriority.Airport);
  setCategoryOverride('/a', 'Oslo', null);
  const first = addCustomGroup('/a', { name: 'Mine', members: ['Alps'] });
  const second = addCustomGroup('/a', { name: 'Ours', members: [] });
  removeCustomGroup('/a', first);

  expect(prefs('/a')).toEqual({
    categoryOverrides: { Alps: SceneryPriority.AirportMesh },
    customGroups: [{ id: second, name: 'Ours', members: [] }],
  });
  expect(prefs('/b')).toEqual({ categoryOverrides: {}, customGroups: [] });
});
