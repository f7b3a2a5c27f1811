/*
 * Joins each tool's name and schema to the text that an assistant reads about it, and to two flags
 * that tell whether it changes something and where it runs. The entries come from one small helper
 * that looks the schema up by name. The descriptions cover what a single call needs and returns,
 * while the instructions at the end give the general rules, such as asking the pilot before a
 * launch. Several descriptions mention other tools or their fields in prose, which the compiler
 * doesn't check, so a renamed tool needs those mentions changed by hand.
 */
import type { z } from 'zod';
import { ASSISTANT_TOOL_SCHEMAS, type AssistantToolName } from './toolSchemas';

/**
 * This type doesn't tie the name to the schema: an object written out by hand could pair
 * open_airport with the rules of set_fuel and still compile. Creating entries through tool() is
 * what keeps the two matched, so new ones should go the same way.
 */
export interface AssistantTool {
  /**
   * Limited to the keys of ASSISTANT_TOOL_SCHEMAS, so a misspelt name is a compile error. The
   * compiler doesn't notice a key without an entry in the list, or a name that is listed twice;
   * the test that compares the sorted names with the sorted keys does.
   */
  name: AssistantToolName;
  /** Tells the assistant what to expect, and so is a promise of what the tool does. */
  description: string;
  /**
   * Widened to the general object type so that entries with different fields fit into one array.
   * In return, parsing through this field no longer gives the argument types of one particular
   * tool. Code that needs those has to index ASSISTANT_TOOL_SCHEMAS with a known name, or use
   * AssistantToolArgs.
   */
  schema: z.ZodObject;
  /** Whether it leaves everything as it is. The pilot is told of the others. */
  readOnly: boolean;
  /**
   * The list sets "main" for screenshot alone; the other tools keep the helper's "window". Those
   * match the purpose of AssistantCommand, which carries a tool call to the main window and is
   * answered under the same id.
   */
  runsIn: 'window' | 'main';
}

/**
 * The options default one by one, and the whole object defaults to {}. So set_fuel, which passes
 * none, becomes readOnly false and runsIn "window"; get_state gives only readOnly and still gets
 * "window"; screenshot gives both. Forgetting readOnly therefore errs towards telling the pilot of
 * a call that changed nothing, and not towards hiding one that did. Tools that change only what
 * the window shows, such as move_map, also stay at false.
 */
function tool(
  name: AssistantToolName,
  description: string,
  { readOnly = false, runsIn = 'window' }: Partial<Pick<AssistantTool, 'readOnly' | 'runsIn'>> = {},
): AssistantTool {
  // The schema is taken from the table and not passed in, so a description can't be paired with
  // another tool's rules, and the type of name ensures that the lookup finds an entry. It is the
  // table's own object, not a copy. Some descriptions repeat a limit in words, such as "up to
  // three cloud layers" for max(3) or zoom from 1 to 19. Nothing links the two, so a changed limit
  // needs its text changed as well.
  return { name, description, schema: ASSISTANT_TOOL_SCHEMAS[name], readOnly, runsIn };
}

/** What an assistant can do here, in the order in which it reads the list. */
export const ASSISTANT_TOOLS: readonly AssistantTool[] = [
  tool(
    'get_state',
    'What Corvane shows now: the open airport, the chosen start position, the flight plan draft with the warnings the planner shows for it, the aircraft, fuel, weather and time set for the next flight, the navigation data cycle (AIRAC) in use, and whether X-Plane is connected. Call this first.',
    { readOnly: true },
  ),
  tool(
    'search_airports',
    'Find airports by ID or name ("heathrow", "EGL"). Returns the best matches with their IDs.',
    { readOnly: true },
  ),
  tool(
    'open_airport',
    'Open an airport on the map and in the side panel. Returns its runways and how many gates it has.',
  ),
  tool(
    'get_airport_info',
    'Everything the app shows for the open airport: elevation, runways with length, width and surface, radio frequencies, transition altitude and other published data, and the current METAR and TAF.',
    { readOnly: true },
  ),
  tool('get_weather_report', 'The current METAR and TAF for any airport, without opening it.', {
    readOnly: true,
  }),
  tool(
    'list_start_positions',
    'Runway ends, helipads and gates of the open airport. Big airports have hundreds of gates, so filter: fits_size is the aircraft size letter (A smallest to F, e.g. C for an A320 or 737, E for a 777, F for an A380) and returns gates that size or larger, smallest first; use is airline, cargo, general_aviation or military; airline is an ICAO airline code ("BAW"); search matches the gate name. Returns 25 gates unless limit says otherwise, with counts by size and use when there are more. Each gate and helipad has a number for choose_start_position.',
    { readOnly: true },
  ),
  tool(
    'choose_start_position',
    'Pick where the flight starts at the open airport: a runway end by name ("27L"), a gate by the gate number list_start_positions gives (or by its exact name when only one gate has it), or a helipad by its number or name. For a runway, final_approach_nm starts the flight in the air on final, that many miles out.',
  ),
  tool(
    'start_anywhere',
    'Start at any point on Earth instead of an airport position: drops the start pin at the coordinates. mode is ground (default), air (needs altitude_ft and speed_kts), or carrier / frigate, which put a ship there (deck_position to start on deck or a catapult, or final_approach_nm to start on approach to it). heading_deg is true.',
  ),
  tool(
    'set_route',
    'Open the flight planner and fill it: departure, arrival, the route as filed ("SUGOL UL620 KEKIX") and the cruise altitude in feet. Fields left out stay as they are. The answer lists route_problems: fixes and airways the navigation data does not have or cannot join, exactly as the planner shows them. Fix those or use auto_route.',
  ),
  tool(
    'auto_route',
    'Ask the planner for an airway route between the departure and arrival already set.',
  ),
  tool(
    'list_procedures',
    'SIDs (departure) or STARs and approaches (arrival) published for the airport in the flight plan, with their runways and transitions.',
    { readOnly: true },
  ),
  tool(
    'set_procedures',
    'Choose the departure runway and SID, and the arrival runway, STAR and approach, by the names list_procedures gives. Changing a runway clears the procedures of that end.',
  ),
  tool(
    'list_aircraft',
    'Aircraft installed in X-Plane with their liveries. Optional search text.',
    { readOnly: true },
  ),
  tool(
    'choose_aircraft',
    'Select an installed aircraft by name, and optionally one of its liveries, for the next flight.',
  ),
  tool('set_fuel', 'Fill every tank of the selected aircraft to this percentage.'),
  tool(
    'set_payload',
    'Payload in pounds for each station of the selected aircraft, in the order get_state lists them.',
  ),
  tool(
    'set_weather',
    'Weather for the next flight: "real" for live weather, or a preset (clear, cloudy, rainy, stormy, snowy, foggy).',
  ),
  tool(
    'set_custom_weather',
    'Custom weather for the next flight: visibility, precipitation (0 to 1), temperature, altimeter, wind layers and up to three cloud layers. Fields left out stay as they are; a wind or cloud list replaces the old one.',
  ),
  tool(
    'set_time',
    'Time of day for the next flight: use_real_time, or hour as local time (14.5 is 14:30).',
  ),
  tool('set_cold_and_dark', 'Start with engines off and the aircraft unpowered, or ready to fly.'),
  tool(
    'show_launch_dialog',
    'Open the Launch dialog with everything set so far, for the pilot to check.',
  ),
  tool(
    'launch_flight',
    'Start the flight: launches X-Plane with the chosen airport, start position, aircraft and conditions, or changes the flight when X-Plane is already running. Needs a start position (at an airport, or from start_anywhere) and an aircraft.',
  ),
  tool(
    'get_aircraft_state',
    'Live data from the running simulator: position, altitude, speeds, heading, vertical speed, fuel, autopilot settings and whether the aircraft is on the ground.',
    { readOnly: true },
  ),
  tool(
    'get_simbrief_briefing',
    "The latest flight plan from the pilot's SimBrief account (the account is set in Settings): flight number, aircraft, route, levels and step climbs, times, fuel and weights with their unit, alternate, planned runways and the METARs. Changes nothing in the app.",
    { readOnly: true },
  ),
  tool(
    'import_simbrief',
    'Load the latest SimBrief flight plan into Corvane: draws the route on the map and shows it in the flight plan bar, as the Import button does. Returns the same briefing as get_simbrief_briefing.',
  ),
  tool(
    'send_simbrief_to_fms',
    'Send the imported SimBrief plan to the aircraft FMS folders the pilot set up in Settings ("Send to FMS"). With no target, sends to all of them; target is one by its label. Call import_simbrief first.',
  ),
  tool(
    'save_plan_to_xplane',
    'Save the plan in the flight planner as an .fms file in X-Plane\'s "Output/FMS plans", where the aircraft FMS loads it from. The planner needs a departure, an arrival and a route that resolved.',
  ),
  tool(
    'plan_taxi_route',
    'Plan the taxi route at the open airport between the chosen gate and a runway: end is departure (gate to the runway, the default) or arrival (runway to the gate). Draws it on the map and returns the taxiways in order and the distance. Needs a gate as the start position.',
  ),
  tool(
    'export_taxi_route',
    'Write the taxi route on the map for the Follow the Greens plugin, as the export button does.',
  ),
  tool(
    'list_flights',
    'The logbook: recorded flights, newest first, each with airports, aircraft, times, distance and its last landing (touchdown rate, g, rating). 10 unless limit says otherwise.',
    { readOnly: true },
  ),
  tool(
    'get_flight',
    'One logbook flight by ID with the full report of every landing: touchdown rate, g, pitch, flare, float, bounces, runway, distance past the threshold and centreline offset.',
    { readOnly: true },
  ),
  tool('show_logbook', 'Open the logbook in the window, on one flight when id is given.'),
  tool(
    'set_map_layers',
    'Switch map layers on or off: navaids, ils, airspaces, nat_tracks, weather_radar, satellite_clouds, vatsim, ivao, sim_traffic, flight_trail, range_rings, and follow_aircraft (the map follows the aircraft in the running sim). Layers left out stay as they are. get_state lists what is on.',
  ),
  tool(
    'move_map',
    'Move the map view before a screenshot: to the open airport, to the whole flight plan, to the aircraft in the running sim, or to a position (latitude, longitude and optional zoom, 1 the world to 19 a single stand).',
  ),
  tool('screenshot', 'A picture of the Corvane window as the pilot sees it.', {
    readOnly: true,
    runsIn: 'main',
  }),
];

/** What an assistant reads first. */
export const ASSISTANT_INSTRUCTIONS =
  'Corvane is a flight planner and launcher for the X-Plane flight simulator, for simulation only. Tools that change something do it in the app window, where the pilot sees it. Call get_state first. You can prepare a flight (airport, start position, route and procedures, SimBrief plan, taxi route, aircraft, fuel, payload, weather, time), launch it, read live data from the running simulator, and read the logbook. Lists are short on purpose: use the filters a tool offers instead of asking for everything. Ask the pilot before launch_flight unless they already asked for it.';
