/*
 * Reports the latest values received from X-Plane as one record with units in many of its key
 * names. Unknown values are given as null instead of being left out. Values that have stopped
 * arriving are still reported, but marked as outdated.
 */
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { type AssistantCommands, answer, refuse } from '../commandResult';
import { rounded } from '../records/rounded';

export const simulatorCommands = {
  get_aircraft_state() {
    const { connected, state, isSilent } = useXPlaneStateStore.getState();
    // Both are needed: a connection may be there before the first state is.
    if (!connected || !state) {
      return refuse('X-Plane is not connected, so there is no live data.');
    }
    // The texts use || so that an empty name becomes null as well. Flags and plain numbers use ??,
    // which keeps false and 0: an aircraft in the air reports on_ground false, not null. The
    // autopilot's airspeed is a Mach number or not according to airspeed_is_mach beside it. When
    // isSilent is false, the last spread adds no key.
    return answer({
      aircraft: state.aircraftName || null,
      type: state.icaoType || null,
      tail_number: state.tailNumber || null,
      latitude: state.latitude ?? null,
      longitude: state.longitude ?? null,
      altitude_msl_ft: rounded(state.altitudeMSL),
      altitude_agl_ft: rounded(state.altitudeAGL),
      on_ground: state.onGround ?? null,
      heading_true_deg: rounded(state.heading),
      heading_magnetic_deg: rounded(state.magneticHeading),
      indicated_airspeed_kt: rounded(state.indicatedAirspeed),
      true_airspeed_kt: rounded(state.trueAirspeed),
      groundspeed_kt: rounded(state.groundspeed),
      mach: rounded(state.mach, 3),
      vertical_speed_fpm: rounded(state.verticalSpeed),
      pitch_deg: rounded(state.pitch, 1),
      roll_deg: rounded(state.roll, 1),
      wind_direction_deg: rounded(state.windDirection),
      wind_speed_kt: rounded(state.windSpeed),
      outside_air_temp_c: rounded(state.oat),
      fuel_kg: rounded(state.fuelKg),
      gear_down: state.gearDown ?? null,
      flaps: state.flaps ?? null,
      parking_brake: state.parkingBrake ?? null,
      autopilot: {
        altitude_ft: state.apAltitude ?? null,
        heading_magnetic_deg: state.apHeading ?? null,
        airspeed: state.apAirspeed ?? null,
        airspeed_is_mach: state.apAirspeedIsMach ?? null,
        vertical_speed_fpm: state.apVerticalSpeed ?? null,
      },
      com1_khz: state.com1Frequency ?? null,
      altimeter_inhg: state.baroSettingInHg ?? null,
      ...(isSilent && { outdated: 'X-Plane has stopped sending; these are its last values.' }),
    });
  },
} satisfies Partial<AssistantCommands>;
