// @vitest-environment happy-dom
import { beforeEach, expect, test } from 'vitest';
import type { StartPosition } from '../startPosition';
import { STORAGE_KEYS } from '../storageKeys';
import { useAppStore } from '../useAppStore';
import { testAircraft } from './testAircraft';
import { useLaunchStore } from './useLaunchStore';

/**
 * Reads the state anew at each call, because `set` puts a new state object in place and one held
 * from before an action would still show the old values.
 */
const store = () => useLaunchStore.getState();

/**
 * Writes the record into storage under the store's own key, then has the store read it back. The
 * version given here tells the store how old the record is.
 */
async function restore(state: object, version: number) {
  localStorage.setItem(STORAGE_KEYS.launch, JSON.stringify({ state, version }));
  await useLaunchStore.persist.rehydrate();
  return store();
}

// The store is one object for the whole file, so liveries and aircraft remembered by one test
// would otherwise reach the next.
beforeEach(() => useLaunchStore.setState(useLaunchStore.getInitialState()));

const tern = testAircraft();
/**
 * Only three facts differ, so this one also has two tanks and two payload stations, and a load
 * left over from the other aircraft would fit it by length.
 */
const heron = testAircraft({ path: 'Aircraft/Heron/Heron.acf', name: 'Heron', isHelicopter: true });

test('an aircraft comes with its last livery, half its fuel and nobody on board', () => {
  store().selectAircraft(tern);
  store().setSelectedLivery('Red_Fox');
  // Changes the second tank alone: the first stays at the 50 that `selectAircraft` gave it.
  store().setTankPercentage(1, 80);
  store().setPayloadWeight(0, 180);
  expect(store()).toMatchObject({ tankPercentages: [50, 80], payloadWeights: [180, 0] });

  // No livery was ever chosen for this path, so the choice made for the other aircraft must not
  // show up here.
  store().selectAircraft(heron);
  expect(store().selectedLivery).toBe('Default');
  store().selectAircraft(tern);
  expect(store()).toMatchObject({
    selectedLivery: 'Red_Fox',
    tankPercentages: [50, 50],
    payloadWeights: [0, 0],
  });
  // The same path with only its first livery left: 'Red_Fox' is still remembered, but is not found
  // among the installed ones.
  store().selectAircraft({ ...tern, liveries: tern.liveries.slice(0, 1) });
  expect(store().selectedLivery).toBe('Default');
});

// Loads are kept or dropped as a whole list, by its length. Two tank figures fit two tanks and
// stay, while three weights for two stations give way to [0, 0] instead of being cut to [1, 2].
test('after a start the set-up stays as far as the aircraft still has room for it', async () => {
  await restore(
    {
      selectedAircraftPath: tern.path,
      selectedLivery: 'Gone',
      tankPercentages: [30, 40],
      payloadWeights: [1, 2, 3],
    },
    10,
  );
  store().hydrateAircraft(tern);
  expect(store()).toMatchObject({
    selectedAircraft: tern,
    selectedLivery: 'Default',
    tankPercentages: [30, 40],
    payloadWeights: [0, 0],
  });
  // Null stands for an aircraft that is not there any more, and takes the path and the load with
  // it.
  store().hydrateAircraft(null);
  expect(store()).toMatchObject({ selectedAircraftPath: null, tankPercentages: [] });
});

// Selecting an aircraft also notes its path under its own type, which is how each filter finds one
// here although both were chosen under 'all'.
test('a type filter brings back its aircraft, without the load of the other one', () => {
  store().selectAircraft(heron);
  store().selectAircraft(tern);
  store().setPayloadWeight(0, 180);
  // The remembered path is the one already selected, so only the filter changes and the 180 lb
  // stay.
  store().setFilterAircraftType('fixed-wing');
  expect(store()).toMatchObject({ selectedAircraft: tern, payloadWeights: [180, 0] });

  // Only a path is remembered, so the record is null until `hydrateAircraft` brings it. The lists
  // must be emptied here, or [180, 0] would pass the length check there and end up in the
  // helicopter.
  store().setFilterAircraftType('helicopter');
  expect(store()).toMatchObject({ selectedAircraftPath: heron.path, selectedAircraft: null });
  store().hydrateAircraft(heron);
  expect(store().payloadWeights).toEqual([0, 0]);
});

// Both loops ask for more layers than fit. Once a list is full, adding returns the state as it is,
// which leaves three cloud and thirteen wind layers.
test('layers pile up to their limits, and make the weather custom', () => {
  for (let count = 0; count < 4; count++) store().addCloudLayer();
  for (let count = 0; count < 14; count++) store().addWindLayer();
  const { mode, custom } = store().weatherConfig;
  expect(mode).toBe('custom');
  // Each base lies 2,000 ft above the tops before it, as in 8,000 + 2,000 = 10,000, and each layer
  // is 5,000 ft thick.
  expect(custom.clouds.map(({ base_ft, tops_ft }) => [base_ft, tops_ft])).toEqual([
    [3000, 8000],
    [10_000, 15_000],
    [17_000, 22_000],
  ]);
  // Winds rise in steps of 5,000 ft up to 50,000 ft, where further ones share that height.
  expect(custom.wind.map(({ altitude_ft }) => altitude_ft)).toEqual([
    ...[0, 5000, 10_000, 15_000, 20_000, 25_000, 30_000, 35_000, 40_000, 45_000, 50_000],
    ...[50_000, 50_000],
  ]);

  // The lowest layer now reaches higher than the later one. Going by the last layer would give
  // 17,000 ft again, so the 45,000 ft below show that the highest tops count, and that a layer
  // without room above them is held under 50,000 ft.
  store().updateCloudLayer(0, { tops_ft: 50_000 });
  store().removeCloudLayer(2);
  store().addCloudLayer();
  expect(store().weatherConfig.custom.clouds[2]).toMatchObject({
    base_ft: 45_000,
    tops_ft: 50_000,
  });
});

test('what is done to a ready weather leaves it as it was', () => {
  store().setWeatherPreset('rainy');
  const [cloud] = store().weatherConfig.custom.clouds;
  // Writes straight into the state, past the actions. If the store handed out the preset's own
  // objects, choosing 'rainy' again would bring back this 0 and not 0.9.
  if (cloud) cloud.cover = 0;
  store().updateWindLayer(0, { speed_kts: 99 });
  store().setWeatherPreset('rainy');
  expect(store().weatherConfig).toMatchObject({
    mode: 'preset',
    custom: { clouds: [{ cover: 0.9 }, {}], wind: [{ speed_kts: 18 }, {}] },
  });
});

// Heights of a ready weather count from the field. The first change of the pilot's adds the
// elevation, 800 + 5434 = 6234, and the second one must not add it again.
test("a ready weather stands on the field once it is the pilot's own", () => {
  useAppStore.setState({ startPosition: { elevationFt: 5434 } as StartPosition });
  store().setWeatherPreset('foggy');
  expect(store().weatherConfig.custom.clouds).toMatchObject([{ base_ft: 0, tops_ft: 800 }]);
  store().updateCustomWeather({ temperature_c: 3 });
  store().addWindLayer();
  expect(store().weatherConfig.custom).toMatchObject({
    temperature_c: 3,
    clouds: [{ base_ft: 5434, tops_ft: 6234 }],
    wind: [{ altitude_ft: 5434 }, { altitude_ft: 10_434 }],
  });
  // `beforeEach` resets the launch store only, so this elevation would raise the layers of later
  // tests.
  useAppStore.setState({ startPosition: null });
});

// Version 0 kept the whole aircraft. Its lists give the lengths: 70 is repeated for three tanks,
// and one station gets one zero.
test('the first set-ups, with one fuel figure and a ready weather, are still read', async () => {
  const selectedAircraft = { path: tern.path, tankNames: ['A', 'B', 'C'], payloadStations: [{}] };
  expect(
    await restore({ selectedAircraft, fuelPercentage: 70, selectedWeather: 'snowy' }, 0),
  ).toMatchObject({
    selectedAircraftPath: tern.path,
    selectedAircraft: null,
    tankPercentages: [70, 70, 70],
    payloadWeights: [0],
    weatherConfig: { mode: 'preset', preset: 'snowy', custom: { terrain_state: 'medium_snowy' } },
    liveryThumbWidth: 200,
  });
});

// The difference counts from 15 °C, so -5 becomes 10. `toEqual` also makes sure that the old field
// names are gone and the lacking ones filled.
test('a single wind becomes a layer, and a difference of temperature a temperature', async () => {
  const custom = {
    visibility_km: 8,
    wind_speed_kts: 15,
    temperature_offset_c: -5,
    terrain_state: 'icy',
    clouds: [],
  };
  const weatherConfig = { mode: 'custom', preset: 'clear', custom };
  const restored = await restore({ weatherConfig }, 2);
  expect(restored.weatherConfig.custom).toEqual({
    visibility_km: 8,
    precipitation: 0,
    temperature_c: 10,
    altimeter_hpa: 1013.25,
    wind: [
      {
        altitude_ft: 0,
        speed_kts: 15,
        direction_deg: 270,
        gust_kts: 0,
        shear_deg: 0,
        turbulence: 0,
      },
    ],
    clouds: [],
    thermal_fpm: 0,
    wave_height_m: 1,
    wave_direction_deg: 270,
    terrain_state: 'medium_icy',
    variation_pct: 0,
    evolution: 'static',
  });
});

// Fields fall back one by one, but lists differ: `favorites` loses only its wrong entry, whereas
// `payloadWeights` and `wind` are emptied, since their entries count by place or need all their
// fields.
test('a wrong value costs the pilot only itself', async () => {
  const custom = { visibility_km: 'far', wind: [{ speed_kts: 5 }], temperature_c: 3 };
  const restored = await restore(
    {
      timeOfDay: 30,
      filterEngineType: 'steam',
      payloadWeights: ['heavy'],
      weatherConfig: { mode: 'custom', preset: 'hail', custom },
      logbook: [{ id: 'half an entry' }],
      favorites: [7, tern.path],
    },
    10,
  );
  expect(restored).toMatchObject({
    timeOfDay: 12,
    filterEngineType: 'all',
    payloadWeights: [],
    weatherConfig: {
      mode: 'custom',
      preset: 'clear',
      custom: { visibility_km: 50, wind: [], temperature_c: 3 },
    },
    logbook: [],
    favorites: [tern.path],
  });
});

// A stored flight may end in a third part, or in a bare space where that part is empty. Both are
// cut back to the two airports.
test('fuel that was chosen for a flight stays chosen for it', async () => {
  for (const equippedFlight of ['EDDF EGLL A319', 'EDDF EGLL ']) {
    expect(await restore({ equippedFlight }, 10)).toMatchObject({ equippedFlight: 'EDDF EGLL' });
  }
});

// Widths snap to fixed sizes. `NaN` would survive plain rounding, so it has a case of its own and
// gives the default of 200.
test.each([
  [205, 200],
  [330, 320],
  [131, 140],
  [Number.NaN, 200],
])('thumbnails of %d pixels are %d wide', (wanted, width) => {
  store().setLiveryThumbWidth(wanted);
  expect(store().liveryThumbWidth).toBe(width);
});
