/*
 * Builds the shape of a flight from small Zod schemas and checks unknown values against it. Rules
 * within one section, such as a tug needing its aircraft, are refinements on that section's
 * schema; rules between top-level keys stand in the superRefine of flightInitSchema.
 * validateFlightInit runs the whole schema and either returns the cleaned flight or throws one
 * error that lists the problems with their paths. The FlightInit type is inferred from the schema,
 * so the two change together.
 */
import { z } from 'zod';

/**
 * The flight that X-Plane 12 is asked to start, in X-Plane's own format. The page builds it, and
 * the back end checks it again before it goes to the simulator.
 */

const text = z.string().refine((value) => value.trim() !== '', 'Must not be empty');
/**
 * Takes numbers only: a text such as '56' is refused, not converted.
 */
const number = z.number();
/**
 * Both ends count, so 0 and 360 are each accepted for north.
 */
const degrees = z.number().min(0).max(360);
const share = z.number().min(0).max(1);
const latitude = z.number().min(-90).max(90);
const longitude = z.number().min(-180).max(180);

/** Unlike the schema's own limit, this one lets the rules between keys run all the same. */
const upTo = <Item extends z.ZodType>(count: number, item: Item) =>
  z.array(item).refine((list) => list.length <= count, `Must have at most ${count} entries`);

/**
 * A failed first check does not stop the second, so an empty path is reported twice: as empty and
 * as no .acf path.
 */
const aircraftRef = z.object({
  path: text.refine(isRelativeAcfPath, 'Must be an .acf path relative to the X-Plane installation'),
  livery: text.optional(),
});

/**
 * A function declaration because aircraftRef above uses it while the module loads; a const down
 * here would not be initialised yet.
 */
function isRelativeAcfPath(path: string): boolean {
  // Any drive letter counts as absolute, even without a slash after it, as in 'c:Aircraft/a.acf'.
  // So does a leading slash of either kind.
  const isAbsolute = /^([a-z]:|[/\\])/i.test(path);
  // Splitting at both kinds of slash finds '..' in 'Aircraft\..\..\a.acf' on every system. Only a
  // whole part counts: a folder named 'a..b' passes. The ending may be in capitals.
  return !isAbsolute && !path.split(/[/\\]/).includes('..') && /\.acf$/i.test(path);
}

/**
 * The payload list may be empty, but there must be from 1 to 9 fuel tanks. The list of external
 * tanks has no limit.
 */
const weight = z.object({
  payload_weight_in_kilograms: upTo(9, number),
  fueltank_weight_in_kilograms: upTo(9, number).min(1),
  jato_weight_in_kilograms: number.optional(),
  slung_load: z.object({ path_to_obj: text, weight_in_kilograms: number }).optional(),
  jettisonable_weight_in_kilograms: number.optional(),
  shiftable_weight_in_kilograms: number.optional(),
  deice_holdover_time_in_minutes: number.optional(),
  oxygen_pressure_in_millibars: number.optional(),
  deice_fluid_in_liters: number.optional(),
  external_fueltank_weight_in_kilograms: z.array(number).optional(),
});

/**
 * Feeds both the accepted statuses and the rule that demands a value, so a status added here gets
 * both.
 */
const STATUSES_WITH_VALUE = [
  'fail_mean_time_in_hours',
  'fail_exact_time_in_hours',
  'fail_at_speed_in_knots',
  'fail_at_altitude_in_feet',
] as const;

/**
 * A value of 0 counts as given, because the rule looks for undefined. The rule uses `some` since
 * `includes` on this narrow list would not accept the wider status type. Its path puts the message
 * at the missing field, as in failures.operation_failures.0.value.
 */
const failure = z
  .object({
    name: text,
    status: z.enum([
      'always_work',
      ...STATUSES_WITH_VALUE,
      'fail_at_command_trigger',
      'inoperative',
    ]),
    value: number.optional(),
  })
  .refine(
    ({ status, value }) =>
      value !== undefined || !STATUSES_WITH_VALUE.some((needing) => needing === status),
    { path: ['value'], error: 'Required for time, speed, or altitude failures' },
  );

const failures = z.object({
  fix_everything: z.boolean().optional(),
  mean_time_between_failures_in_hours: number.optional(),
  operation_failures: z.array(failure).optional(),
});

/**
 * Days run from 0 to 365, which is 366 values, enough for a leap year. The hour is a fraction
 * below 24: 23.99 passes and 24 does not.
 */
const time = z.object({
  day_of_year: z.int().min(0).max(365),
  time_in_24_hours: z.number().min(0).lt(24),
});

const cloudLayer = z.object({
  // X-Plane's own spelling.
  type: z.enum(['cirrus', 'stratus', 'cumulus', 'cumulunimbus']),
  cover_ratio: share,
  bases_in_feet_msl: number,
  tops_in_feet_msl: number,
});

const windLayer = z.object({
  altitude_in_feet_msl: number,
  speed_in_knots: number,
  direction_in_degrees_true: degrees,
  gust_increase_in_knots: number.optional(),
  shear_in_degrees: number.optional(),
  turbulence_ratio: share.optional(),
});

const weatherDefinition = z.object({
  latitude_in_degrees: latitude,
  longitude_in_degrees: longitude,
  elevation_in_meters: number,
  visibility_in_kilometers: number,
  temperature_in_degrees_celsius: number.optional(),
  altimeter_setting_in_hpa: number.optional(),
  precipitation_ratio: share.optional(),
  clouds: upTo(3, cloudLayer).optional(),
  wind: upTo(13, windLayer).optional(),
});

export const TERRAIN_STATES = [
  'dry',
  'lightly_wet',
  'medium_wet',
  'very_wet',
  'lightly_puddly',
  'medium_puddly',
  'very_puddly',
  'lightly_snowy',
  'medium_snowy',
  'very_snowy',
  'lightly_icy',
  'medium_icy',
  'very_icy',
  'lightly_snowy_and_icy',
  'medium_snowy_and_icy',
  'very_snowy_and_icy',
] as const;

/** What becomes of the weather over time. */
export const WEATHER_EVOLUTIONS = [
  'rapidly_improving',
  'improving',
  'gradually_improving',
  'static',
  'gradually_deteriorating',
  'deteriorating',
  'rapidly_deteriorating',
] as const;

const weatherPreset = z.enum([
  'vfr_few_clouds',
  'vfr_scattered',
  'vfr_broken',
  'marginal_vfr_overcast',
  'ifr_non_precision',
  'ifr_precision',
  'convective',
  'large_cell_thunderstorm',
]);

/**
 * Real weather replaces the whole object; the same text is not accepted as a definition inside it.
 * A definition is either a preset's name or a full description.
 */
const weather = z.union([
  z.literal('use_real_weather'),
  z.object({
    definition: z.union([weatherPreset, weatherDefinition]),
    vertical_speed_in_thermal_in_feet_per_minute: number,
    wave_height_in_meters: number,
    wave_direction_in_degrees: degrees,
    terrain_state: z.enum(TERRAIN_STATES),
    variation_across_region_percentage: number,
    evolution_over_time_enum: z.enum(WEATHER_EVOLUTIONS),
  }),
]);

/**
 * Any tow_type, even 'none', conflicts with a final distance. A start with neither is accepted.
 */
const runwayStart = z
  .object({
    airport_id: text,
    runway: text,
    final_distance_in_nautical_miles: number.optional(),
    tow_type: z.enum(['tug', 'winch', 'none']).optional(),
    tow_aircraft: aircraftRef.optional(),
  })
  .refine(
    (start) => start.tow_type === undefined || start.final_distance_in_nautical_miles === undefined,
    {
      path: ['tow_type'],
      error: 'Cannot combine tow_type with final_distance_in_nautical_miles',
    },
  )
  .refine((start) => start.tow_type !== 'tug' || start.tow_aircraft !== undefined, {
    path: ['tow_aircraft'],
    error: 'Required when tow_type is tug',
  });

/**
 * Comparing the two "is missing" answers with !== demands exactly one speed: both missing gives
 * true !== true, both given gives false !== false, and either is refused. A speed of 0 counts as
 * given.
 */
const airStart = z
  .object({
    latitude,
    longitude,
    heading_true: degrees,
    elevation_in_meters: number,
    speed_in_meters_per_second: number.optional(),
    speed_enum: z.enum(['short_field_approach', 'normal_approach', 'cruise']).optional(),
    pitch_in_degrees: number.optional(),
  })
  .refine(
    (start) =>
      (start.speed_in_meters_per_second === undefined) !== (start.speed_enum === undefined),
    {
      path: ['speed_in_meters_per_second'],
      error: 'Provide exactly one of speed_in_meters_per_second or speed_enum',
    },
  );

/**
 * A carrier needs either a start position or a final distance, and no boat may have both. A
 * frigate can do with its name alone.
 */
const boatStart = z
  .object({
    boat_name: z.enum(['carrier', 'frigate']),
    boat_location: z.object({ latitude, longitude }).optional(),
    start_position: z
      .enum(['catapult_1', 'catapult_2', 'catapult_3', 'catapult_4', 'deck'])
      .optional(),
    final_distance_in_nautical_miles: number.optional(),
  })
  .refine(
    (start) =>
      start.start_position === undefined || start.final_distance_in_nautical_miles === undefined,
    {
      path: ['start_position'],
      error: 'Cannot combine start_position with final_distance_in_nautical_miles',
    },
  )
  .refine(
    (start) =>
      start.boat_name !== 'carrier' ||
      start.start_position !== undefined ||
      start.final_distance_in_nautical_miles !== undefined,
    { path: ['start_position'], error: 'Required for a carrier deck start' },
  );

const TIME_KEYS = ['use_system_time', 'local_time', 'gmt_time', 'time_enum'] as const;
const START_KEYS = [
  'runway_start',
  'ramp_start',
  'lle_ground_start',
  'lle_air_start',
  'boat_start',
] as const;

/** The checked object has its keys in the order in which they stand here. */
export const flightInitSchema = z
  .object({
    weight: weight.optional(),
    engine_status: z.object({ all_engines: z.object({ running: z.boolean() }) }).optional(),
    weapons: z.array(z.object({ index: z.int(), filename: text })).optional(),
    failures: failures.optional(),
    ai_aircraft: z
      .array(
        z.object({
          aircraft: aircraftRef,
          mission: z.enum([
            'atc',
            'combat_team_red',
            'combat_team_blue',
            'combat_team_green',
            'combat_team_gold',
          ]),
        }),
      )
      .optional(),
    formation_aircraft: aircraftRef.optional(),
    incursion: z
      .object({
        aircraft: aircraftRef,
        type: z.enum([
          'flight_incursion',
          'runway_incursion_arm',
          'runway_incursion_execute',
          'clear_incursion',
        ]),
      })
      .optional(),
    use_system_time: z.boolean().optional(),
    local_time: time.optional(),
    gmt_time: time.optional(),
    time_enum: z.enum(['day', 'sunset', 'evening', 'night']).optional(),
    weather: weather.optional(),
    aircraft: aircraftRef,
    runway_start: runwayStart.optional(),
    ramp_start: z.object({ airport_id: text, ramp: text }).optional(),
    lle_ground_start: z.object({ latitude, longitude, heading_true: degrees }).optional(),
    lle_air_start: airStart.optional(),
    boat_start: boatStart.optional(),
  })
  .superRefine((flight, context) => {
    // Skips the first key given and names the second, in the order of TIME_KEYS. With
    // use_system_time false and a local_time, the problem is put at local_time: false still counts
    // as given. A third key adds no further message.
    const [, secondTime] = TIME_KEYS.filter((key) => flight[key] !== undefined);
    if (secondTime) {
      context.addIssue({
        code: 'custom',
        path: [secondTime],
        message: 'Provide only one time configuration',
      });
    }
    // Catches none as well as several. No single key is to blame, so the issue has no path and is
    // later shown under 'flight'.
    if (START_KEYS.filter((key) => flight[key] !== undefined).length !== 1) {
      context.addIssue({ code: 'custom', message: 'Provide exactly one start location' });
    }
  });

export type FlightInit = z.infer<typeof flightInitSchema>;

/** Its message goes to the pilot as it is. */
export class FlightInitValidationError extends Error {
  /**
   * Shows up when the error is turned into text, in place of the plain 'Error'.
   */
  override name = 'FlightInitValidationError';
}

/** The flight without the keys that X-Plane does not know; throws when anything is wrong with it. */
export function validateFlightInit(value: unknown): FlightInit {
  const { data, error } = flightInitSchema.safeParse(value);
  // A checked flight is an object and therefore truthy; data is undefined only when the check
  // failed, and then error is set.
  if (data) return data;
  // Joins a path such as ['failures', 'operation_failures', 0, 'value'] with dots; an empty path
  // becomes 'flight'.
  const problems = error.issues.map(
    ({ path, message }) => `${path.join('.') || 'flight'}: ${message}`,
  );
  throw new FlightInitValidationError(`Invalid flight configuration: ${problems.join('; ')}`);
}
