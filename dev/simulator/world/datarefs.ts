/*
 * Turns the state of the simulated aircraft into datarefs, the named values that clients read. The
 * dials a pilot sets begin with fixed values, while the rest is worked out anew from a given
 * moment: position, speeds, time and type for the own aircraft, and slots of fixed number for the
 * traffic. Nothing is remembered between calls, so the same moment gives the same values.
 */
import { normalizeDegrees } from '@common/geo/angles';
import { magneticVariation } from '@common/geo/magneticVariation';
import type { DatarefValue } from '@common/sim/simActions';
import { unitConstants } from '@common/units/unitConstants';
import { isOnGround } from './motion';
import type { OwnFlight } from './ownFlight';
import type { TrafficAircraft } from './traffic';

const { knotsPerMetrePerSecond, metresPerFoot } = unitConstants;
/**
 * From metres per second to feet per minute, about 197, so a climb of 5 m/s reads as some 984.
 */
const FPM_PER_MS = 60 / metresPerFoot;
const SPEED_OF_SOUND_MS = 335;
const TCAS_SLOTS = 64;
const GEAR_DOWN_BELOW_M = 450;

/** What the pilot sets, as it is after a start. */
export const firstDials = (): Map<string, DatarefValue> =>
  new Map<string, DatarefValue>([
    ['sim/cockpit2/autopilot/heading_dial_deg_mag_pilot', 40],
    ['sim/cockpit2/autopilot/altitude_dial_ft', 9000],
    ['sim/cockpit2/autopilot/airspeed_dial_kts_mach', 250],
    ['sim/cockpit2/autopilot/vvi_dial_fpm', 1800],
    ['sim/cockpit2/autopilot/airspeed_is_mach', 0],
    ['sim/cockpit2/radios/actuators/nav1_obs_deg_mag_pilot', 40],
    ['sim/cockpit2/radios/actuators/com1_frequency_hz_833', 118_505],
    ['sim/cockpit2/radios/actuators/com1_standby_frequency_hz_833', 124_980],
    ['sim/cockpit2/radios/actuators/com2_frequency_hz_833', 121_500],
    ['sim/cockpit2/radios/actuators/com2_standby_frequency_hz_833', 123_255],
    ['sim/cockpit2/gauges/actuators/barometer_setting_in_hg_pilot', 29.92],
  ]);

/**
 * What one reading is made from. The values should belong to the same instant, since position,
 * clock and traffic are sent together.
 */
interface Moment {
  own: ReturnType<OwnFlight['now']>;
  traffic: TrafficAircraft[];
  isPaused: boolean;
  time: Date;
}

/** Everything that follows from where the aircraft are. */
export const readWorld = ({ traffic, ...moment }: Moment): Record<string, DatarefValue> => ({
  ...readOwnFlight(moment),
  ...tcasTargets(traffic),
});

/** What follows from the own aircraft alone. */
export function readOwnFlight({
  own,
  isPaused,
  time,
}: Omit<Moment, 'traffic'>): Record<string, DatarefValue> {
  const { type, motion, seconds, engineSeconds } = own;
  const { latitude, longitude } = motion.position;
  // Variation counts positive to the east and is taken off the true heading: 50 with a variation
  // of 3 gives 47. Normalizing covers results that pass north.
  const magneticHeading = normalizeDegrees(
    motion.headingDeg - magneticVariation(latitude, longitude, time),
  );
  // Air density as a share of that at sea level, in the standard atmosphere. At 10,000 m it is
  // about 0.34, and its square root, 0.58, is what remains of the true airspeed on the indicator.
  const density = (1 - 2.2558e-5 * motion.altitudeM) ** 4.2559;
  const verticalSpeedFpm = motion.verticalSpeedMs * FPM_PER_MS;
  const onGround = Number(isOnGround(motion));
  // Measured above the ground, not above the sea, so the gear also comes down in time at a high
  // airport. The flaps follow the same limit, but stay in while the aircraft stands still.
  const isLow = motion.altitudeM - motion.groundM < GEAR_DOWN_BELOW_M;
  const newYear = Date.UTC(time.getUTCFullYear(), 0);
  // Counted in UTC from the first of January, and split further down into a day and a time of day.
  // 90,000 seconds are day 1 and 3,600 seconds, which is one o'clock on 2 January.
  const secondsOfYear = (time.getTime() - newYear) / 1000;

  // Yes and no are sent as 1 and 0. Fuel shrinks with the time the engines have run, not with the
  // whole flight time: 2,400 kg per hour over 1,800 seconds takes off 1,200 kg.
  return {
    'sim/flightmodel/position/latitude': latitude,
    'sim/flightmodel/position/longitude': longitude,
    'sim/flightmodel/position/elevation': motion.altitudeM,
    'sim/flightmodel/position/y_agl': motion.altitudeM - motion.groundM,
    'sim/flightmodel/position/psi': motion.headingDeg,
    'sim/flightmodel/position/mag_psi': magneticHeading,
    'sim/flightmodel/position/theta': motion.pitchDeg,
    'sim/flightmodel/position/phi': motion.rollDeg,
    'sim/flightmodel/position/Q': 0,
    'sim/flightmodel/position/groundspeed': motion.speedMs,
    'sim/flightmodel/position/indicated_airspeed':
      motion.speedMs * knotsPerMetrePerSecond * Math.sqrt(density),
    'sim/flightmodel/position/true_airspeed': motion.speedMs,
    'sim/flightmodel/position/vh_ind_fpm': verticalSpeedFpm,
    'sim/flightmodel/misc/machno': motion.speedMs / SPEED_OF_SOUND_MS,
    'sim/flightmodel2/misc/gforce_normal': motion.gNormal,
    'sim/flightmodel/failures/onground_any': onGround,
    'sim/flightmodel/failures/onground_all': onGround,
    'sim/cockpit2/controls/gear_handle_down': Number(isLow),
    'sim/cockpit2/controls/flap_ratio': isLow && motion.speedMs > 0 ? 0.5 : 0,
    'sim/cockpit2/controls/parking_brake_ratio': Number(onGround === 1 && motion.speedMs === 0),
    'sim/flightmodel/weight/m_fuel_total':
      type.fuelKg - (type.burnKgPerHour * engineSeconds) / 3600,
    'sim/cockpit2/gauges/indicators/vvi_fpm_pilot': verticalSpeedFpm,
    'sim/cockpit2/gauges/indicators/ground_track_mag_pilot': magneticHeading,
    'sim/weather/aircraft/wind_now_direction_degt': 50,
    'sim/weather/aircraft/wind_now_speed_msc': 5,
    'sim/weather/aircraft/temperature_ambient_deg_c': 12 - 0.0065 * motion.altitudeM,

    'sim/time/total_flight_time_sec': seconds,
    'sim/time/zulu_time_sec': secondsOfYear % 86_400,
    'sim/time/local_date_days': Math.floor(secondsOfYear / 86_400),
    'sim/time/paused': Number(isPaused),
    'sim/time/is_in_replay': 0,

    'sim/aircraft/view/acf_ICAO': bytes(type.icao, 40),
    'sim/aircraft/view/acf_ui_name': bytes(type.name, 250),
    'sim/aircraft/view/acf_tailnum': bytes(type.tailNumber, 40),
    'sim/aircraft/view/acf_livery_path': bytes('', 1024),
    'sim/aircraft/view/acf_size_x': type.wingspanM / 2,
    ...Object.fromEntries(
      CATEGORIES.map((category) => [
        `sim/aircraft2/metadata/${category}`,
        Number(category === type.category),
      ]),
    ),
  };
}

/**
 * The own type's category is sent as 1 and the others as 0, so a client finds each name whatever
 * is flown.
 */
const CATEGORIES = [
  'is_helicopter',
  'is_military',
  'is_cargo',
  'is_airliner',
  'is_glider',
  'is_vtol',
  'is_ultralight',
  'is_seaplane',
  'is_general_aviation',
];

/** The first slot is the own aircraft's. */
function tcasTargets(traffic: TrafficAircraft[]): Record<string, DatarefValue> {
  // One number for each of the 64 slots. Slot 1 reads the first aircraft of the traffic; slot 0
  // and those past the end of the list find none and hold 0, which leaves room for 63.
  const numbers = (read: (aircraft: TrafficAircraft, index: number) => number) =>
    Array.from({ length: TCAS_SLOTS }, (_, slot) => {
      const aircraft = traffic[slot - 1];
      return aircraft ? read(aircraft, slot - 1) : 0;
    });
  // Puts the texts of all slots into one, eight characters for each. The empty text in front keeps
  // the own aircraft's place, so the first callsign begins at character 8, in step with slot 1 of
  // the numbers.
  const texts = (read: (aircraft: TrafficAircraft) => string) =>
    bytes(['', ...traffic.map(read)].map((text) => text.padEnd(8, '\0')).join(''), 8 * TCAS_SLOTS);

  // Traffic is kept in feet and knots but sent in metres and metres per second: 1,000 ft become
  // 304.8 m. Vertical speed stays in feet per minute. The id follows from the place in the list,
  // so an aircraft keeps it only as long as it keeps its place.
  const values = {
    'position/lat': numbers(({ position }) => position.latitude),
    'position/lon': numbers(({ position }) => position.longitude),
    'position/ele': numbers(({ altitudeFt }) => altitudeFt * metresPerFoot),
    'position/psi': numbers(({ headingDeg }) => headingDeg),
    'position/V_msc': numbers(({ speedKt }) => speedKt / knotsPerMetrePerSecond),
    'position/vertical_speed': numbers(({ verticalSpeedFpm }) => verticalSpeedFpm),
    modeS_id: numbers((_aircraft, index) => 0x45_00_01 + index),
    flight_id: texts(({ callsign }) => callsign),
    icao_type: texts(({ icaoType }) => icaoType),
  };
  return Object.fromEntries(
    Object.entries(values).map(([name, value]) => [`sim/cockpit2/tcas/targets/${name}`, value]),
  );
}

/** Texts are sent as bytes, with zeros up to the dataref's length. */
const bytes = (text: string, length: number) =>
  Buffer.from(text.padEnd(length, '\0'), 'latin1').toString('base64');
