// @vitest-environment happy-dom
import { renderHook } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { DEFAULT_SETTINGS } from './appSettings';
import { SETTINGS_VERSION } from './settingsMigrations';
import { STORAGE_KEYS } from './storageKeys';
import { useSettingsStorageSync } from './useSettingsStorageSync';
import { useSettingsStore } from './useSettingsStore';

/**
 * Shared by the tests and never cleared, so the assertions on it look at the latest call alone.
 */
const setZoomFactor = vi.fn();
const settings = () => useSettingsStore.getState();

beforeEach(() => {
  // The stub has to stand before the reset, because resetting also applies the settings, and
  // applying the zoom goes through appAPI.
  vi.stubGlobal('appAPI', { setZoomFactor });
  settings().resetToDefaults();
});

/** What another window does when it changes the settings. */
function storeElsewhere(changes: object): void {
  // The text has the shape that zustand's persist stores, with the state beside its version. The
  // current version keeps migrations out of it. The spread is shallow, so a caller has to pass
  // whole slices: a bare { appearance: { fontSize } } would drop the other fields of that slice.
  const text = JSON.stringify({
    state: { ...DEFAULT_SETTINGS, ...changes },
    version: SETTINGS_VERSION,
  });
  localStorage.setItem(STORAGE_KEYS.settings, text);
  // Browsers send this event only to the other windows, so writing to the storage here raises none
  // and it is dispatched by hand. It comes after the write, because the listener reads the storage
  // again.
  window.dispatchEvent(new StorageEvent('storage', { key: STORAGE_KEYS.settings }));
}

test('a window follows the settings that another one changes', () => {
  const { unmount } = renderHook(() => useSettingsStorageSync());

  storeElsewhere({
    appearance: { ...DEFAULT_SETTINGS.appearance, fontSize: 'large', zoomLevel: 1.2 },
  });

  expect(settings().appearance.fontSize).toBe('large');
  expect(document.documentElement.style.fontSize).toBe('18px');
  expect(setZoomFactor).toHaveBeenLastCalledWith(1.2);

  // With the listener gone, the defaults stored next must not reach this window. A listener left
  // behind would bring the default font size back.
  unmount();
  storeElsewhere({});
  expect(settings().appearance.fontSize).toBe('large');
});

test('a change is stored with its version, and touches no other slice', () => {
  const { planner, graphics } = settings();

  settings().updatePlannerSettings({ taxiMinutes: 25 });

  // Compared by identity: only the changed slice may become a new object, so that components which
  // select another slice don't render again.
  expect(settings().graphics).toBe(graphics);
  const stored = JSON.parse(localStorage.getItem(STORAGE_KEYS.settings) ?? '');
  expect(stored.version).toBe(SETTINGS_VERSION);
  expect(stored.state.planner).toEqual({ ...planner, taxiMinutes: 25 });
});

// Each row is the zoom asked for and the one kept: 1.234 is rounded to two decimals, 5 and 0 are
// held to the limits 1.3 and 0.7, and NaN, which no limit would catch, becomes 1.
test.each([
  [1.234, 1.23],
  [5, 1.3],
  [0, 0.7],
  [Number.NaN, 1],
])('a zoom of %d becomes %d', (level, kept) => {
  settings().setZoomLevel(level);

  expect(settings().appearance.zoomLevel).toBe(kept);
  expect(setZoomFactor).toHaveBeenLastCalledWith(kept);
});

test("the pilot's own base maps are checked, told apart by address, and fall back when removed", () => {
  const own = { id: 'own', url: 'https://maps.example/styles/night' };
  settings().addUserMapStyle(own);
  // The same address under a new id is a duplicate and isn't added.
  settings().addUserMapStyle({ ...own, id: 'again' });
  settings().addUserMapStyle({ id: 'bad', url: 'http://maps.example/styles/night' });
  expect(settings().map.userMapStyles).toEqual([own]);

  // The style must be the chosen one when it is removed. Comparing the whole slice with its
  // defaults then proves both that the list is empty and that the chosen address fell back.
  settings().updateMapSettings({ mapStyleUrl: own.url });
  settings().removeUserMapStyle('own');

  expect(settings().map).toEqual(DEFAULT_SETTINGS.map);
});

test('the last readout of the strip stays on', () => {
  const { fields } = settings().flightStrip;
  for (const readout of ['attitude', 'speed', 'altitude', 'verticalSpeed', 'heading'] as const) {
    settings().setFlightStripField(readout, false);
  }
  // The loop has left wind as the last readout, so this call is refused and wind stays on.
  settings().setFlightStripField('wind', false);

  expect(settings().flightStrip.fields).toMatchObject({ heading: false, wind: true });
  // These fields were read before the changes. That heading is still true here shows that updates
  // replace the object and don't write into it.
  expect(fields.heading).toBe(true);
});

test('airports are kept in upper case', () => {
  settings().toggleFavoriteAirport('eddb');
  settings().toggleFavoriteAirport('KSYR');
  // This takes EDDB out again, since it was added as "eddb" and case makes no difference. KSYR
  // alone remains.
  settings().toggleFavoriteAirport('Eddb');
  settings().setHomeAirport('ksyr');
  expect(settings().airports).toMatchObject({ favoriteIcaos: ['KSYR'], homeIcao: 'KSYR' });

  settings().setHomeAirport('');
  expect(settings().airports.homeIcao).toBeNull();
});
