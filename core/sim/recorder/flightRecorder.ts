import { createTimer, type Delay } from '@common/async/timer';
import type { Position } from '@common/geo/position';
import type { AircraftHint, FlightLiveState } from '@common/sim/flights';
import { newFlight } from '../flights/newFlight';
import { createBlockTimes } from './blockTimes';
import { createFlightClock } from './flightClock';
import { createFlightPhases, type FlightBoundary } from './flightPhases';
import { createLandingDetector } from './landingDetector';
import { createLaunchedAircraft } from './launchedAircraft';
import { mergeAircraft } from './mergeAircraft';
import {
  createRecordedFlight,
  type RecordedFlight,
  type RecordedFlightDeps,
} from './recordedFlight';
import type { RecorderSink } from './recorderDatarefs';
import { createFrameSampler, isFlown, type RecorderFrame } from './recorderFrame';

const LOST_AFTER_MS = 60_000;

export interface FlightRecorderDeps extends RecordedFlightDeps {
  /** Asks the simulator which aircraft is flown. */
  readAircraft(): Promise<AircraftHint | null>;
  /** To the nearest one that is known; infinitely far where none is. */
  metresToStand(position: Position): number;
  delay: Delay;
}

export type FlightRecorder = ReturnType<typeof createFlightRecorder>;

/**
 * Writes the logbook by itself: hears whatever the simulator sends, and finds the flights and
 * landings in it.
 */
export function createFlightRecorder(deps: FlightRecorderDeps) {
  const { nearestAirport, readAircraft, logger, delay, now } = deps;
  const sampler = createFrameSampler(now);
  const launched = createLaunchedAircraft();
  let isEnabled = true;
  let flight: RecordedFlight | null = null;
  /** The flight that came to its end here. Taxiing on soon is part of it, and flying on is not. */
  let lastFlight: RecordedFlight | null = null;
  /** How far the last flight's clock is behind that of the next. */
  let lastBehindMs = 0;
  /** The pilot has deleted the flight that goes on. */
  let isDropped = false;

  let phases = createFlightPhases(deps.metresToStand);
  let landings = createLandingDetector();
  let blockTimes = createBlockTimes();
  let clock = createFlightClock();
  let lastFrame: RecorderFrame | null = null;

  function forgetSimulator(): void {
    phases = createFlightPhases(deps.metresToStand);
    landings = createLandingDetector();
    blockTimes = createBlockTimes();
    clock = createFlightClock();
    lastFrame = null;
  }

  const lost = createTimer(delay, () => {
    breakOff();
    forgetSimulator();
    sampler.reset();
  });

  function process(heard: RecorderFrame): void {
    const phaseBefore = phases.current();
    const boundary = phases.push(heard, isOtherAircraft());
    if (boundary) cross[boundary](heard);

    const flownMs = clock.pass(heard);
    // While it stands between flights, the computer's clock holds.
    if (!flight && !blockTimes.offBlocks()) lastBehindMs += clock.catchUp();
    const frame = { ...heard, at: clock.timeOf(heard) };
    const isLoaded = lastFrame !== null && frame.simTimeS < lastFrame.simTimeS;
    if (isFlown(frame)) {
      blockTimes.push(frame);
      // It goes on with an aircraft that is much like the last, but for its paint perhaps.
      if (flight && isLoaded) void nameAircraft(flight);
      if (phases.isAirborne()) takeOff();
      flight?.follow(frame, flownMs);
    }
    const phase = phases.current();
    if (flight && phase !== phaseBefore) deps.emit({ type: 'phase', flightId: flight.id, phase });
    watchLanding(frame);
    lastFrame = frame;
  }

  const cross: Record<FlightBoundary, (frame: RecorderFrame) => void> = {
    flightStart(frame) {
      lastFlight = null;
      startFlight(frame);
    },
    flightEnd: () => endFlight('complete'),
    flightLeft() {
      endFlight('complete');
      landings = createLandingDetector();
      blockTimes = createBlockTimes();
    },
    // Only a take-off will tell that this is another flight.
    flightResumed: startFlight,
  };

  function takeOff(): void {
    flight?.leaveGround();
    launched.takeOff();
    if (!lastFlight) return;
    lastFlight = null;
    if (flight) announce(flight);
  }

  function watchLanding(frame: RecorderFrame): void {
    const begunBefore = landings.begun();
    const landed = landings.push(frame);
    if (landed) flight?.land(landed);
    const begun = landings.begun();
    if (begun && begun !== begunBefore) flight?.touchDown(begun);
  }

  /** Whether what was launched and loaded is something else than what flew. */
  function isOtherAircraft(): boolean {
    const flown = flight?.aircraft().icao;
    const loaded = launched.loaded()?.icao;
    return Boolean(flown && loaded && loaded !== flown);
  }

  /** Until it takes off, it may be the last flight that goes on, and is shown with all of its way. */
  function lookAt(shown: RecordedFlight) {
    const { flight, track } = shown.live();
    return { flight, track: [...(lastFlight?.live().track ?? []), ...track] };
  }

  function announce(started: RecordedFlight): void {
    const { flight, track } = lookAt(started);
    deps.emit({ type: 'flightStarted', flight });
    deps.emit({ type: 'track', flightId: flight.id, points: track });
  }

  function startFlight(frame: RecorderFrame): void {
    const start = blockTimes.offBlocks() ?? frame;
    const { latitude, longitude } = start.position;
    const started = createRecordedFlight(
      {
        ...newFlight(start.at),
        departure: start.isOnGround ? nearestAirport(latitude, longitude) : null,
        fuelStartKg: start.fuelKg,
      },
      deps,
    );
    announce(started);
    started.follow(start, 0);
    flight = started;
    void nameAircraft(started);
  }

  async function nameAircraft(named: RecordedFlight): Promise<void> {
    const known = launched.loaded();
    const told = await readAircraft().catch((error: unknown) => {
      logger.tracker.warn('The aircraft is not known', error);
      return null;
    });
    const aircraft = mergeAircraft(told, known);
    // Another one may fly by now.
    if (aircraft && named === flight) named.nameAircraft(aircraft);
  }

  /** It ended with the aircraft's last stop, if that stands, or else where it was last heard of. */
  function endFlight(status: 'complete' | 'aborted'): void {
    // What it has flown is no part of the next one.
    if (isDropped) blockTimes = createBlockTimes();
    isDropped = false;
    if (!flight) return;
    // The aircraft may have touched down a moment ago.
    const landing = landings.finish();
    if (landing) flight.land(landing);
    const ended = flight;
    flight = null;
    const last = blockTimes.stopped() ?? lastFrame;
    ended.end(status, last);
    if (ended.hasFlown()) {
      lastFlight = ended;
      lastBehindMs = 0;
    } else lastFlight?.taxiOn(ended.live().track, last, lastBehindMs);
    blockTimes = createBlockTimes();
  }

  /** Ends the flight where the simulator was last heard of. */
  function breakOff(): void {
    endFlight(phases.current() === 'parked' ? 'complete' : 'aborted');
  }

  const sink: RecorderSink = {
    onDataref(name, value) {
      lost.stop();
      const frame = sampler.update(name, value);
      if (!frame) return;
      launched.follow(frame);
      if (isEnabled) process(frame);
    },
    onConnectionChange(isConnected) {
      if (!isConnected && flight) lost.start(LOST_AFTER_MS);
    },
    isRecording: () => flight !== null,
  };

  return {
    sink,

    liveState(): FlightLiveState {
      const phase = phases.current();
      return { phase, ...(flight ? lookAt(flight) : { flight: null, track: [] }) };
    },

    /** Recording can be switched on in mid-flight, too. */
    setEnabled(next: boolean): void {
      if (next === isEnabled) return;
      isEnabled = next;
      endFlight('aborted');
      forgetSimulator();
    },

    /** Names the aircraft of the next flight, as far as the simulator doesn't. */
    setAircraftHint: launched.launch,

    /** Ends the recording of a flight that the pilot has deleted. */
    discard(id: string): void {
      if (flight?.id !== id) return;
      flight.drop();
      flight = null;
      isDropped = true;
    },

    stop(): void {
      lost.stop();
      breakOff();
    },
  };
}
