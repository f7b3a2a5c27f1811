/*
 * Holds the commands that can be run, each a function that changes the pilot's dials in place.
 * Most come in pairs made from a table of knobs, one up and one down by the same step.
 */
import type { DatarefValue } from '@common/sim/simActions';

const AUTOPILOT = 'sim/cockpit2/autopilot';
const COM1 = 'sim/cockpit2/radios/actuators/com1_frequency_hz_833';
const COM1_STANDBY = 'sim/cockpit2/radios/actuators/com1_standby_frequency_hz_833';
const BAROMETER = 'sim/cockpit2/gauges/actuators/barometer_setting_in_hg_pilot';

/** The knobs that commands turn, and how far. */
const KNOBS: [command: string, dataref: string, step: number][] = [
  ['sim/autopilot/heading', `${AUTOPILOT}/heading_dial_deg_mag_pilot`, 1],
  ['sim/autopilot/altitude', `${AUTOPILOT}/altitude_dial_ft`, 100],
  ['sim/autopilot/airspeed', `${AUTOPILOT}/airspeed_dial_kts_mach`, 1],
  ['sim/autopilot/vertical_speed', `${AUTOPILOT}/vvi_dial_fpm`, 100],
  ['sim/radios/stby_com1_coarse', COM1_STANDBY, 1000],
  ['sim/radios/stby_com1_fine', COM1_STANDBY, 5],
  ['sim/instruments/barometer', BAROMETER, 0.01],
];

type Dials = Map<string, DatarefValue>;

export const COMMANDS: Record<string, (dials: Dials) => void> = {
  // Spelled as the simulator spells it.
  'sim/radios/com1_standy_flip'(dials) {
    // Both are read before either is written, or the second would get back the value just set and
    // the old active frequency would be lost.
    const [active, standby] = [dials.get(COM1), dials.get(COM1_STANDBY)];
    if (standby !== undefined) dials.set(COM1, standby);
    if (active !== undefined) dials.set(COM1_STANDBY, active);
  },
  ...Object.fromEntries(
    KNOBS.flatMap(([command, dataref, step]) => [
      [`${command}_up`, turn(dataref, step)],
      [`${command}_down`, turn(dataref, -step)],
    ]),
  ),
};

/**
 * Makes the command for one direction. From a standby frequency of 124980, coarse up gives 125980
 * and fine down gives 124975.
 */
function turn(dataref: string, step: number) {
  return (dials: Dials) => dials.set(dataref, Number(dials.get(dataref)) + step);
}
