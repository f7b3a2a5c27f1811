/*
 * Runs the real flight recorder against a made-up clock, so that tests can fly for hours without
 * waiting. Values reach it either from frames that a test made up or from the sample simulator's
 * own flight, and both ways go through the same sender. Time, timers and the recorder's clock move
 * together, and what the recorder emits or stores is gathered for the test to look at.
 */
import { createTestDelay } from '@common/async/testDelay';
import type { AircraftHint, FlightEvent, FlightRecord, TrackPoint } from '@common/sim/flights';
import type { DatarefValue } from '@common/sim/simActions';
import { createTestLogger } from '@core/logging/testLogger';
import { globalAirfields } from '../../../dev/sampleInstallation/airfields/airfields';
import { aptDatFile } from '../../../dev/sampleInstallation/airfields/aptDat';
import { readOwnFlight } from '../../../dev/simulator/world/datarefs';
import { createOwnFlight } from '../../../dev/simulator/world/ownFlight';
import type { PlannedFlight } from '../../../dev/simulator/world/plannedFlight';
import { createNearbyAirports } from '../flights/nearbyAirports';
import { createFlightRecorder } from './flightRecorder';
import type { FlightKeeper } from './recordedFlight';
import { RECORDER_DATAREFS } from './recorderDatarefs';
import type { RecorderFrame } from './recorderFrame';

/** How often the simulator tells what changed. */
const TICK_S = 0.1;
/**
 * Bounds flyToEnd, so that a flight that never ends fails the test instead of looping on.
 */
const LONGEST_FLIGHT_S = 7200;
const MORNING = Date.UTC(2026, 4, 1, 8);

const sampleAirports = {
  getAirportsInBounds: (south: number, north: number, west: number, east: number) =>
    globalAirfields
      .map(({ icao, name, position }) => ({ icao, name, ...position }))
      .filter(({ latitude }) => latitude >= south && latitude <= north)
      .filter(({ longitude }) => longitude >= west && longitude <= east),
  getAirportData(icao: string) {
    const data = aptDatFile(globalAirfields.filter((airfield) => airfield.icao === icao));
    return { data, sourceFile: '' };
  },
};

/** The recorder in a simulator whose time passes as fast as it can be worked out. */
export function createRecorderInFlight(store?: FlightKeeper) {
  const events: FlightEvent[] = [];
  // This and the tracks are filled by the built-in store only; they stay empty when a test brings
  // its own.
  const flights = new Map<string, FlightRecord>();
  const tracks = new Map<string, TrackPoint[]>();
  const timers = createTestDelay();
  const logger = createTestLogger();
  const ownFlight = createOwnFlight();
  let now = MORNING;
  let aircraft: AircraftHint | null = null;
  // Keeps the record itself and not a copy, so later changes to it show here too.
  const keep = (flight: FlightRecord) => void flights.set(flight.id, flight);
  const trackOf = (id = '') => tracks.get(id) ?? [];

  const recorder = createFlightRecorder({
    ...createNearbyAirports(sampleAirports, logger),
    store: store ?? {
      begin: keep,
      save: keep,
      finish: keep,
      // Compares by identity: a copy with the same id does not count as held.
      holds: (flight) => flights.get(flight.id) === flight,
      appendTrack: (id, points) => void tracks.set(id, [...trackOf(id), ...points]),
      appendLanding: () => undefined,
    },
    emit: (event) => events.push(event),
    // Read at the time of the call, so loadAircraft affects later calls only. The answer comes as
    // a promise, so a test has to let it settle.
    readAircraft: async () => aircraft,
    logger,
    delay: timers.delay,
    now: () => now,
  });

  /** The simulator sends what changed, and the stream hands its clock over last. */
  const sent = new Map<string, DatarefValue>();
  function send(values: Record<string, DatarefValue>): void {
    const clock = RECORDER_DATAREFS.flightTime;
    const names = Object.values(RECORDER_DATAREFS).filter((name) => name !== clock);
    // The clock must come last, since its tick makes the frame: whatever followed it would show up
    // one frame late.
    for (const name of [...names, clock]) {
      const value = values[name];
      // An unchanged clock is not sent either, so two frames in a row with the same time make only
      // one tick.
      if (typeof value !== 'number' || sent.get(name) === value) continue;
      sent.set(name, value);
      recorder.sink.onDataref(name, value);
    }
  }

  /** Tells of a flight that is made up, from now on. */
  function tell(frames: readonly RecorderFrame[]): void {
    const beganAt = now;
    for (const frame of frames) {
      // Frame times count from the start of this call. With frames at 0 and 100 ms, the first
      // passes no time and the second 0.1 s. They must come in order, or the clock would run
      // backwards.
      pass((beganAt + frame.at - now) / 1000);
      send(datarefsOf(frame));
    }
  }

  function pass(seconds: number): void {
    // Moved before the timers, so that what they set off reads the time at the end of the step.
    now += 1000 * seconds;
    timers.pass(1000 * seconds);
  }

  function fly(seconds: number, until = () => false): void {
    for (let left = seconds; left > 0 && !until(); left -= TICK_S) {
      // The aircraft and the clock move first, so the values sent are those at the end of the
      // step.
      ownFlight.advance(TICK_S);
      pass(TICK_S);
      const own = ownFlight.now();
      send(readOwnFlight({ own, isPaused: false, time: new Date(now) }));
    }
  }

  return {
    recorder,
    events,
    log: logger.lines,
    /** The newest last. */
    flights: () => [...flights.values()],
    trackOf,
    phases: () => events.flatMap((event) => (event.type === 'phase' ? [event.phase] : [])),
    motion: () => ownFlight.now().motion,
    loadAircraft(next: AircraftHint | null): void {
      aircraft = next;
    },
    pass,
    tell,

    /** Begins another flight, as if the pilot had loaded it. */
    load: (planned: PlannedFlight) => ownFlight.start(planned),
    fly,
    /** Flies on until the recorder says that a flight has ended. */
    flyToEnd(): void {
      const ends = () => events.filter(({ type }) => type === 'flightEnded').length;
      // Flights that ended earlier are in the events too, so only a rise in the count ends the
      // loop.
      const before = ends();
      fly(LONGEST_FLIGHT_S, () => ends() > before);
      if (ends() === before) throw new Error('The flight does not end');
    },
    // The flight clock is not sent in between, so the pause itself brings no new tick; only timers
    // and the time of day go on.
    pause(seconds: number): void {
      send({ [RECORDER_DATAREFS.paused]: 1 });
      pass(seconds);
      send({ [RECORDER_DATAREFS.paused]: 0 });
    },
  };
}

/**
 * Carries only part of a frame: pause, vertical speed, g-load, pitch and roll are left out, so
 * setting them in a frame for tell has no effect. Unknown fuel is not sent, and a value sent
 * earlier then still holds.
 */
const datarefsOf = (frame: RecorderFrame) => ({
  [RECORDER_DATAREFS.flightTime]: frame.simTimeS,
  [RECORDER_DATAREFS.latitude]: frame.position.latitude,
  [RECORDER_DATAREFS.longitude]: frame.position.longitude,
  [RECORDER_DATAREFS.elevation]: frame.altitudeM,
  [RECORDER_DATAREFS.agl]: frame.heightM,
  [RECORDER_DATAREFS.groundspeed]: frame.speedMs,
  [RECORDER_DATAREFS.heading]: frame.headingDeg,
  [RECORDER_DATAREFS.onGroundAny]: Number(frame.isOnGround),
  [RECORDER_DATAREFS.onGroundAll]: Number(frame.isAllOnGround),
  [RECORDER_DATAREFS.replay]: Number(frame.isReplay),
  ...(frame.fuelKg !== null && { [RECORDER_DATAREFS.fuelTotal]: frame.fuelKg }),
});
