/*
 * Checks the flight that is handed to X-Plane, from the start location alone up to the whole
 * object. The table tests call startLocationInit, fuelTankSlotsKg and dayOfYearAt directly, while
 * the others build a full flight from one shared setup and change a single part of it. Two of them
 * also pass the result through validateFlightInit, so that the shape is checked as well as the
 * figures. Weights are set up in pounds and expected in kilograms.
 */
import { weatherOfChoice } from '@app/stores/launch/presetWeather';
import { testAircraft } from '@app/stores/launch/testAircraft';
import type { StartPosition } from '@app/stores/startPosition';
import { validateFlightInit } from '@common/sim/flightInit';
import { expect, test } from 'vitest';
import {
  buildFlightInit,
  dayOfYearAt,
  type FlightSetup,
  fuelTankSlotsKg,
  startLocationInit,
} from './buildFlightInit';

/**
 * Latitude and heading are whole numbers on purpose, since those get 0.001 added: 47 becomes
 * 47.001 and 90 becomes 90.001. The longitude already has a fraction and must come out unchanged.
 */
const pin: StartPosition = {
  type: 'custom',
  name: 'Pin',
  airport: 'EKZH',
  latitude: 47,
  longitude: 11.25,
  heading: 90,
  index: -1,
};
/**
 * The name is written differently from what X-Plane gets: RW9L has to become 09L.
 */
const runway: StartPosition = { ...pin, type: 'runway', name: 'RW9L' };

// Each row holds a title, a start and the exact location expected of it. At a limit the trace is
// taken off instead, so latitude 90 becomes 89.999. Headings are normalized first: -1 gives
// 359.001 and 360 gives 0.001. An altitude inside the ground is raised: 5434 ft of terrain are
// 1656.28 m, and 914.4 m above that make 2570.68 m. A boat position wins over an approach
// distance, so the catapult row expects no distance.
test.each<[string, StartPosition, object]>([
  [
    'a stand',
    { ...pin, type: 'ramp', name: 'A 12' },
    { ramp_start: { airport_id: 'EKZH', ramp: 'A 12' } },
  ],
  [
    'a stand that its name does not tell',
    { ...pin, type: 'ramp', name: 'B', startsByPlace: true },
    { lle_ground_start: { latitude: 47.001, longitude: 11.25, heading_true: 90.001 } },
  ],
  ['a runway', runway, { runway_start: { airport_id: 'EKZH', runway: '09L' } }],
  [
    'a helipad that is called like a runway',
    { ...runway, name: '9', isHelipad: true },
    { runway_start: { airport_id: 'EKZH', runway: '9' } },
  ],
  [
    'a final approach',
    { ...runway, approachDistanceNm: 5 },
    {
      runway_start: {
        airport_id: 'EKZH',
        runway: '09L',
        final_distance_in_nautical_miles: 5.001,
      },
    },
  ],
  [
    'a glider behind a tug',
    { ...runway, towType: 'tug' },
    {
      runway_start: {
        airport_id: 'EKZH',
        runway: '09L',
        tow_type: 'tug',
        tow_aircraft: { path: 'Aircraft/Laminar Research/Cessna 172 SP/Cessna_172SP.acf' },
      },
    },
  ],
  [
    'a pin on the ground',
    pin,
    { lle_ground_start: { latitude: 47.001, longitude: 11.25, heading_true: 90.001 } },
  ],
  [
    'a pin at the end of the world, with a heading from the wrong side of north',
    { ...pin, latitude: 90, longitude: 180, heading: -1 },
    { lle_ground_start: { latitude: 89.999, longitude: 179.999, heading_true: 359.001 } },
  ],
  [
    'a pin in the air, without an altitude',
    { ...pin, customStartMode: 'air', airSpeedMs: 60.5, heading: 360 },
    {
      lle_air_start: {
        latitude: 47.001,
        longitude: 11.25,
        elevation_in_meters: expect.closeTo(914.4),
        heading_true: 0.001,
        speed_in_meters_per_second: 60.5,
      },
    },
  ],
  [
    'a pin in the air whose altitude lies in the ground',
    {
      ...pin,
      customStartMode: 'air',
      airSpeedMs: 60.5,
      elevationFt: 5434,
      airAltitudeM: 914.4,
    },
    {
      lle_air_start: expect.objectContaining({ elevation_in_meters: expect.closeTo(2570.68) }),
    },
  ],
  [
    'a catapult, which rules out the approach',
    { ...pin, customStartMode: 'carrier', boatPosition: 'catapult_2', boatApproachNm: 3 },
    {
      boat_start: {
        boat_name: 'carrier',
        boat_location: { latitude: 47.001, longitude: 11.25 },
        start_position: 'catapult_2',
      },
    },
  ],
])('starts from %s', (_, start, expected) => {
  // The comparison covers the whole object, so a second kind of start beside the expected one
  // would fail.
  expect(startLocationInit(start)).toEqual(expected);
});

test('a start in the air needs a speed', () => {
  const start: StartPosition = { ...pin, customStartMode: 'air', airSpeedMs: 0 };
  // The call is wrapped in a function so that expect can catch the error, which is thrown while
  // the location is being built.
  expect(() => startLocationInit(start)).toThrow('Air start requires a positive, finite speed.');
});

/**
 * Percentages and payload go by the order of the aircraft's tanks and stations, not by X-Plane's
 * places. The hour 24 is the far end of the slider and has to be sent as 0.
 */
const setup: FlightSetup = {
  selectedLivery: 'Red_Fox',
  tankPercentages: [50, 100],
  payloadWeights: [180, 100],
  timeOfDay: 24,
  useRealWorldTime: false,
  coldAndDark: true,
  weatherConfig: weatherOfChoice('foggy'),
};
/** It is March already where the flight starts. */
const leapDay = Date.UTC(2028, 1, 29, 23, 30);

test('the flight is the one that is set up', () => {
  // At longitude 11.25 the clock is already past midnight, so the date is 1 March: 31 days of
  // January and 29 of February make day 60, counted from 0. The second tank belongs in the third
  // place and the second station in the fourth, which is why zeros stand between the weights. Half
  // of the first tank is 100 lb, or 45.3592 kg, and 180 lb of payload are 81.64656 kg.
  const flight = buildFlightInit(testAircraft(), setup, runway, leapDay);
  expect(validateFlightInit(flight)).toEqual({
    aircraft: { path: testAircraft().path, livery: 'Red_Fox' },
    weight: {
      fueltank_weight_in_kilograms: [45.3592, 0, 90.7184, 0, 0, 0, 0, 0, 0],
      payload_weight_in_kilograms: [expect.closeTo(81.64656), 0, 0, 45.3592, 0, 0, 0, 0, 0],
    },
    engine_status: { all_engines: { running: false } },
    runway_start: { airport_id: 'EKZH', runway: '09L' },
    local_time: { day_of_year: 60, time_in_24_hours: 0 },
    weather: {
      definition: 'ifr_precision',
      vertical_speed_in_thermal_in_feet_per_minute: 0,
      wave_height_in_meters: 1,
      wave_direction_in_degrees: 270,
      terrain_state: 'lightly_wet',
      variation_across_region_percentage: 0,
      evolution_over_time_enum: 'static',
    },
  });
});

test('the real time and weather go without figures', () => {
  const real = { ...setup, selectedLivery: 'Default', useRealWorldTime: true };
  const weatherConfig = weatherOfChoice('real');
  const flight = buildFlightInit(testAircraft(), { ...real, weatherConfig }, runway);
  expect(flight).toMatchObject({ use_system_time: true, weather: 'use_real_weather' });
  // toMatchObject ignores additional keys, so the absence of the local time and the livery needs
  // checks of its own.
  expect(flight).not.toHaveProperty('local_time');
  expect(flight.aircraft).not.toHaveProperty('livery');
});

test("the pilot's own weather holds for the place of the start", () => {
  // Keeps the figures of the stormy preset but marks them as custom, so they are sent in full
  // instead of as a named definition.
  const weatherConfig = { ...weatherOfChoice('stormy'), mode: 'custom' as const };
  const start = { ...runway, elevationFt: 1000 };
  const { weather } = validateFlightInit(
    buildFlightInit(testAircraft(), { ...setup, weatherConfig }, start),
  );
  // The latitude stays a plain 47 here, as the trace is added for start locations only. The 1000
  // ft of elevation become 304.8 m. Arrays must match in length, so exactly two cloud layers and
  // three wind layers are expected.
  expect(weather).toMatchObject({
    definition: {
      latitude_in_degrees: 47,
      elevation_in_meters: expect.closeTo(304.8),
      clouds: [{ type: 'cumulunimbus', tops_in_feet_msl: 40_000 }, { type: 'cumulus' }],
      wind: [
        { gust_increase_in_knots: 18, turbulence_ratio: 0.6 },
        { speed_in_knots: 45 },
        {
          altitude_in_feet_msl: 25_000,
          speed_in_knots: 60,
          direction_in_degrees_true: 200,
        },
      ],
    },
  });
});

test('an aircraft whose file names no tanks for its fuel is loaded by X-Plane', () => {
  const tankless = { tankNames: [], tankRatios: [], tankIndices: [] };
  // The whole weight is left out, payload included. A glider with no fuel capacity has nothing to
  // leave to X-Plane and keeps its weight.
  expect(buildFlightInit(testAircraft(tankless), setup, runway)).not.toHaveProperty('weight');
  const glider = testAircraft({ ...tankless, maxFuel: 0 });
  expect(buildFlightInit(glider, setup, runway)).toHaveProperty('weight');
});

// The setup asks for a cold aircraft throughout, so only the start decides. An approach counts as
// flight for a runway and for a carrier alike, whereas standing on the deck does not.
test.each<[boolean, Partial<StartPosition>]>([
  [false, {}],
  [true, { approachDistanceNm: 5 }],
  [true, { type: 'custom', customStartMode: 'air', airSpeedMs: 60 }],
  [false, { type: 'custom', customStartMode: 'carrier', boatPosition: 'deck' }],
  [true, { type: 'custom', customStartMode: 'carrier', boatApproachNm: 2 }],
])('a cold aircraft has its engines running: %s, where it starts with %j', (running, details) => {
  const { engine_status } = buildFlightInit(testAircraft(), setup, { ...runway, ...details });
  expect(engine_status).toEqual({ all_engines: { running } });
});

test('an aircraft without tanks has nine empty places', () => {
  const glider = testAircraft({ tankNames: [], tankRatios: [], tankIndices: [] });
  expect(fuelTankSlotsKg(glider, [])).toEqual([0, 0, 0, 0, 0, 0, 0, 0, 0]);
});

// 13:00Z is 02:00 on 3 January in Auckland, which is day 2. One minute before 08:00Z it is still
// 31 December in Los Angeles, day 364. The leap year 2028 reaches 365, and summer time moves
// 23:00Z in Greenwich to 1 July, day 181.
test.each([
  ['Auckland', { latitude: -37, longitude: 174.8 }, '2027-01-02T13:00Z', 2],
  ['Los Angeles', { latitude: 33.9, longitude: -118.4 }, '2027-01-01T07:59Z', 364],
  ['Greenwich', { latitude: 51.5, longitude: 0 }, '2028-12-31T23:59Z', 365],
  ['summer in Greenwich', { latitude: 51.5, longitude: 0 }, '2027-06-30T23:00Z', 181],
])('the days of a year count from 0, by the calendar of %s', (_, place, time, day) => {
  expect(dayOfYearAt(place, Date.parse(time))).toBe(day);
});
