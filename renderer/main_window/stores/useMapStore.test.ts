// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { MAP_MIGRATIONS } from './mapMigrations';
import { migrateRecord } from './persistence';
import { STORAGE_KEYS } from './storageKeys';
import { useMapStore } from './useMapStore';

/**
 * Fetches the current state on each call, because updates replace the object.
 */
const map = () => useMapStore.getState();

// The second argument replaces the state instead of merging into it, so nothing from an earlier
// test stays.
beforeEach(() => useMapStore.setState(useMapStore.getInitialState(), true));

test('moving the map stores nothing, and switching a layer does', () => {
  // Changes a kept setting and then deletes what was stored, so an item found afterwards must come
  // from the three setters below.
  map().setMapTiltEnabled(false);
  localStorage.removeItem(STORAGE_KEYS.map);

  map().setCurrentZoom(4);
  map().setMapBearing(90);
  map().setCursorElevation({ supported: true, valueM: 120 });
  expect(localStorage.getItem(STORAGE_KEYS.map)).toBeNull();

  map().toggleLayer('signs');
  expect(localStorage.getItem(STORAGE_KEYS.map)).toContain('"signs":false');
});

test('an elevation that stays the same wakes nobody', () => {
  // Comes before the subscription because this first call does change the state. The second passes
  // a new object with equal values, so a comparison by reference would wake the listener.
  map().setCursorElevation({ supported: true, valueM: 120 });
  const listener = vi.fn();
  const unsubscribe = useMapStore.subscribe(listener);

  map().setCursorElevation({ supported: true, valueM: 120 });

  unsubscribe();
  expect(listener).not.toHaveBeenCalled();
});

test('one online network is on at a time', () => {
  map().setIvaoEnabled(true);
  map().setVatsimEnabled(true);
  expect(map()).toMatchObject({ vatsimEnabled: true, ivaoEnabled: false });

  // Switching off the network that is already off must not touch the other one.
  map().setIvaoEnabled(false);
  expect(map().vatsimEnabled).toBe(true);
});

// The first toggle takes the class out, and the second appends it instead of restoring its old
// place.
test('a class that comes back to the range rings comes last', () => {
  map().toggleRangeRingsCategory('jet');
  map().toggleRangeRingsCategory('jet');

  expect(map().rangeRingsCategories).toEqual(['turboprop', 'prop', 'jet']);
});

// Each row holds a name, the stored switches and the expected `navaids`. One kind switched on is
// enough for true, and so is having no stored choice; false needs all three off.
test.each([
  ['every navaid was off', { vors: false, ndbs: false, dmes: false }, false],
  ['one kind was on', { vors: false, ndbs: true, dmes: false }, true],
  ['nothing was stored of them', {}, true],
])('navaids of the first version: %s', (_case, navVisibility, navaids) => {
  // The other switches were not stored, so they must come out of the migration with these values.
  expect(migrateRecord(MAP_MIGRATIONS, { navVisibility }, 1)).toMatchObject({
    navVisibility: { navaids, ils: true, airspaces: true, airwaysMode: 'off', natTracks: false },
  });
});

test('older filters and rings come back complete', () => {
  // Starts at version 3, with a ring duration of 0 and an empty country, which must become 2 and
  // 'all'.
  const migrated = migrateRecord(
    MAP_MIGRATIONS,
    {
      airportFilters: { showLand: false, showPaved: true, minRunways: 2, country: '' },
      rangeRingsDuration: 0,
      dayNightEnabled: true,
      terrain3dEnabled: false,
    },
    3,
  );

  expect(migrated).toMatchObject({ rangeRingsDuration: 2, terrain3dEnabled: false });
  expect(migrated).not.toHaveProperty('dayNightEnabled');
  // `toEqual` also fails on leftovers, so `showPaved` and `minRunways` have to be gone, while the
  // stored `showLand: false` survives.
  expect(migrated.airportFilters).toEqual({
    showLand: false,
    showSeaplane: true,
    showHeliport: true,
    onlyCustom: false,
    surfaceTypes: ['paved', 'unpaved', 'water', 'other'],
    country: 'all',
    onlyWithProcedures: false,
  });
});

test('the map stops following the own aircraft when that is hidden', () => {
  map().setShowPlaneTracker(true);
  map().setFollowPlane(true);
  // Hiding has to come last, as the test needs a map that is already following.
  map().setShowPlaneTracker(false);
  expect(map().followPlane).toBe(false);
});
