/*
 * Turns the raw collision-warning datarefs into a list of other aircraft. Each dataref is a column
 * and the slot is the row, so one aircraft is put together by reading the same index from all nine
 * lists. Only the position decides whether a slot counts; other details that are absent become 0
 * or an empty text.
 */
import type { SimTrafficTarget } from '@common/sim/simTraffic';
import { unitConstants } from '@common/units/unitConstants';
import { decodeTextSlots } from './datarefText';
import type { DatarefValues } from './xplaneState';

const SLOTS = 64;
const TEXT_SLOT_BYTES = 8;

const tcas = (name: string) => `sim/cockpit2/tcas/targets/${name}`;
const LATITUDES = tcas('position/lat');
const LONGITUDES = tcas('position/lon');
const ELEVATIONS = tcas('position/ele');
const HEADINGS = tcas('position/psi');
const SPEEDS = tcas('position/V_msc');
const VERTICAL_SPEEDS = tcas('position/vertical_speed');
const MODE_S_IDS = tcas('modeS_id');
const FLIGHT_IDS = tcas('flight_id');
const ICAO_TYPES = tcas('icao_type');

/** What the simulator's collision warning knows of other aircraft: each a list with 64 slots. */
export const TCAS_DATAREFS: string[] = [
  LATITUDES,
  LONGITUDES,
  ELEVATIONS,
  HEADINGS,
  SPEEDS,
  VERTICAL_SPEEDS,
  MODE_S_IDS,
  FLIGHT_IDS,
  ICAO_TYPES,
];

export function buildTrafficTargets(values: DatarefValues): SimTrafficTarget[] {
  // A dataref that has not arrived yet gives an empty list, so its field falls back to the default
  // in each target.
  const numbers = (name: string) => {
    const list = values.get(name);
    return Array.isArray(list) ? list : [];
  };
  const texts = (name: string) => {
    const bytes = values.get(name);
    return typeof bytes === 'string' ? decodeTextSlots(bytes, SLOTS, TEXT_SLOT_BYTES) : [];
  };

  const latitudes = numbers(LATITUDES);
  const longitudes = numbers(LONGITUDES);
  const elevations = numbers(ELEVATIONS);
  const headings = numbers(HEADINGS);
  const speeds = numbers(SPEEDS);
  const verticalSpeeds = numbers(VERTICAL_SPEEDS);
  const modeSIds = numbers(MODE_S_IDS);
  const callsigns = texts(FLIGHT_IDS);
  const icaoTypes = texts(ICAO_TYPES);

  const targets: SimTrafficTarget[] = [];
  // The shorter position list sets the limit: 10 latitudes and 64 longitudes give slots 1 to 9,
  // and no latitudes give no targets.
  const end = Math.min(SLOTS, latitudes.length, longitudes.length);
  // The first slot is the own aircraft.
  for (let slot = 1; slot < end; slot++) {
    const latitude = latitudes[slot] ?? 0;
    const longitude = longitudes[slot] ?? 0;
    // Exactly 0/0 means an empty slot, and so do gaps in both lists. Latitude 0 with longitude 10
    // is kept.
    if (latitude === 0 && longitude === 0) continue;
    targets.push({
      slot,
      modeS: modeSIds[slot] ?? 0,
      callsign: callsigns[slot] ?? '',
      icaoType: icaoTypes[slot] ?? '',
      latitude,
      longitude,
      altitudeFt: (elevations[slot] ?? 0) * unitConstants.feetPerMetre,
      headingDeg: headings[slot] ?? 0,
      groundspeedKt: (speeds[slot] ?? 0) * unitConstants.knotsPerMetrePerSecond,
      verticalSpeedFpm: verticalSpeeds[slot] ?? 0,
    });
  }
  return targets;
}
