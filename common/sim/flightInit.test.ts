/*
 * Runs validateFlightInit on a small valid flight from a ramp, with each case laying its own keys
 * over that base. problemsOf turns the outcome into null or the bare problem text, so that the
 * tables can pair changes with exact messages. The cases cover key order, both sides of the
 * bounds, the rules between keys, and which failures keep those rules from running.
 */
import { expect, test } from 'vitest';
import { validateFlightInit } from './flightInit';

const aircraft = { path: 'Aircraft/Sample Studio/Nordfly Tern 180/Tern_180.acf' };
const ramp_start = { airport_id: 'EKZH', ramp: 'Gate A1' };
/**
 * As short as the lists may be: no payload at all, but one tank.
 */
const weight = { payload_weight_in_kilograms: [], fueltank_weight_in_kilograms: [50] };
/**
 * Not valid by itself: each case adds the required definition, either a preset's name or an object
 * from clouds().
 */
const weather = {
  vertical_speed_in_thermal_in_feet_per_minute: 0,
  wave_height_in_meters: 0,
  wave_direction_in_degrees: 0,
  terrain_state: 'dry',
  variation_across_region_percentage: 0,
  evolution_over_time_enum: 'static',
};
const definition = {
  latitude_in_degrees: 56,
  longitude_in_degrees: 9,
  elevation_in_meters: 0,
  visibility_in_kilometers: 10,
};
/**
 * The type is a plain string so that a case can also pass a spelling that the schema refuses.
 */
const clouds = (type: string, count: number) => ({
  ...definition,
  clouds: Array(count).fill({
    type,
    cover_ratio: 1,
    bases_in_feet_msl: 1000,
    tops_in_feet_msl: 2000,
  }),
});

/** What is wrong with a flight from a ramp once these keys are laid over it; null for nothing. */
function problemsOf(changes: object): string | null {
  try {
    // The changes come last and so win over the base. A case drops the ramp with `ramp_start:
    // undefined`, because the rules count a key as given only when its value is not undefined.
    validateFlightInit({ aircraft, ramp_start, ...changes });
    return null;
  } catch (error) {
    // An error as text is its name, a colon and its message. What is cut off here must match both
    // the class's name and the start of its message, or every expected text below fails.
    return String(error).replace('FlightInitValidationError: Invalid flight configuration: ', '');
  }
}

test('keeps the known keys, in the order that X-Plane is given them', () => {
  const flight = validateFlightInit({
    ramp_start: { ramp: 'Gate A1', airport_id: 'EKZH', colour: 'red' },
    aircraft: { ...aircraft, wings: 2 },
    weight,
    extra: true,
  });
  // Compared as text because toEqual ignores the order of keys. The input has ramp_start first and
  // weight third; the result must have weight first, and colour, wings and extra must be gone.
  expect(JSON.stringify(flight)).toBe(JSON.stringify({ weight, aircraft, ramp_start }));
});

test('accepts what lies just within the bounds', () => {
  const accepted = [
    { local_time: { day_of_year: 0, time_in_24_hours: 23.99 } },
    { gmt_time: { day_of_year: 365, time_in_24_hours: 0 } },
    { weight: { ...weight, fueltank_weight_in_kilograms: Array(9).fill(1) } },
    { weather: 'use_real_weather' },
    { weather: { ...weather, definition: 'vfr_scattered' } },
    { weather: { ...weather, definition: clouds('cumulunimbus', 3) } },
    { failures: { operation_failures: [{ name: 'a', status: 'fail_at_command_trigger' }] } },
    { ramp_start: undefined, boat_start: { boat_name: 'frigate' } },
  ];
  // Comparing whole lists shows the problem text of a refused entry at its place, where a plain
  // true or false would not.
  expect(accepted.map(problemsOf)).toEqual(accepted.map(() => null));
});

const PATH_PROBLEM = 'aircraft.path: Must be an .acf path relative to the X-Plane installation';
const SPEED_PROBLEM =
  'lle_air_start.speed_in_meters_per_second: Provide exactly one of speed_in_meters_per_second or speed_enum';
const airStart = { latitude: 56, longitude: 9, heading_true: 0, elevation_in_meters: 900 };

// Problems within one section come before those between keys, joined by '; '. The row with a winch
// and a final distance shows both: its own conflict first, then the second start location beside
// the base's ramp.
test.each([
  [{ ramp_start: undefined }, 'flight: Provide exactly one start location'],
  [
    { runway_start: { airport_id: 'EKZH', runway: '04L' } },
    'flight: Provide exactly one start location',
  ],
  [
    {
      runway_start: {
        airport_id: 'EKZH',
        runway: '04L',
        tow_type: 'winch',
        final_distance_in_nautical_miles: 3,
      },
    },
    'runway_start.tow_type: Cannot combine tow_type with final_distance_in_nautical_miles; ' +
      'flight: Provide exactly one start location',
  ],
  [
    { ramp_start: undefined, runway_start: { airport_id: 'A', runway: '1', tow_type: 'tug' } },
    'runway_start.tow_aircraft: Required when tow_type is tug',
  ],
  [
    { use_system_time: false, local_time: { day_of_year: 1, time_in_24_hours: 1 } },
    'local_time: Provide only one time configuration',
  ],
  [{ aircraft: { path: '' } }, `aircraft.path: Must not be empty; ${PATH_PROBLEM}`],
  [{ aircraft: { path: '/Aircraft/a.acf' } }, PATH_PROBLEM],
  [{ aircraft: { path: '\\Aircraft\\a.acf' } }, PATH_PROBLEM],
  [{ aircraft: { path: 'c:Aircraft/a.acf' } }, PATH_PROBLEM],
  [{ aircraft: { path: 'Aircraft\\..\\..\\a.acf' } }, PATH_PROBLEM],
  [{ aircraft: { path: 'Aircraft/a.xfma' } }, PATH_PROBLEM],
  [{ ramp_start: undefined, lle_air_start: airStart }, SPEED_PROBLEM],
  [
    {
      ramp_start: undefined,
      lle_air_start: { ...airStart, speed_enum: 'cruise', speed_in_meters_per_second: 90 },
    },
    SPEED_PROBLEM,
  ],
  [
    { ramp_start: undefined, boat_start: { boat_name: 'carrier' } },
    'boat_start.start_position: Required for a carrier deck start',
  ],
  [
    { failures: { operation_failures: [{ name: 'a', status: 'fail_at_altitude_in_feet' }] } },
    'failures.operation_failures.0.value: Required for time, speed, or altitude failures',
  ],
])('names every problem of %j', (changes, problems) => {
  expect(problemsOf(changes)).toBe(problems);
});

test('refuses what lies beyond the bounds, where it stands', () => {
  // Each key is the path that the message must start with. Four cloud layers are reported at the
  // list itself, but an unknown cloud type only at weather, since then no form of the weather
  // fits.
  const refused = {
    'local_time.time_in_24_hours': { local_time: { day_of_year: 1, time_in_24_hours: 24 } },
    'local_time.day_of_year': { local_time: { day_of_year: 366, time_in_24_hours: 1 } },
    'gmt_time.day_of_year': { gmt_time: { day_of_year: 1.5, time_in_24_hours: 1 } },
    'weight.fueltank_weight_in_kilograms': {
      weight: { ...weight, fueltank_weight_in_kilograms: [] },
    },
    'weather.definition.clouds': { weather: { ...weather, definition: clouds('cirrus', 4) } },
    weather: { weather: { ...weather, definition: clouds('cumulonimbus', 1) } },
  };
  for (const [path, changes] of Object.entries(refused)) {
    // The part without a semicolon up to the end proves that there is exactly one problem.
    expect(problemsOf(changes)).toMatch(new RegExp(`^${path}: [^;]+$`));
  }
});

test('a wrong type keeps the rules between keys from running, a wrong size does not', () => {
  // The base keeps its ramp_start, so this is a second start location and breaks a rule between
  // keys. Whether that message appears tells whether the rule ran: it does for 100, a number out
  // of range, and does not for '56', a text.
  const at = (latitude: unknown) => ({
    lle_ground_start: { latitude, longitude: 9, heading_true: 0 },
  });
  expect(problemsOf(at(100))).toMatch(/^lle_ground_start.latitude: .*; flight: Provide exactly/);
  expect(problemsOf(at('56'))).toMatch(/^lle_ground_start.latitude: [^;]+$/);
  const tanks = { ...weight, fueltank_weight_in_kilograms: Array(10).fill(1) };
  expect(problemsOf({ weight: tanks, ramp_start: undefined })).toMatch(
    /^weight.fueltank_weight_in_kilograms: .*; flight: Provide exactly/,
  );
});
