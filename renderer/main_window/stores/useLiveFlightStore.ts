/*
 * Holds three independent things: the flight being recorded, the last landing and a flight played
 * back. Flight events enter through `applyEvent`, which puts a landing in its own slot and passes
 * the others to `liveAfter`, a pure function from the old live state to the new one. A replay is
 * built whole by `startReplay`, with the long gaps taken out of its track, and is then changed
 * through `changeReplay` until `stopReplay` clears it.
 */
import {
  type FlightDetail,
  type FlightEvent,
  type FlightLiveState,
  LONGEST_TRACK_STEP_MS,
  type TrackPoint,
} from '@common/sim/flights';
import type { LandingReport } from '@common/sim/landing';
import { create } from 'zustand';

/** Times faster than the flight was. */
export const REPLAY_SPEEDS = [1, 4, 15, 60] as const;
/**
 * Derived from the list, so a speed added there is allowed here too.
 */
export type ReplaySpeed = (typeof REPLAY_SPEEDS)[number];

export interface ShownLanding {
  flightId: string;
  report: LandingReport;
  /** Milliseconds since 1970. */
  shownAt: number;
}

export interface FlightReplay extends Pick<FlightDetail, 'departure' | 'arrival'> {
  flightId: string;
  /** Without the time in which nothing was recorded. */
  track: TrackPoint[];
  landings: LandingReport[];
  /**
   * On the shortened clock of `track`, not on that of the recording.
   */
  cursorMs: number;
  /** It began as a look at the whole flight. */
  isOverview: boolean;
  playing: boolean;
  speed: ReplaySpeed;
  /** The camera stays on the aircraft. */
  follow: boolean;
}

export interface LiveFlightState {
  live: FlightLiveState;
  landing: ShownLanding | null;
  replay: FlightReplay | null;

  setLive: (live: FlightLiveState) => void;
  applyEvent: (event: FlightEvent) => void;
  dismissLanding: () => void;
  startReplay: (flight: FlightDetail, options?: { playing?: boolean }) => void;
  stopReplay: () => void;
  setReplayCursor: (cursorMs: number) => void;
  setReplayPlaying: (playing: boolean) => void;
  setReplaySpeed: (speed: ReplaySpeed) => void;
  setReplayFollow: (follow: boolean) => void;
}

/** The flight that is being recorded, the last landing, and the flight that is played back. */
export const useLiveFlightStore = create<LiveFlightState>()((set) => {
  // Without a replay it returns the same state, so nobody is notified and no half-filled replay
  // comes into being.
  const changeReplay = (changes: Partial<FlightReplay>) =>
    set((state) => (state.replay ? { replay: { ...state.replay, ...changes } } : state));

  return {
    live: { flight: null, phase: 'preflight', track: [] },
    landing: null,
    replay: null,

    setLive: (live) => set({ live }),
    // A landing is shown whichever flight it belongs to; it is not compared with the live one.
    applyEvent: (event) =>
      event.type === 'landing'
        ? set({
            landing: { flightId: event.flightId, report: event.report, shownAt: Date.now() },
          })
        : set(({ live }) => ({ live: liveAfter(live, event) })),
    dismissLanding: () => set({ landing: null }),

    // Replaces a running replay and goes back to speed 4 with the camera following. The cursor may
    // use the uncut track, because the first point is never shifted. `isOverview` is settled here,
    // and pressing play later does not change it.
    startReplay: (
      { id, track, landings, startedAt, departure, arrival },
      { playing = false } = {},
    ) =>
      set({
        replay: {
          flightId: id,
          departure,
          arrival,
          track: withoutWaits(track),
          landings,
          cursorMs: track[0]?.[0] ?? startedAt,
          isOverview: !playing,
          playing,
          speed: 4,
          follow: true,
        },
      }),
    stopReplay: () => set({ replay: null }),
    setReplayCursor: (cursorMs) => changeReplay({ cursorMs }),
    setReplayPlaying: (playing) => changeReplay({ playing }),
    setReplaySpeed: (speed) => changeReplay({ speed }),
    setReplayFollow: (follow) => changeReplay({ follow }),
  };
});

/** Nobody wants to see an aircraft stand for as long as it was not recorded. */
function withoutWaits(track: readonly TrackPoint[]): TrackPoint[] {
  // Grows along the track, since each cut moves all later points too. This relies on `map` going
  // through the points in order.
  let skippedMs = 0;
  return track.map(([at, ...rest], index) => {
    // Compares recorded times, not shortened ones. The first point has no predecessor and gets a
    // step of 0.
    const stepMs = at - (track[index - 1]?.[0] ?? at);
    // Just the part above the limit is skipped. A shorter step adds 0, so it cannot give back time
    // that was cut before.
    skippedMs += Math.max(0, stepMs - LONGEST_TRACK_STEP_MS);
    return [at - skippedMs, ...rest];
  });
}

/** Events of another flight than the live one change nothing. */
function liveAfter(
  live: FlightLiveState,
  event: Exclude<FlightEvent, { type: 'landing' }>,
): FlightLiveState {
  // With no live flight this compares with undefined, so no id matches.
  const isLive = (id: string) => id === live.flight?.id;
  switch (event.type) {
    case 'flightStarted':
      // Takes over from whatever flight was live, and starts with an empty track.
      return { flight: event.flight, phase: 'taxi-out', track: [] };
    case 'phase':
      return { ...live, phase: event.phase };
    case 'track':
      // The points are appended in the order of arrival, without sorting or removal of duplicates.
      return isLive(event.flightId) ? { ...live, track: [...live.track, ...event.points] } : live;
    case 'flightUpdated':
      return isLive(event.flight.id) ? { ...live, flight: event.flight } : live;
    case 'flightEnded':
      // The ended flight stays in `live` with its track until another start or `setLive` replaces
      // it.
      return isLive(event.flight.id) ? { ...live, flight: event.flight, phase: 'parked' } : live;
  }
}
