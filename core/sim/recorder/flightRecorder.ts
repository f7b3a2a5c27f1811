import { createTimer, type Delay } from '@common/async/timer';
import type { AircraftHint, FlightLiveState } from '@common/sim/flights';
import { newFlight } from '../flights/newFlight';
import { createFlightPhases } from './flightPhases';
import { createFlownTime } from './flownTime';
import { createLandingDetector } from './landingDetector';
import { createLiftOffFinder } from './liftOff';
import {
  createRecordedFlight,
  isNamed,
  type RecordedFlight,
  type RecordedFlightDeps,
} from './recordedFlight';
import { RECORDER_DATAREFS, type RecorderSink } from './recorderDatarefs';
import { createFrameSampler, isFlown, type RecorderFrame } from './recorderFrame';

const LOST_AFTER_MS = 60_000;
const PAUSES = new Set<string>([RECORDER_DATAREFS.paused, RECORDER_DATAREFS.replay]);

export interface FlightRecorderDeps extends RecordedFlightDeps {
  /** Asks the simulator which aircraft is flown. */
  readAircraft(): Promise<AircraftHint | null>;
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
  let isEnabled = true;
  let flight: RecordedFlight | null = null;
  /** Names the aircraft of the next flight. */
  let hint: AircraftHint | null = null;

  let phases = createFlightPhases();
  let landings = createLandingDetector();
  let liftOff = createLiftOffFinder();
  let flownTime = createFlownTime();
  let lastFrame: RecorderFrame | null = null;

  function forgetSimulator(): void {
    phases = createFlightPhases();
    landings = createLandingDetector();
    liftOff = createLiftOffFinder();
    flownTime = createFlownTime();
    lastFrame = null;
  }

  const lost = createTimer(delay, () => {
    breakOff();
    forgetSimulator();
    sampler.reset();
  });

  function process(frame: RecorderFrame): void {
    const phaseBefore = phases.current();
    for (const boundary of phases.push(frame, awaitsOtherAircraft())) {
      if (boundary === 'flightStart') startFlight(frame);
      if (boundary === 'flightEnd') endFlight('complete', frame);
      if (boundary === 'flightLeft') {
        endFlight('complete');
        landings = createLandingDetector();
        liftOff = createLiftOffFinder();
      }
    }
    const phase = phases.current();
    if (flight && phase !== phaseBefore) deps.emit({ type: 'phase', flightId: flight.id, phase });

    if (isFlown(frame)) {
      liftOff.push(frame);
      const flownMs = flownTime.pass(frame);
      flight?.follow(frame, flownMs);
    } else {
      flownTime.interrupt();
    }
    const landing = landings.push(frame);
    if (landing) flight?.land(landing);
    lastFrame = frame;
  }

  /** Whether the pilot has launched something else than what flies. */
  function awaitsOtherAircraft(): boolean {
    const flown = flight?.aircraft().icao;
    return Boolean(flown && hint?.icao && hint.icao !== flown);
  }

  function startFlight(frame: RecorderFrame): void {
    const begun = newFlight(frame.at);
    const place = liftOff.placeBefore(frame);
    const started = createRecordedFlight(
      {
        ...begun,
        aircraft: hint ?? begun.aircraft,
        departure: place && nearestAirport(place.latitude, place.longitude),
        fuelStartKg: frame.fuelKg,
      },
      deps,
    );
    flight = started;
    hint = null;
    if (!isNamed(started.aircraft())) void lookUpAircraft(started);
  }

  async function lookUpAircraft(asked: RecordedFlight): Promise<void> {
    try {
      const found = await readAircraft();
      if (found && asked === flight) asked.nameAircraft(found);
    } catch (error) {
      logger.tracker.warn('The aircraft is not known', error);
    }
  }

  function endFlight(status: 'complete' | 'aborted', last = lastFrame): void {
    if (!flight) return;
    // The aircraft may have touched down a moment ago.
    const landing = landings.finish();
    if (landing) flight.land(landing);
    const ended = flight;
    flight = null;
    ended.end(status, last);
  }

  /** Ends the flight where the simulator was last heard of. */
  function breakOff(): void {
    endFlight(phases.current() === 'parked' ? 'complete' : 'aborted');
  }

  const sink: RecorderSink = {
    onDataref(name, value) {
      lost.stop();
      if (PAUSES.has(name) && value !== 0) flownTime.interrupt();
      const frame = sampler.update(name, value);
      if (frame && isEnabled) process(frame);
    },
    onConnectionChange(isConnected) {
      if (!isConnected && flight) lost.start(LOST_AFTER_MS);
    },
    isRecording: () => flight !== null,
  };

  return {
    sink,

    liveState(): FlightLiveState {
      return { flight: null, track: [], ...flight?.live(), phase: phases.current() };
    },

    /** Recording can be switched on in mid-flight, too. */
    setEnabled(next: boolean): void {
      if (next === isEnabled) return;
      isEnabled = next;
      endFlight('aborted');
      forgetSimulator();
    },

    /** Names the flight's aircraft where it is unknown, else the next flight's. */
    setAircraftHint(next: AircraftHint | null): void {
      if (!next || !flight?.nameAircraft(next)) hint = next;
    },

    stop(): void {
      lost.stop();
      breakOff();
    },
  };
}
