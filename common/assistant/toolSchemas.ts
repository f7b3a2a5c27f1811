/*
 * Builds one zod object per tool out of a few shared text and number rules, then derives the tool
 * names and argument types from that same table. A string goes through its rule in the written
 * order, so trimming and capitals come before the pattern is tested. The rules look at fields one
 * by one: whether a combination makes sense, such as a kind with its matching number, isn't
 * decided here.
 */
import { z } from 'zod';

/**
 * What an assistant may pass to each tool. The back end checks every call against these rules, so the
 * window gets texts trimmed, and identifiers in capitals. What no rule names is dropped.
 */

const airportId = z
  .string()
  .trim()
  .toUpperCase()
  .regex(/^[A-Z0-9]{2,7}$/, 'An airport ID is 2 to 7 letters or digits');
/**
 * A text of spaces is trimmed to nothing and fails min(1), while a tab between two letters
 * survives the trim and fails the pattern. The length counts UTF-16 units, so many emoji take two
 * of the 80.
 */
const plainText = z
  .string()
  .trim()
  .min(1)
  .max(80)
  // Written so that every client's own check of it can read the range.
  // biome-ignore lint/suspicious/noControlCharactersInRegex: these are what it keeps out.
  .regex(/^[^\x00-\x1f]*$/, 'No control characters');
/**
 * There is no minimum, so " " is trimmed to "" and passes: an empty route is a value of its own
 * and differs from a field left out. Case is kept. A tab or line break inside the text fails,
 * since the pattern knows only the plain space.
 */
const routeText = z
  .string()
  .trim()
  .max(1000)
  .regex(/^[A-Za-z0-9/ .-]*$/, 'A route is fixes and airways separated by spaces');
/**
 * Capitals come before the pattern, so "27w" passes as "27W". "271" fails because the last place
 * takes one of the listed letters, not a digit. A leading zero is neither asked for nor added: "9"
 * and "09" both pass and stay different texts.
 */
const runway = z
  .string()
  .trim()
  .toUpperCase()
  .regex(/^[0-9]{1,2}[LRCTW]?$/, 'A runway is one or two digits and an optional L, R or C');
/**
 * The pattern knows no small letters, so it depends on the capitals made before it. Its lower
 * count of 1 refuses a text that trimming has emptied.
 */
const procedureName = z
  .string()
  .trim()
  .toUpperCase()
  .regex(/^[A-Z0-9-]{1,12}$/, 'A procedure name is letters, digits and dashes');
/**
 * Case is kept, because the pattern allows both and changing it would turn one ID into another.
 * Dots, slashes and inner spaces are refused.
 */
const flightId = z
  .string()
  .trim()
  .regex(/^[A-Za-z0-9_-]{1,64}$/, 'A flight ID comes from list_flights');
/**
 * Not put in capitals, unlike an airport ID: "baw" stays "baw", so whatever compares it has to
 * allow for case.
 */
const airlineCode = z
  .string()
  .trim()
  .regex(/^[A-Za-z0-9]{2,4}$/, 'An airline code is 2 to 4 letters or digits');

/**
 * Both limits are included. NaN is refused by z.number() itself, and an infinity lies outside the
 * limits.
 */
const between = (least: number, most: number) => z.number().min(least).max(most);
/**
 * Refuses fractions as well: 12.5 fails as a gate number although it lies between 1 and 5000.
 */
const wholeBetween = (least: number, most: number) => z.int().min(least).max(most);
/**
 * A fraction, not a percentage: half is 0.5, and 50 is refused.
 */
const share = between(0, 1);
const end = z.enum(['departure', 'arrival']);
/**
 * An object schema even for tools without arguments, so that it fits where a z.ZodObject is
 * expected and stray keys are dropped instead of failing the call.
 */
const nothing = z.object({});

/**
 * A layer needs altitude, direction and speed together. Gusts and turbulence may be left out and
 * are then absent from the result, not 0.
 */
const windLayer = z.object({
  altitude_ft: between(0, 50_000),
  direction_deg: between(0, 360),
  speed_kts: between(0, 200),
  gust_kts: between(0, 50).optional(),
  turbulence: share.optional(),
});
/**
 * Base and tops are each held to the range by themselves; their order isn't compared here.
 */
const cloudLayer = z.object({
  type: z.enum(['cirrus', 'stratus', 'cumulus', 'cumulonimbus']),
  cover: share,
  base_ft: between(0, 60_000),
  tops_ft: between(0, 60_000),
});

/**
 * An optional field that is left out stays out of the parsed result: no default is filled in, so
 * the receiver can tell "left out" from 0, false or an empty list. The table isn't annotated with
 * a common type, because that would widen the entries and AssistantToolArgs could no longer tell
 * one tool's arguments from another's.
 */
export const ASSISTANT_TOOL_SCHEMAS = {
  get_state: nothing,
  search_airports: z.object({ query: plainText }),
  open_airport: z.object({ icao: airportId, tab: z.enum(['info', 'start', 'proc']).optional() }),
  get_airport_info: nothing,
  get_weather_report: z.object({ icao: airportId }),
  list_start_positions: z.object({
    search: plainText.optional(),
    fits_size: z.enum(['A', 'B', 'C', 'D', 'E', 'F']).optional(),
    use: z.enum(['airline', 'cargo', 'general_aviation', 'military']).optional(),
    airline: airlineCode.optional(),
    limit: wholeBetween(1, 100).optional(),
  }),
  choose_start_position: z.object({
    kind: z.enum(['runway', 'gate', 'helipad']),
    name: plainText.optional(),
    gate: wholeBetween(1, 5000).optional(),
    helipad: wholeBetween(1, 500).optional(),
    final_approach_nm: between(1, 20).optional(),
  }),
  start_anywhere: z.object({
    latitude: between(-90, 90),
    longitude: between(-180, 180),
    heading_deg: between(0, 360).optional(),
    mode: z.enum(['ground', 'air', 'carrier', 'frigate']).optional(),
    altitude_ft: between(500, 45_000).optional(),
    speed_kts: between(20, 1000).optional(),
    deck_position: z
      .enum(['catapult_1', 'catapult_2', 'catapult_3', 'catapult_4', 'deck'])
      .optional(),
    final_approach_nm: between(0.5, 10).optional(),
  }),
  set_route: z.object({
    from: airportId.optional(),
    to: airportId.optional(),
    route: routeText.optional(),
    cruise_altitude_ft: wholeBetween(0, 60_000).optional(),
  }),
  auto_route: nothing,
  list_procedures: z.object({ end }),
  set_procedures: z.object({
    departure_runway: runway.optional(),
    sid: procedureName.optional(),
    sid_transition: procedureName.optional(),
    arrival_runway: runway.optional(),
    star: procedureName.optional(),
    star_transition: procedureName.optional(),
    approach: procedureName.optional(),
    approach_transition: procedureName.optional(),
  }),
  list_aircraft: z.object({ search: plainText.optional() }),
  choose_aircraft: z.object({ name: plainText, livery: plainText.optional() }),
  set_fuel: z.object({ percent: between(0, 100) }),
  set_payload: z.object({ weights_lbs: z.array(between(0, 1_000_000)).max(40) }),
  set_weather: z.object({
    preset: z.enum(['real', 'clear', 'cloudy', 'rainy', 'stormy', 'snowy', 'foggy']),
  }),
  set_custom_weather: z.object({
    visibility_km: between(0, 160).optional(),
    precipitation: share.optional(),
    temperature_c: between(-80, 60).optional(),
    altimeter_hpa: between(870, 1085).optional(),
    wind: z.array(windLayer).max(13).optional(),
    clouds: z.array(cloudLayer).max(3).optional(),
  }),
  set_time: z.object({
    use_real_time: z.boolean().optional(),
    hour: between(0, 24).optional(),
  }),
  set_cold_and_dark: z.object({ enabled: z.boolean() }),
  show_launch_dialog: nothing,
  launch_flight: nothing,
  get_aircraft_state: nothing,
  get_simbrief_briefing: nothing,
  import_simbrief: nothing,
  send_simbrief_to_fms: z.object({ target: plainText.optional() }),
  save_plan_to_xplane: nothing,
  plan_taxi_route: z.object({ runway, end: end.optional() }),
  export_taxi_route: nothing,
  list_flights: z.object({ limit: wholeBetween(1, 50).optional() }),
  get_flight: z.object({ id: flightId }),
  show_logbook: z.object({ id: flightId.optional() }),
  set_map_layers: z.object({
    navaids: z.boolean().optional(),
    ils: z.boolean().optional(),
    airspaces: z.boolean().optional(),
    nat_tracks: z.boolean().optional(),
    weather_radar: z.boolean().optional(),
    satellite_clouds: z.boolean().optional(),
    vatsim: z.boolean().optional(),
    ivao: z.boolean().optional(),
    sim_traffic: z.boolean().optional(),
    flight_trail: z.boolean().optional(),
    range_rings: z.boolean().optional(),
    follow_aircraft: z.boolean().optional(),
  }),
  move_map: z.object({
    to: z.enum(['airport', 'plan', 'aircraft', 'position']),
    latitude: between(-85, 85).optional(),
    longitude: between(-180, 180).optional(),
    zoom: between(1, 19).optional(),
  }),
  screenshot: nothing,
} as const;

type Schemas = typeof ASSISTANT_TOOL_SCHEMAS;

/**
 * Follows the table's keys, so removing a tool there makes typed code that still names it fail to
 * compile.
 */
export type AssistantToolName = keyof Schemas;
/** A tool's arguments as its rules leave them. */
export type AssistantToolArgs<Name extends AssistantToolName> = z.output<Schemas[Name]>;
