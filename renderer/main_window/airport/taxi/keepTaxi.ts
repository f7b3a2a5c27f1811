import { toOwnshipPosition } from '@app/stores/ownshipPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { msSince } from '@common/async/msSince';
import { greatCircleNm } from '@common/geo/greatCircle';
import type { XPlaneState } from '@common/sim/xplaneState';
import { guidanceRoutes } from './guidance/followedRoute';
import { type KeptTaxi, useKeptTaxiStore } from './useKeptTaxiStore';
import { useTaxiGuidanceStore } from './useTaxiGuidanceStore';

/** After a longer break, the simulator is on another flight. */
const MAX_BREAK_MS = 10 * 60_000;
/** On the same flight, the aircraft is at most so much farther away than its speed explains. */
const MAX_JUMP_NM = 2;
const NOTE_EVERY_MS = 10_000;
const HOUR_MS = 3_600_000;

/**
 * Keeps the chosen stand and the taxi routes for the next page, and brings them back to a page that
 * is loaded in the middle of a flight. Answers how to stop.
 */
export function keepTaxi(): () => void {
  const before = useKeptTaxiStore.getState();
  let seen: KeptTaxi['seen'] = null;

  function keep(): void {
    if (!seen) return;
    const { departure, arrival, going } = useTaxiGuidanceStore.getState();
    useKeptTaxiStore.setState({ departure, arrival, going, stand: chosenStand(), seen });
  }

  function followAircraft(aircraft: XPlaneState | null): void {
    const at = Date.now();
    const place = toOwnshipPosition(aircraft);
    if (!place || aircraft?.onGround === undefined) return;
    // A launch has put the aircraft elsewhere, where the next page is to find it.
    const hasJumped = seen && greatCircleNm(seen, place) > MAX_JUMP_NM;
    if (seen && !hasJumped && msSince(seen.at, at) < NOTE_EVERY_MS) return;
    const { latitude, longitude, groundspeed } = place;
    const now = { latitude, longitude, at };
    if (!seen && isSameFlight(before.seen, now, groundspeed)) {
      // A departure that was planned after the take-off is that of the next flight.
      const isFlown = !aircraft.onGround && before.going === 'departure';
      bringBack(isFlown ? { ...before, departure: null } : before);
    }
    seen = now;
    keep();
  }

  const ends = [
    useXPlaneStateStore.subscribe(({ state }) => followAircraft(state)),
    useTaxiGuidanceStore.subscribe(keep),
    useAppStore.subscribe(keep),
  ];
  return () => {
    for (const end of ends) end();
  };
}

function isSameFlight(
  before: KeptTaxi['seen'],
  now: NonNullable<KeptTaxi['seen']>,
  groundspeedKt: number,
): boolean {
  if (!before) return false;
  const breakMs = msSince(before.at, now.at);
  const reachNm = MAX_JUMP_NM + (groundspeedKt * breakMs) / HOUR_MS;
  return breakMs < MAX_BREAK_MS && greatCircleNm(before, now) < reachNm;
}

/** What the pilot has chosen on this page already stays. */
function bringBack({ stand, ...kept }: KeptTaxi): void {
  const guidance = useTaxiGuidanceStore.getState();
  const app = useAppStore.getState();
  if (guidanceRoutes(guidance).length > 0 || chosenStand()) return;
  guidance.setRoutes(kept);
  const { homeIcao } = useSettingsStore.getState().airports;
  if (!stand || (app.selectedICAO !== null && app.selectedICAO !== homeIcao)) return;
  app.requestSelectAirport(stand.icao);
  app.requestStartGate(stand.icao, stand.index);
}

function chosenStand(): KeptTaxi['stand'] {
  const { startPosition: start, pendingStartGate } = useAppStore.getState();
  return start?.type === 'ramp' ? { icao: start.airport, index: start.index } : pendingStartGate;
}
