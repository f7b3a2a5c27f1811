/*
 * Builds the state of the own aircraft from the newest dataref values. Tables pair each state
 * field with its dataref, and the same tables yield the list of names to stream, so a new row is
 * both requested and read. The tables are applied first and the overlay of the particular aircraft
 * last, since it overwrites or removes what they wrote. Numbers, switches and texts that have not
 * arrived leave their fields out instead of setting them to zero.
 */
import type { DatarefValue } from '@common/sim/simActions';
import type { AircraftCategory, XPlaneState } from '@common/sim/xplaneState';
import { unitConstants } from '@common/units/unitConstants';
import type { AircraftOverlay } from './aircraftOverlays';
import { decodeDatarefString } from './datarefText';

/** The newest value of each dataref by its name. */
export type DatarefValues = ReadonlyMap<string, DatarefValue>;

/**
 * The names of the state's fields that hold the given type, as a union. Fields of another type map
 * to never and vanish from it, so a table row that pairs a text field with a number does not
 * compile.
 */
type FieldOf<Type> = {
  [Field in keyof XPlaneState]-?: XPlaneState[Field] extends Type | undefined ? Field : never;
}[keyof XPlaneState];

const { feetPerMetre, knotsPerMetrePerSecond } = unitConstants;

/** Each with what turns the simulator's unit into ours, where they differ. */
const STATE_DATAREF_FIELDS: [field: FieldOf<number>, dataref: string, factor?: number][] = [
  ['latitude', 'sim/flightmodel/position/latitude'],
  ['longitude', 'sim/flightmodel/position/longitude'],
  ['altitudeMSL', 'sim/flightmodel/position/elevation', feetPerMetre],
  ['heading', 'sim/flightmodel/position/psi'],
  ['groundspeed', 'sim/flightmodel/position/groundspeed', knotsPerMetrePerSecond],
  ['indicatedAirspeed', 'sim/flightmodel/position/indicated_airspeed'],
  ['trueAirspeed', 'sim/flightmodel/position/true_airspeed', knotsPerMetrePerSecond],
  ['altitudeAGL', 'sim/flightmodel/position/y_agl', feetPerMetre],
  ['verticalSpeed', 'sim/cockpit2/gauges/indicators/vvi_fpm_pilot'],
  ['mach', 'sim/flightmodel/misc/machno'],
  ['windDirection', 'sim/weather/aircraft/wind_now_direction_degt'],
  ['windSpeed', 'sim/weather/aircraft/wind_now_speed_msc', knotsPerMetrePerSecond],
  ['oat', 'sim/weather/aircraft/temperature_ambient_deg_c'],
  ['simZuluTimeSec', 'sim/time/zulu_time_sec'],
  ['simDayOfYear', 'sim/time/local_date_days'],
  ['pitch', 'sim/flightmodel/position/theta'],
  ['roll', 'sim/flightmodel/position/phi'],
  ['gForceNormal', 'sim/flightmodel2/misc/gforce_normal'],
  ['flaps', 'sim/cockpit2/controls/flap_ratio'],
  ['fuelKg', 'sim/flightmodel/weight/m_fuel_total'],
  ['apHeading', 'sim/cockpit2/autopilot/heading_dial_deg_mag_pilot'],
  ['apAltitude', 'sim/cockpit2/autopilot/altitude_dial_ft'],
  ['apAirspeed', 'sim/cockpit2/autopilot/airspeed_dial_kts_mach'],
  ['apVerticalSpeed', 'sim/cockpit2/autopilot/vvi_dial_fpm'],
  ['nav1Course', 'sim/cockpit2/radios/actuators/nav1_obs_deg_mag_pilot'],
  ['groundTrack', 'sim/cockpit2/gauges/indicators/ground_track_mag_pilot'],
  ['magneticHeading', 'sim/flightmodel/position/mag_psi'],
  ['com1Frequency', 'sim/cockpit2/radios/actuators/com1_frequency_hz_833'],
  ['com1StandbyFrequency', 'sim/cockpit2/radios/actuators/com1_standby_frequency_hz_833'],
  ['baroSettingInHg', 'sim/cockpit2/gauges/actuators/barometer_setting_in_hg_pilot'],
  // Half the span.
  ['wingspanM', 'sim/aircraft/view/acf_size_x', 2],
];

/**
 * These arrive as numbers and become booleans through isOn, which is why they have a table of
 * their own without factors.
 */
const SWITCH_DATAREF_FIELDS: [field: FieldOf<boolean>, dataref: string][] = [
  ['onGround', 'sim/flightmodel/failures/onground_any'],
  ['gearDown', 'sim/cockpit2/controls/gear_handle_down'],
  ['parkingBrake', 'sim/cockpit2/controls/parking_brake_ratio'],
  ['isPaused', 'sim/time/paused'],
  ['apAirspeedIsMach', 'sim/cockpit2/autopilot/airspeed_is_mach'],
];

const STRING_DATAREF_FIELDS: [field: FieldOf<string>, dataref: string][] = [
  ['icaoType', 'sim/aircraft/view/acf_ICAO'],
  ['aircraftName', 'sim/aircraft/view/acf_ui_name'],
  ['tailNumber', 'sim/aircraft/view/acf_tailnum'],
];

/** An aircraft can have several; the first counts. */
const AIRCRAFT_CATEGORY_FLAGS: [dataref: string, category: AircraftCategory][] = [
  ['sim/aircraft2/metadata/is_helicopter', 'helicopter'],
  ['sim/aircraft2/metadata/is_military', 'military'],
  ['sim/aircraft2/metadata/is_cargo', 'cargo'],
  ['sim/aircraft2/metadata/is_airliner', 'airliner'],
  ['sim/aircraft2/metadata/is_glider', 'glider'],
  ['sim/aircraft2/metadata/is_vtol', 'vtol'],
  ['sim/aircraft2/metadata/is_ultralight', 'ultralight'],
  ['sim/aircraft2/metadata/is_seaplane', 'seaplane'],
  ['sim/aircraft2/metadata/is_general_aviation', 'ga'],
];

/** Everything that the state is made of. */
export const STREAM_DATAREFS: string[] = [
  ...STATE_DATAREF_FIELDS.map(([, dataref]) => dataref),
  ...SWITCH_DATAREF_FIELDS.map(([, dataref]) => dataref),
  ...STRING_DATAREF_FIELDS.map(([, dataref]) => dataref),
  ...AIRCRAFT_CATEGORY_FLAGS.map(([dataref]) => dataref),
];

/**
 * Asks only whether both values have arrived, not what they are: a latitude of 0 counts as known.
 */
export const hasPosition = (values: DatarefValues): boolean =>
  values.has('sim/flightmodel/position/latitude') &&
  values.has('sim/flightmodel/position/longitude');

/** The own aircraft as far as it is known. A panel of the aircraft's own wins over the simulator's. */
export function buildXPlaneState(
  values: DatarefValues,
  overlay: AircraftOverlay | null,
): XPlaneState {
  const state: XPlaneState = {};
  for (const [field, dataref, factor = 1] of STATE_DATAREF_FIELDS) {
    const value = values.get(dataref);
    // An elevation of 1000 m becomes about 3281 ft; a row without a factor keeps its value, as the
    // default is 1.
    if (typeof value === 'number') state[field] = value * factor;
  }
  for (const [field, dataref] of SWITCH_DATAREF_FIELDS) {
    const value = values.get(dataref);
    if (typeof value === 'number') state[field] = isOn(value);
  }
  for (const [field, dataref] of STRING_DATAREF_FIELDS) {
    const value = values.get(dataref);
    if (typeof value === 'string') state[field] = decodeDatarefString(value);
  }
  // The order of the table decides: with both the helicopter and the military flag at 1, the
  // result is helicopter. The flag must be exactly 1, unlike the switches, which go by isOn.
  const flag = AIRCRAFT_CATEGORY_FLAGS.find(([dataref]) => values.get(dataref) === 1);
  // Set in every state, unlike the other fields: null stands both for no flag set and for flags
  // that have not arrived.
  state.aircraftCategory = flag?.[1] ?? null;
  if (overlay) applyOverlay(state, values, overlay);
  return state;
}

/**
 * Changes the given state in place. Where a value of the overlay has not arrived, what the
 * simulator's own dataref gave stays, so the result can mix both sources for a while.
 */
function applyOverlay(
  state: XPlaneState,
  values: DatarefValues,
  { targets, isMach, vsOpen }: AircraftOverlay,
): void {
  for (const [field, dataref] of targets) {
    const value = values.get(dataref);
    // No factor here: the overlay's dataref has to deliver the unit that the state uses.
    if (typeof value === 'number') state[field] = value;
  }
  const mach = values.get(isMach);
  if (typeof mach === 'number') state.apAirspeedIsMach = isOn(mach);
  const open = values.get(vsOpen);
  // Has to come after the loop above, which may itself have written a vertical speed. Only a
  // number below 0.5 removes it; while the value is unknown, the field stays.
  if (typeof open === 'number' && !isOn(open)) delete state.apVerticalSpeed;
}

/**
 * Ratios count as on from the middle: a parking brake at 0.3 is off, at 0.5 it is on.
 */
const isOn = (value: number) => value >= 0.5;
