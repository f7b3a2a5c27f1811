import type { XPlaneState } from '@common/sim/xplaneState';

type TargetField = 'apAltitude' | 'apHeading' | 'apAirspeed' | 'apVerticalSpeed';

/** An aircraft whose autopilot targets stand in datarefs of its own, not in the simulator's. */
export interface AircraftOverlay {
  id: string;
  matches: (aircraft: Pick<XPlaneState, 'icaoType' | 'aircraftName'>) => boolean;
  targets: [field: TargetField, dataref: string][];
  /** Whether the speed target is a Mach number. */
  isMach: string;
  /** Whether the panel shows a vertical speed at all. */
  vsOpen: string;
}

const FF777_PANEL = '1-sim/output/mcp';

const AIRCRAFT_OVERLAYS: AircraftOverlay[] = [
  {
    id: 'ff777',
    matches: ({ icaoType = '' }) => /^B77([2-9]|L|W)$/i.test(icaoType),
    targets: [
      ['apAltitude', `${FF777_PANEL}/alt`],
      ['apHeading', `${FF777_PANEL}/hdg`],
      ['apAirspeed', `${FF777_PANEL}/spd`],
      ['apVerticalSpeed', `${FF777_PANEL}/vs`],
    ],
    isMach: `${FF777_PANEL}/isMachTrg`,
    vsOpen: `${FF777_PANEL}/isVsOpen`,
  },
];

export const findOverlay = (aircraft: XPlaneState): AircraftOverlay | null =>
  AIRCRAFT_OVERLAYS.find(({ matches }) => matches(aircraft)) ?? null;

export const overlayDatarefs = ({ targets, isMach, vsOpen }: AircraftOverlay): string[] => [
  ...targets.map(([, dataref]) => dataref),
  isMach,
  vsOpen,
];
