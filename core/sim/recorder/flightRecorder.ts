import { createTimer, type Delay } from '@common/async/timer';
import type {
  AircraftHint,
  FlightAirport,
  FlightEvent,
  FlightLiveState,
  FlightRecord,
  TrackPoint,
} from '@common/sim/flights';
import type { LandingReport } from '@common/sim/landing';
import type { Logger } from '@core/logging/logger';
import { newFlight } from '../flights/newFlight';
import { createFlightPhases } from './flightPhases';
import { countTrackPoint, trackPointAt } from './flightTotals';
import { createLandingDetector } from './landingDetector';
import { type AirportRunways, matchRunway } from './matchRunway';
import { RECORDER_DATAREFS, type RecorderSink } from './recorderDatarefs';
import { createFrameSampler, isFlown, type RecorderFrame } from './recorderFrame';

const POINT_EVERY_S = 1;
const FLUSH_EVERY_MS = 1000;
const LOST_AFTER_MS = 60_000;
/** Who flies but stood on the ground so short a time ago has lifted off from there. */
const LIFT_OFF_S = 3;

const PAUSES = new Set<string>([RECORDER_DATAREFS.paused, RECORDER_DATAREFS.replay]);
const isNamed = ({ icao, name }: AircraftHint) => Boolean(icao || name);

/** Keeps flights. What it can't write at once it writes later, so the recorder never waits. */
export interface FlightKeeper {
  begin(flight: FlightRecord): void;
  save(flight: FlightRecord): void;
  finish(flight: FlightRecord): void;
  appendTrack(id: string, points: TrackPoint[]): void;
  appendLanding(id: string, report: LandingReport): void;
}

export interface FlightRecorderDeps {
  store: FlightKeeper;
  emit(event: FlightEvent): void;
  nearestAirport(latitude: number, longitude: number): FlightAirport | null;
  airportsNear(latitude: number, longitude: number): AirportRunways[];
  /** Asks the simulator which aircraft is flown. */
  readAircraft(): Promise<AircraftHint | null>;
  logger: Pick<Logger, 'tracker'>;
  delay: Delay;
  now(): number;
}

export type FlightRecorder = ReturnType<typeof createFlightRecorder>;

/**
 * Writes the logbook by itself: hears whatever the simulator sends, and finds the flights and
 * landings in it.
 */
export function createFlightRecorder({
  store,
  emit,
  nearestAirport,
  airportsNear,
  readAircraft,
  logger,
  delay,
  now,
}: FlightRecorderDeps) {
  const sampler = createFrameSampler(now);
  let phases = createFlightPhases();
  let landings = createLandingDetector();
  let isEnabled = true;
  /** Names the aircraft of the next flight. */
  let hint: AircraftHint | null = null;

  /** The store holds the same record, so that the logbook shows the flight as it is by now. */
  let flight: FlightRecord | null = null;
  let track: TrackPoint[] = [];
  let pending: TrackPoint[] = [];
  let lastPointS = Number.NEGATIVE_INFINITY;
  let lastFlushAt = 0;
  let airTimeMs = 0;

  let lastFrame: RecorderFrame | null = null;
  let lastGroundFrame: RecorderFrame | null = null;
  /** Null while the simulator is paused: it sends no frames then that would tell. */
  let flownUntil: number | null = null;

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
        lastGroundFrame = null;
      }
    }
    const phase = phases.current();
    if (flight && phase !== phaseBefore) emit({ type: 'phase', flightId: flight.id, phase });

    if (isFlown(frame)) follow(frame);
    else flownUntil = null;
    const landing = landings.push(frame);
    if (landing) recordLanding(landing);
    lastFrame = frame;
  }

  /** Whether the pilot has launched something else than what flies. */
  function awaitsOtherAircraft(): boolean {
    const flown = flight?.aircraft.icao;
    return Boolean(flown && hint?.icao && hint.icao !== flown);
  }

  function follow(frame: RecorderFrame): void {
    const { at, simTimeS, isOnGround } = frame;
    // The clock goes back when another flight is loaded.
    if (simTimeS < lastPointS) lastPointS = Number.NEGATIVE_INFINITY;
    if (flownUntil !== null && !isOnGround) airTimeMs += Math.max(0, at - flownUntil);
    flownUntil = at;
    if (isOnGround) lastGroundFrame = frame;
    if (!flight) return;
    if (simTimeS - lastPointS >= POINT_EVERY_S) addPoint(flight, frame);
    // The computer's clock can be set back, too.
    if (Math.abs(at - lastFlushAt) >= FLUSH_EVERY_MS) flushPoints();
  }

  function addPoint(flight: FlightRecord, frame: RecorderFrame): void {
    const point = trackPointAt(frame);
    countTrackPoint(flight, point, track.at(-1));
    track.push(point);
    pending.push(point);
    lastPointS = frame.simTimeS;
  }

  function flushPoints(): void {
    lastFlushAt = now();
    if (!flight || pending.length === 0) return;
    const points = pending;
    pending = [];
    store.appendTrack(flight.id, points);
    emit({ type: 'track', flightId: flight.id, points });
  }

  function startFlight(frame: RecorderFrame): void {
    const begun = newFlight(frame.at);
    const started: FlightRecord = {
      ...begun,
      aircraft: hint ?? begun.aircraft,
      departure: departureOf(frame),
      fuelStartKg: frame.fuelKg,
    };
    flight = started;
    hint = null;
    track = [];
    pending = [];
    airTimeMs = 0;
    lastFlushAt = frame.at;
    store.begin(started);
    emit({ type: 'flightStarted', flight: structuredClone(started) });
    const from = started.departure ? ` at ${started.departure.icao}` : '';
    logger.tracker.info(`Flight ${started.id} started${from}`);
    addPoint(started, frame);
    if (!isNamed(started.aircraft)) void lookUpAircraft(started);
  }

  function departureOf(frame: RecorderFrame): FlightAirport | null {
    // A helicopter is in the air before anything tells that it flies.
    const sinceGroundS = frame.simTimeS - (lastGroundFrame?.simTimeS ?? Number.NEGATIVE_INFINITY);
    const hasLiftedOff = sinceGroundS >= 0 && sinceGroundS < LIFT_OFF_S;
    const start = frame.isOnGround ? frame : hasLiftedOff && lastGroundFrame;
    return start ? airportAt(start) : null;
  }

  const airportAt = ({ position }: RecorderFrame) =>
    nearestAirport(position.latitude, position.longitude);

  async function lookUpAircraft(asked: FlightRecord): Promise<void> {
    try {
      const found = await readAircraft();
      if (found && isNamed(found) && !isNamed(asked.aircraft)) nameAircraft(asked, found);
    } catch (error) {
      logger.tracker.warn('The aircraft is not known', error);
    }
  }

  function nameAircraft(named: FlightRecord, { icao, name, livery }: AircraftHint): void {
    if (named !== flight) return;
    named.aircraft = { icao, name, livery };
    saveSummary(named);
  }

  function saveSummary(changed: FlightRecord): void {
    store.save(changed);
    emit({ type: 'flightUpdated', flight: structuredClone(changed) });
  }

  function recordLanding(report: LandingReport): void {
    if (!flight) return;
    const { lat, lon, headingDeg, touchdownRateFpm, peakG } = report;
    const touchdown = { latitude: lat, longitude: lon, headingDeg };
    const runway = matchRunway(touchdown, airportsNear(lat, lon));
    report.runway = runway;
    flight.landing = report;
    flight.landingCount++;
    flight.arrival = runway
      ? { icao: runway.icao, name: runway.airportName }
      : nearestAirport(lat, lon);
    store.appendLanding(flight.id, report);
    emit({ type: 'landing', flightId: flight.id, report });
    saveSummary(flight);
    const where = runway ? ` on ${runway.icao} ${runway.runway}` : '';
    logger.tracker.info(`Landing ${touchdownRateFpm} fpm, ${peakG.toFixed(2)} g${where}`);
  }

  function endFlight(status: 'complete' | 'aborted', closing = lastFrame): void {
    if (!flight) return;
    flushPoints();
    const ended = flight;
    const endedAt = closing?.at ?? now();
    ended.endedAt = endedAt;
    ended.blockTimeSec = Math.max(0, Math.round((endedAt - ended.startedAt) / 1000));
    ended.airTimeSec = Math.round(airTimeMs / 1000);
    ended.fuelEndKg = closing?.fuelKg ?? null;
    ended.status = ended.pointCount < 2 ? 'aborted' : status;
    if (closing?.isOnGround) ended.arrival ??= airportAt(closing);
    flight = null;
    track = [];
    store.finish(ended);
    emit({ type: 'flightEnded', flight: structuredClone(ended) });
    logger.tracker.info(
      `Flight ${ended.id} ${ended.status}: ${ended.distanceNm.toFixed(0)} nm, ${ended.blockTimeSec}s block, ${ended.landingCount} landing(s)`,
    );
  }

  /** Ends the flight where the simulator was last heard of. */
  function breakOff(): void {
    endFlight(phases.current() === 'parked' ? 'complete' : 'aborted');
  }

  function forgetSimulator(): void {
    phases = createFlightPhases();
    landings = createLandingDetector();
    lastFrame = null;
    lastGroundFrame = null;
    flownUntil = null;
  }

  const sink: RecorderSink = {
    onDataref(name, value) {
      lost.stop();
      if (PAUSES.has(name) && value !== 0) flownUntil = null;
      const frame = sampler.update(name, value);
      if (frame && isEnabled) process(frame);
    },
    onConnectionChange(isConnected) {
      if (!isConnected && flight) lost.start(LOST_AFTER_MS);
    },
  };

  return {
    sink,

    liveState(): FlightLiveState {
      // Who asks gets every point now, and only later ones by events.
      flushPoints();
      return { flight: structuredClone(flight), phase: phases.current(), track: [...track] };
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
      if (flight && next && isNamed(next) && !isNamed(flight.aircraft)) nameAircraft(flight, next);
      else hint = next;
    },

    stop(): void {
      lost.stop();
      breakOff();
    },
  };
}
