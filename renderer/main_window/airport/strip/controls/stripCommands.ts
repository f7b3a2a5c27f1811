import type { FlightStripReadout } from '@app/stores/settings/flightStripReadouts';

export type AdjustableReadout = Exclude<FlightStripReadout, 'attitude' | 'wind'>;

/** A knob of the cockpit by the commands that turn it. */
interface Knob {
  up: string;
  down: string;
  /** Its outer ring, where it has one. */
  coarseUp?: string;
  coarseDown?: string;
}

/** X-Plane's own commands, which serve most aircraft. */
const STANDARD_KNOBS: Record<AdjustableReadout, Knob> = {
  speed: { up: 'sim/autopilot/airspeed_up', down: 'sim/autopilot/airspeed_down' },
  altitude: { up: 'sim/autopilot/altitude_up', down: 'sim/autopilot/altitude_down' },
  verticalSpeed: {
    up: 'sim/autopilot/vertical_speed_up',
    down: 'sim/autopilot/vertical_speed_down',
  },
  heading: { up: 'sim/autopilot/heading_up', down: 'sim/autopilot/heading_down' },
  com1: {
    up: 'sim/radios/stby_com1_fine_up',
    down: 'sim/radios/stby_com1_fine_down',
    coarseUp: 'sim/radios/stby_com1_coarse_up',
    coarseDown: 'sim/radios/stby_com1_coarse_down',
  },
  qnh: { up: 'sim/instruments/barometer_up', down: 'sim/instruments/barometer_down' },
};

/** Spelled as the simulator spells it. */
export const COM1_SWAP = 'sim/radios/com1_standy_flip';

export interface StripAircraft {
  icaoType: string;
  aircraftName: string;
}

/** An add-on aircraft whose knobs listen to commands of their own. */
export interface CommandProfile {
  id: string;
  fits: (aircraft: StripAircraft) => boolean;
  /** Other makers build the same type: only with this one is it the aircraft that is meant. */
  signature: string;
  knobs: Partial<Record<AdjustableReadout, Knob>>;
}

const rotary = (name: string): Knob => ({
  up: `1-sim/command/${name}_rotary+`,
  down: `1-sim/command/${name}_rotary-`,
});

const COMMAND_PROFILES: readonly CommandProfile[] = [
  {
    id: 'ff777',
    fits: ({ icaoType }) => /^B77[2-9LW]$/i.test(icaoType),
    signature: '1-sim/command/mcpAltRotary_rotary+',
    knobs: {
      speed: rotary('mcpSpdRotary'),
      altitude: rotary('mcpAltRotary'),
      verticalSpeed: rotary('mcpVsRotary'),
      heading: rotary('mcpHdgRotary'),
      qnh: rotary('cptHsiBaroRotary'),
    },
  },
  {
    id: 'b738mod',
    fits: ({ icaoType, aircraftName }) => /^B738$/i.test(icaoType) && /800X/i.test(aircraftName),
    signature: 'laminar/B738/autopilot/altitude_up',
    knobs: {
      altitude: {
        up: 'laminar/B738/autopilot/altitude_up',
        down: 'laminar/B738/autopilot/altitude_dn',
      },
      heading: {
        up: 'laminar/B738/autopilot/heading_up',
        down: 'laminar/B738/autopilot/heading_dn',
      },
      qnh: { up: 'laminar/B738/pilot/barometer_up', down: 'laminar/B738/pilot/barometer_down' },
    },
  },
];

/** The profile of the aircraft; null where X-Plane's own commands serve. */
export async function detectCommandProfile(
  aircraft: StripAircraft,
  commandExists: (name: string) => Promise<boolean>,
): Promise<CommandProfile | null> {
  for (const profile of COMMAND_PROFILES) {
    if (profile.fits(aircraft) && (await commandExists(profile.signature))) return profile;
  }
  return null;
}

export const isAdjustable = (readout: FlightStripReadout): readout is AdjustableReadout =>
  readout in STANDARD_KNOBS;

/** Up for a positive direction. */
export function stripCommandFor(
  readout: AdjustableReadout,
  direction: number,
  isCoarse: boolean,
  profile: CommandProfile | null,
): string {
  const {
    up,
    down,
    coarseUp = up,
    coarseDown = down,
  } = profile?.knobs[readout] ?? STANDARD_KNOBS[readout];
  if (direction > 0) return isCoarse ? coarseUp : up;
  return isCoarse ? coarseDown : down;
}
