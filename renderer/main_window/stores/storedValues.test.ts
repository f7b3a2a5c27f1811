// @vitest-environment happy-dom

import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { beforeEach, expect, test, vi } from 'vitest';
import { STORAGE_KEYS } from './storageKeys';
import { useCompanionAppsStore } from './useCompanionAppsStore';
import { useMapStore } from './useMapStore';
import { useSettingsStore } from './useSettingsStore';
import { useThemeStore } from './useThemeStore';

/**
 * The keys are those of `STORAGE_KEYS` too: `restore` uses one name to find both the store and its
 * entry in the storage.
 */
const STORES = {
  settings: useSettingsStore,
  map: useMapStore,
  planBuilder: usePlanBuilderStore,
  theme: useThemeStore,
  companionApps: useCompanionAppsStore,
};
type StoreName = keyof typeof STORES;

beforeEach(() => vi.stubGlobal('appAPI', { setZoomFactor: vi.fn() }));

/** Has a store start with what the browser kept of it, and answers its state. */
async function restore<Name extends StoreName>(name: Name, state: unknown) {
  // Written with the store's present version, so no migration runs and the check of the values is
  // tested alone.
  const { version } = STORES[name].persist.getOptions();
  localStorage.setItem(STORAGE_KEYS[name], JSON.stringify({ state, version }));
  await STORES[name].persist.rehydrate();
  return STORES[name].getState();
}

test.each(Object.keys(STORES) as StoreName[])(
  'the %s start as new where every stored field is of a wrong kind',
  async (name) => {
    const fresh = STORES[name].getInitialState();
    // In each round every field gets the same wrong value: null, a list, or a record with a field
    // that no store knows.
    for (const wrong of [null, [7], { gone: 7 }]) {
      const fields = Object.keys(fresh).map((field) => [field, wrong]);
      // The way through JSON drops the actions, as functions cannot be stored, and leaves the data
      // to compare.
      expect(await restore(name, Object.fromEntries(fields))).toMatchObject(
        JSON.parse(JSON.stringify(fresh)),
      );
    }
  },
);

// Each slice mixes sound and wrong values, so a fallback that took in too much would lose a sound
// neighbour.
test('a wrong value costs the pilot only itself', async () => {
  const target = { id: 'one', formatKey: 'zbo', label: 'Boeing', folderPath: '/fms' };
  await restore('settings', {
    launcher: { closeOnLaunch: true, webApiPort: '8086', launchEnv: [{ name: 'A' }] },
    map: { units: { weight: 'kg', speed: 'warp' }, referenceLabels: { show: { roads: false } } },
    simbrief: { pilotId: 'pilot', fmsExportTargets: [null, target] },
  });

  const { launcher, map, simbrief } = useSettingsStore.getState();
  expect(launcher).toMatchObject({ closeOnLaunch: true, webApiPort: 8086, launchEnv: [] });
  // The unknown speed falls back to knots inside the same record that keeps the weight.
  expect(map.units).toMatchObject({ weight: 'kg', speed: 'kts' });
  expect(map.referenceLabels.show).toMatchObject({ roads: false, cities: true });
  // Only the null goes from the list; the target beside it stays whole.
  expect(simbrief).toEqual({ pilotId: 'pilot', fmsExportTargets: [target] });
});
