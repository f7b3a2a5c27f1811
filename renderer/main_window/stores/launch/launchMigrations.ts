/*
 * Brings stored launch settings of earlier shapes up to the present one, a step at a time. Each
 * step takes a record and returns a new one, and later steps build on what earlier ones left
 * behind. The records are unchecked, so the steps test for the fields they need.
 */
import { asRecord, type MigrationStep, type StoredRecord } from '../persistence';
import { without } from '../settingsSlice';
import { DEFAULT_WIND_LAYER, STANDARD_PRESSURE_HPA } from './launchWeather';
import { snapLiveryThumbWidth } from './liveryThumbs';
import { presetWeather } from './presetWeather';

/**
 * Equals the highest `below` in the list of steps; a new step has to raise both.
 */
export const LAUNCH_VERSION = 11;

type Change = MigrationStep['change'];

/** Gives the record the fields that it lacks. */
const fill =
  (fields: StoredRecord): Change =>
  (stored) => ({ ...fields, ...stored });

/**
 * Applies a change to the custom weather alone and keeps the rest of the configuration. A record
 * without custom weather is returned as it is.
 */
const editCustomWeather =
  (change: Change): Change =>
  (stored) => {
    const { custom, ...config } = asRecord(stored.weatherConfig);
    if (!custom) return stored;
    return { ...stored, weatherConfig: { ...config, custom: change(asRecord(custom)) } };
  };

const lengthOf = (list: unknown): number => (Array.isArray(list) ? list.length : 0);

/** There was one figure for all tanks. */
const giveEachTankItsFuel: Change = (stored) => {
  // A record that already has `tankPercentages` is left alone, so its figures are not overwritten.
  if (!('fuelPercentage' in stored) || 'tankPercentages' in stored) return stored;
  const { tankNames, payloadStations } = asRecord(stored.selectedAircraft);
  // A figure of 40 and three tank names give [40, 40, 40]. With no aircraft selected both lists
  // are empty.
  return {
    ...without(stored, 'fuelPercentage'),
    tankPercentages: Array(lengthOf(tankNames)).fill(stored.fuelPercentage ?? 50),
    payloadWeights: Array(lengthOf(payloadStations)).fill(0),
  };
};

/** The weather was one of the presets. */
const letWeatherBeCustom: Change = (stored) => {
  if (!('selectedWeather' in stored) || 'weatherConfig' in stored) return stored;
  const preset = stored.selectedWeather || 'clear';
  // Real weather was one of the choices then and is a mode of its own now.
  const mode = preset === 'real' ? 'real' : 'preset';
  return {
    ...without(stored, 'selectedWeather'),
    weatherConfig: { mode, preset, custom: presetWeather(preset) },
  };
};

/** There was one wind for all heights, and the temperature was the difference to a standard day. */
const giveWindItsLayers: Change = (stored) => {
  const {
    wind_speed_kts: speed,
    wind_direction_deg: direction,
    wind_gust_kts: gust,
    ...weather
  } = stored;
  const singleWind = {
    ...DEFAULT_WIND_LAYER,
    speed_kts: speed ?? 10,
    direction_deg: direction ?? 270,
    gust_kts: gust ?? 0,
  };
  // With layers already there, only the offset is taken out. Otherwise the three single-wind
  // fields go too, replaced by one layer at 0 ft.
  const { temperature_offset_c: offset, ...others } = Array.isArray(stored.wind)
    ? stored
    : { ...weather, wind: [singleWind] };
  // A temperature that is already absolute wins over the offset. An offset of -5 becomes 10 °C,
  // counted from the standard 15.
  const isOffset = typeof offset === 'number' && !('temperature_c' in others);
  return {
    altimeter_hpa: STANDARD_PRESSURE_HPA,
    ...others,
    ...(isOffset && { temperature_c: 15 + offset }),
  };
};

const TERRAIN_OF_ONE_STRENGTH = new Map<unknown, string>([
  ['wet', 'medium_wet'],
  ['snowy', 'medium_snowy'],
  ['icy', 'medium_icy'],
]);

/**
 * The defaults stand before `stored` and give way to it, while the terrain comes after, since an
 * old name such as 'wet' has to be replaced.
 */
const describeEnvironment: Change = (stored) => ({
  thermal_fpm: 0,
  wave_height_m: 1,
  wave_direction_deg: 270,
  variation_pct: 0,
  evolution: 'static',
  ...stored,
  terrain_state: TERRAIN_OF_ONE_STRENGTH.get(stored.terrain_state) ?? stored.terrain_state,
});

export const LAUNCH_MIGRATIONS: readonly MigrationStep[] = [
  { below: 1, change: giveEachTankItsFuel },
  { below: 2, change: letWeatherBeCustom },
  { below: 3, change: editCustomWeather(giveWindItsLayers) },
  { below: 4, change: editCustomWeather(describeEnvironment) },
  {
    below: 5,
    change: fill({
      searchQuery: '',
      filterCategory: 'all',
      filterManufacturer: 'all',
      filterAircraftType: 'all',
      filterEngineType: 'all',
      showFavoritesOnly: false,
    }),
  },
  {
    below: 6,
    // Must come after the first step, which still reads the tanks and payload stations from the
    // whole aircraft that is reduced to its path here.
    change: (stored) => ({
      ...without(stored, 'selectedAircraft'),
      selectedAircraftPath: asRecord(stored.selectedAircraft).path ?? null,
    }),
  },
  { below: 7, change: fill({ logbook: [] }) },
  { below: 8, change: fill({ lastLiveryByAircraft: {} }) },
  { below: 9, change: fill({ lastAircraftByType: {} }) },
  {
    below: 10,
    change: (stored) => ({
      ...stored,
      liveryThumbWidth: snapLiveryThumbWidth(stored.liveryThumbWidth),
    }),
  },
  {
    below: 11,
    // 'EDDF EGLL Some Aircraft' becomes 'EDDF EGLL': the limit of 2 drops everything after the
    // second word.
    change: ({ equippedFlight, ...stored }) => ({
      ...stored,
      // Behind both airports stood the aircraft that was picked in the planner.
      equippedFlight: equippedFlight ? String(equippedFlight).split(' ', 2).join(' ') : null,
    }),
  },
];
