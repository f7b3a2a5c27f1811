/*
 * Declares the usage events and their properties as one constant table, from which both the
 * compile-time types and the run-time check draw. Small descriptor objects give a property's kind
 * and whether it may be absent; oneOf and optional build them without losing the literal texts.
 * The mapped types at the end read those literals back, so an event added to the table is typed at
 * once. validateAnalyticsEvent walks the same descriptors when an event is sent. Value lists
 * shared with other code are imported, so a text added to one of them is accepted here as well.
 */
import { AIRPORT_TAB_IDS, LINK_SOURCES } from '../app/appAction';
import { AIRCRAFT_CLASSES } from '../settings/aircraftClasses';
import { CLOCK_MODES, FONT_SIZES, THEMES } from '../settings/appearance';
import { SETTINGS_TAB_IDS } from '../settings/settingsTabs';
import {
  ALTITUDE_UNITS,
  COORDINATE_FORMATS,
  COURSE_MODES,
  DISTANCE_UNITS,
  SPEED_UNITS,
  VERTICAL_SPEED_UNITS,
  WEIGHT_UNITS,
} from '../settings/units';
import { WEATHER_CATEGORIES } from '../weather/weatherCategories';
import { KNOWN_ERROR_CODES } from './errorCodes';
import {
  ADDON_SOURCES,
  ADDON_TYPES,
  APP_LANGUAGES,
  COMPANION_APPS,
  DETECTION_REASONS,
  EXPORT_FORMATS,
  FLIGHT_START_PROBLEMS,
  INSTALL_ERROR_CODES,
  LAUNCH_ERROR_CODES,
  LAUNCH_FAILURE_REASONS,
  WEATHER_PRESETS,
} from './valueSets';

/**
 * What a property may hold: one of some texts, a yes or no, a count up to `MAX_EVENT_COUNT`, or an
 * airport or aircraft code. An optional one may also hold nothing.
 */
export type PropertyKind =
  | { kind: 'enumeration'; values: readonly string[]; optional: boolean }
  | { kind: 'boolean'; optional: false }
  | { kind: 'count'; optional: boolean }
  | { kind: 'code'; optional: boolean };

/**
 * Inclusive: 1000 passes, while 1001 makes validateAnalyticsEvent drop the whole event and not
 * just the property. A number that can grow larger has to be capped before it is sent.
 */
export const MAX_EVENT_COUNT = 1000;

/**
 * The const assertions keep kind and optional as literal types. Widened to string and boolean,
 * these objects would no longer satisfy PropertyKind, and the conditional types below could not
 * tell them apart.
 */
const boolean = { kind: 'boolean', optional: false } as const;
const count = { kind: 'count', optional: false } as const;
/**
 * The check trims and upper-cases the text first and then wants two to seven letters or digits, so
 * ' eddm ' is sent as EDDM and 'my home' is refused for its space.
 */
const code = { kind: 'code', optional: false } as const;

/**
 * The const type parameter infers an inline list as a tuple of literals, so oneOf(['pdf', 'map'])
 * stands for 'pdf' | 'map' and not for string. A list passed by name must be declared as const
 * itself to get the same result.
 */
function oneOf<const Values extends readonly string[]>(values: Values) {
  return { kind: 'enumeration', values, optional: false } as const;
}

/**
 * Returns a copy, so a shared descriptor such as code stays required wherever else it is used.
 * Omit removes the old optional: false from the type first, because false intersected with true
 * would leave never.
 */
function optional<Kind extends PropertyKind>(
  kind: Kind,
): Omit<Kind, 'optional'> & { optional: true } {
  return { ...kind, optional: true };
}

/**
 * One list for layer_enabled and layer_disabled, so that a layer has the same name in both events.
 */
const layer = oneOf([
  'vatsim',
  'ivao',
  'sim_traffic',
  'weather_radar',
  'clouds',
  'flight_trail',
  'range_rings',
  'terrain_3d',
  'terrain_shading',
  'plane_tracker',
  'follow_plane',
  'night_mode',
  'navaids',
  'ils',
  'airspaces',
  'airways',
]);
/**
 * Used by rejected flights, launched flights and selected start positions alike, so the three
 * events can be compared by start type.
 */
const startType = oneOf(['runway', 'ramp', 'custom']);
const airportSource = oneOf(['custom', 'default', 'unknown']);
/**
 * Shared by launch_abandoned and flight_plan_closed. Whoever sends them has to pick the range,
 * since the table takes only these texts and no number of seconds.
 */
const openTime = oneOf(['under_10s', '10_60s', '1_5m', 'over_5m']);
/**
 * These texts must agree with the names in DURATIONS_MS and the fallback of durationBucket. The
 * Duration type used there is derived from this list through app_ready, so renaming a range here
 * is a type error there until both match.
 */
const duration = oneOf(['under_2s', '2_5s', '5_10s', '10_30s', '30_60s', 'over_60s']);
/**
 * Serves the two events for opening a tab and selecting an item. The filter event has a list of
 * its own that admits only the weather tab.
 */
const exploreTab = oneOf(['random', 'routes', 'weather', 'online', 'logbook']);

/**
 * Every usage event and what it may carry. The front end's calls are typed by this table and the
 * back end checks each event against it before anything leaves the machine.
 */
export const ANALYTICS_EVENTS = {
  feature_opened: {
    feature: oneOf([
      'launch',
      'flight_plan_builder',
      'addon_manager',
      'logbook',
      'simbrief',
      'settings',
      'weather',
      'weight_balance',
    ]),
  },
  layer_enabled: { layer },
  layer_disabled: { layer },
  widget_opened: {
    widget: oneOf(['nav_info', 'replay', 'landing_report', 'measure', 'profile']),
  },
  airport_selected: { airport: code },
  flight_rejected: {
    error_code: oneOf(FLIGHT_START_PROBLEMS),
    airport: optional(code),
    start_type: startType,
    airport_source: airportSource,
    airport_packs: count,
    pack_match: oneOf(['same', 'different', 'unknown']),
  },
  flight_launched: {
    mode: oneOf(['cold_start', 'change_flight']),
    airport: code,
    aircraft_type: optional(code),
    helicopter: boolean,
    start_type: startType,
    start_variant: oneOf([
      'standard',
      'helipad',
      'approach',
      'tow_tug',
      'tow_winch',
      'ground',
      'air',
      'carrier',
      'frigate',
    ]),
    airport_source: airportSource,
    attempt: count,
    launch_method: optional(oneOf(['steam_url', 'direct'])),
    custom_args: boolean,
    connection_recovered: boolean,
    success: boolean,
    error_code: optional(oneOf(LAUNCH_ERROR_CODES)),
    failure_reason: optional(oneOf(LAUNCH_FAILURE_REASONS)),
    xplane_error_code: optional(oneOf(FLIGHT_START_PROBLEMS)),
    http_status: optional(count),
    port_holder: optional(oneOf(['xplane', 'other', 'none'])),
    companion_apps_launched: count,
    weather_mode: oneOf(['real', 'preset', 'custom']),
    weather_preset: optional(oneOf(WEATHER_PRESETS)),
    cloud_layers: count,
    wind_layers: count,
    fuel_custom: boolean,
    payload_custom: boolean,
    time_mode: oneOf(['real_world', 'custom']),
    cold_and_dark: boolean,
    livery_default: boolean,
    aircraft_default: boolean,
    aircraft_favorite: boolean,
  },
  launch_abandoned: { aircraft_selected: boolean, launch_failed: boolean, time_open: openTime },
  airport_tab_opened: { tab: oneOf(AIRPORT_TAB_IDS) },
  start_position_selected: { start_type: startType, helipad: boolean },
  procedure_selected: { type: oneOf(['sid', 'star', 'app']), source: oneOf(['manual', 'auto']) },
  context_menu_used: {
    action: oneOf([
      'start_here',
      'copy_coordinates',
      'copy_ins_coordinates',
      'measure',
      'clear_measurement',
      'center_map',
    ]),
  },
  faa_chart_opened: {
    action: oneOf(['pdf', 'map']),
    group: oneOf(['airport', 'departures', 'arrivals', 'approaches', 'minimums']),
    airport: code,
  },
  frequency_tuned: {},
  taxi_route_built: { method: oneOf(['auto', 'click', 'freehand']) },
  taxi_route_auto_failed: {},
  taxi_route_exported: {},
  flight_plan_auto_routed: { success: boolean },
  flight_plan_saved: {},
  flight_plan_closed: {
    has_departure: boolean,
    has_arrival: boolean,
    route: oneOf(['none', 'direct', 'typed', 'auto', 'track', 'restored']),
    procedures: count,
    alternate: boolean,
    aircraft_class: oneOf(AIRCRAFT_CLASSES),
    arrival_from_random: boolean,
    saved: boolean,
    start_set: boolean,
    time_open: openTime,
  },
  random_route_found: { results: count },
  search_used: { found: boolean, picked: boolean },
  flight_plan_file_loaded: { success: boolean },
  addon_detected: {
    result: oneOf(['recognized', 'unrecognized', 'error']),
    reason: optional(oneOf(DETECTION_REASONS)),
    source: oneOf(ADDON_SOURCES),
    files: count,
  },
  addon_installed: {
    type: oneOf(ADDON_TYPES),
    success: boolean,
    error_code: optional(oneOf(INSTALL_ERROR_CODES)),
  },
  donate_clicked: { source: oneOf(['support_prompt', 'settings_about', 'settings_support']) },
  support_prompt_shown: {},
  support_prompt_dismissed: { forever: boolean },
  update_found: { method: oneOf(['auto', 'notice']) },
  update_downloaded: { kind: oneOf(['delta', 'full']), size_mb: count, downgrade: boolean },
  update_failed: {
    stage: oneOf(['check', 'download']),
    reason: oneOf(['network', 'not_found', 'other']),
  },
  beta_toggled: { enabled: boolean },
  beta_ended: {},
  update_notice_clicked: {},
  app_ready: { startup: duration, from_cache: boolean, window: optional(duration) },
  xplane_connected: {},
  display: {
    window_width: oneOf(['under_1280', '1280_1599', '1600_1919', '1920_2559', '2560_plus']),
    scale: oneOf(['1', '1.25', '1.5', '1.75', '2', 'other']),
    maximized: boolean,
    fullscreen: boolean,
  },
  shortcut_used: {
    shortcut: oneOf([
      'open_flight_plan',
      'import_simbrief',
      'launch_x_plane',
      'focus_search',
      'zoom_in',
      'zoom_out',
      'zoom_reset',
      'toggle_sidebar',
      'flight_strip_window',
      'flight_strip_lock',
      'keyboard_shortcuts',
      'close_window',
      'open_logs',
    ]),
  },
  deep_link_opened: {
    action: oneOf([
      'airport',
      'route',
      'simbrief',
      'import-url',
      'import-file',
      'launch',
      'settings',
      'logs',
      'update',
      'addon',
    ]),
    source: oneOf([...LINK_SOURCES, 'none']),
  },
  error_shown: {
    area: oneOf([
      'taxi_route',
      'radio_tune',
      'landing_report',
      'flight_plan',
      'support_report',
      'companion_apps',
      'logs',
      'logbook',
      'fms_export',
      'addon_manager',
      'launcher',
      'airport',
      'map',
      'screen',
    ]),
    action: oneOf([
      'export_taxi_route',
      'tune_radio',
      'copy_image',
      'send_support_report',
      'launch_companion_app',
      'open_xplane_log',
      'export_fms',
      'load_plan_file',
      'import_plan_link',
      'import_plan_file',
      'auto_route',
      'save_plan',
      'save_logbook_entry',
      'export_logbook',
      'import_logbook',
      'gateway_install',
      'gateway_remove',
      'scenery_toggle',
      'scenery_save_order',
      'scenery_auto_sort',
      'scenery_delete',
      'scenery_restore',
      'aircraft_delete',
      'plugin_delete',
      'livery_delete',
      'script_delete',
      'script_toggle',
      'addon_toggle',
      'addon_lock',
      'addon_install',
      'launch_flight',
      'open_airport',
      'load_nav_data',
      'load_map_style',
      'copy_text',
      'change_access',
      'change_setting',
      'draw_section',
      'open_link',
      'open_folder',
    ]),
    code: optional(oneOf(KNOWN_ERROR_CODES)),
  },
  explore_tab_opened: { tab: exploreTab },
  explore_item_selected: { tab: exploreTab },
  network_plan_used: { network: oneOf(['vatsim', 'ivao']) },
  explore_filter_selected: {
    tab: oneOf(['weather']),
    filter: oneOf(['all', ...WEATHER_CATEGORIES]),
  },
  simbrief_imported: {},
  fms_exported: { format: oneOf(EXPORT_FORMATS) },
  settings_tab_opened: { tab: oneOf(SETTINGS_TAB_IDS) },
  tablet_access_toggled: { enabled: boolean },
  tablet_connected: { devices: count },
  assistant_access_toggled: { enabled: boolean },
  assistant_connected: {
    client: oneOf(['claude_code', 'claude_desktop', 'cursor', 'vscode', 'lm_studio', 'other']),
  },
  companion_app_configured: { app: oneOf(COMPANION_APPS), auto_launch: boolean },
  preferences: {
    theme: oneOf(THEMES),
    map_style: oneOf(['carto-dark', 'ofm-liberty', 'carto-positron', 'esri-satellite', 'custom']),
    app_language: oneOf(APP_LANGUAGES),
    weight_unit: oneOf(WEIGHT_UNITS),
    distance_unit: oneOf(DISTANCE_UNITS),
    altitude_unit: oneOf(ALTITUDE_UNITS),
    speed_unit: oneOf(SPEED_UNITS),
    vertical_speed_unit: oneOf(VERTICAL_SPEED_UNITS),
    coordinate_format: oneOf(COORDINATE_FORMATS),
    course_mode: oneOf(COURSE_MODES),
    font_size: oneOf(FONT_SIZES),
    clock_mode: oneOf(CLOCK_MODES),
    dynamic_sky: boolean,
    city_lights: boolean,
    idle_orbit: boolean,
    simbrief_linked: boolean,
    fms_export_targets: count,
    custom_map_styles: count,
    companion_apps: count,
  },
} satisfies Record<string, Record<string, PropertyKind>>;

/**
 * The literals survive because the table is checked with satisfies. Annotating it as a Record
 * instead would widen the event names to string and lose which properties belong to which event.
 */
type Events = typeof ANALYTICS_EVENTS;

export type AnalyticsEventName = keyof Events;

/**
 * Tests the kinds in turn: an enumeration yields the union of its texts, and what is left at the
 * end, a code, yields string. A count is just a number to the compiler, so 1.5 or 1001 compiles
 * and is refused only by validateAnalyticsEvent, as is a malformed code.
 */
type ValueOf<Kind> = Kind extends { kind: 'enumeration'; values: readonly (infer Value)[] }
  ? Value
  : Kind extends { kind: 'boolean' }
    ? boolean
    : Kind extends { kind: 'count' }
      ? number
      : string;

/**
 * Maps each property to its own name if it is optional and to never if not, then reads all the
 * results as one union, from which never vanishes. For app_ready that leaves 'window', as startup
 * and from_cache are required. An event without optional properties gives never, so nothing is
 * excluded below.
 */
type OptionalKeys<Shape> = {
  [Key in keyof Shape]: Shape[Key] extends { optional: true } ? Key : never;
}[keyof Shape];

/** The properties that an event takes. */
export type AnalyticsEventProperties<Name extends AnalyticsEventName> = {
  /**
   * Leaving out one of these fails to compile, just as the missing value would make the run-time
   * check drop the event.
   */
  [Key in Exclude<keyof Events[Name], OptionalKeys<Events[Name]>>]: ValueOf<Events[Name][Key]>;
} & {
  /**
   * The key may be left out or hold null. validateAnalyticsEvent turns both into null, so the
   * event that leaves has the key either way.
   */
  [Key in OptionalKeys<Events[Name]>]?: ValueOf<Events[Name][Key]> | null;
};
