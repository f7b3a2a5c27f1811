import type {
  AircraftHint,
  FlightAirport,
  FlightEvent,
  FlightRecord,
  TrackPoint,
} from '@common/sim/flights';
import type { LandingReport } from '@common/sim/landing';
import type { Logger } from '@core/logging/logger';
import { createFlightTrack } from './flightTrack';
import { type AirportRunways, matchRunway } from './matchRunway';
import type { RecorderFrame } from './recorderFrame';

/** Keeps flights. What it can't write at once it writes later, so the recorder never waits. */
export interface FlightKeeper {
  begin(flight: FlightRecord): void;
  save(flight: FlightRecord): void;
  finish(flight: FlightRecord): void;
  /** Whether it still has the flight as it was handed over: the pilot can change or delete it. */
  holds(flight: FlightRecord): boolean;
  appendTrack(id: string, points: TrackPoint[]): void;
  /** One that is told again takes its own place. */
  appendLanding(id: string, report: LandingReport): void;
}

export interface RecordedFlightDeps {
  store: FlightKeeper;
  emit(event: FlightEvent): void;
  nearestAirport(latitude: number, longitude: number): FlightAirport | null;
  airportsNear(latitude: number, longitude: number): AirportRunways[];
  logger: Pick<Logger, 'tracker'>;
  now(): number;
}

export type RecordedFlight = ReturnType<typeof createRecordedFlight>;

/**
 * The flight that goes on: tells the logbook and the pages what becomes of it. What never leaves the
 * ground does not come into the logbook.
 */
export function createRecordedFlight(
  /** The store holds the same record, so that the logbook shows the flight as it is by now. */
  flight: FlightRecord,
  { store, emit, nearestAirport, airportsNear, logger, now }: RecordedFlightDeps,
) {
  const { id } = flight;
  const track = createFlightTrack(flight, handOver);
  /** Since it left the ground. */
  let isInLogbook = false;
  let airTimeMs = 0;

  function handOver(points: TrackPoint[]): void {
    if (isInLogbook) store.appendTrack(id, points);
    emit({ type: 'track', flightId: id, points });
  }

  function countTime(until: number): void {
    flight.blockTimeSec = Math.max(0, Math.round((until - flight.startedAt) / 1000));
    flight.airTimeSec = Math.round(airTimeMs / 1000);
  }

  function save(): void {
    if (isInLogbook) store.save(flight);
    emit({ type: 'flightUpdated', flight: structuredClone(flight) });
  }

  function end(status: 'complete' | 'aborted', last: RecorderFrame | null): void {
    track.flush();
    const endedAt = last?.at ?? now();
    flight.endedAt = endedAt;
    countTime(endedAt);
    const fuelKg = last?.fuelKg ?? null;
    // Who taxis on after the end may have refuelled there, for the next flight.
    const isRefuelled = flight.fuelEndKg !== null && (fuelKg ?? 0) > flight.fuelEndKg;
    if (!isRefuelled) flight.fuelEndKg = fuelKg;
    flight.status = isInLogbook && flight.pointCount >= 2 ? status : 'aborted';
    if (last?.isOnGround) {
      flight.arrival ??= nearestAirport(last.position.latitude, last.position.longitude);
    }
    if (isInLogbook) store.finish(flight);
    emit({ type: 'flightEnded', flight: structuredClone(flight) });
    const { distanceNm, blockTimeSec, landingCount } = flight;
    logger.tracker.info(
      `Flight ${id} ${flight.status}: ${distanceNm.toFixed(0)} nm, ${blockTimeSec}s block, ${landingCount} landing(s)`,
    );
  }

  const from = flight.departure ? ` at ${flight.departure.icao}` : '';
  logger.tracker.info(`Flight ${id} started${from}`);

  return {
    id,
    aircraft: () => flight.aircraft,

    live() {
      // Who asks gets every point now, and only later ones by events.
      track.flush();
      return { flight: structuredClone(flight), track: track.points() };
    },

    follow(frame: RecorderFrame, flownMs: number): void {
      // What is filled up before the take-off is for this flight.
      const isRefuelled = !isInLogbook && (frame.fuelKg ?? 0) > (flight.fuelStartKg ?? 0);
      if (isRefuelled) flight.fuelStartKg = frame.fuelKg;
      if (!frame.isOnGround) airTimeMs += flownMs;
      countTime(frame.at);
      track.follow(frame);
    },

    leaveGround(): void {
      if (isInLogbook) return;
      track.flush();
      isInLogbook = true;
      store.begin(flight);
      store.appendTrack(id, track.points());
      emit({ type: 'flightUpdated', flight: structuredClone(flight) });
    },

    nameAircraft({ icao, name, livery }: AircraftHint): void {
      flight.aircraft = { icao, name, livery };
      save();
    },

    /** Writes down at once what may be cut short before it can be told. */
    touchDown(report: LandingReport): void {
      const { lat, lon, headingDeg } = report;
      const touchdown = { latitude: lat, longitude: lon, headingDeg };
      report.runway = matchRunway(touchdown, airportsNear(lat, lon));
      store.appendLanding(id, report);
    },

    land(report: LandingReport): void {
      const { lat, lon, runway, touchdownRateFpm, peakG } = report;
      flight.landing = report;
      flight.landingCount++;
      flight.arrival = runway
        ? { icao: runway.icao, name: runway.airportName }
        : nearestAirport(lat, lon);
      store.appendLanding(id, report);
      // Whoever hears of the landing knows by then where it was.
      save();
      emit({ type: 'landing', flightId: id, report });
      const rate = touchdownRateFpm === null ? 'unseen' : `${touchdownRateFpm} fpm`;
      const where = runway ? ` on ${runway.icao} ${runway.runway}` : '';
      logger.tracker.info(`Landing ${rate}, ${peakG.toFixed(2)} g${where}`);
    },

    end,

    /** The pilot has deleted it. */
    drop(): void {
      isInLogbook = false;
      end('aborted', null);
    },

    hasFlown: () => isInLogbook,

    /**
     * The way on from a stop that seemed to be the last, unless the logbook has the flight no more. It
     * was told by a clock that is so far ahead.
     */
    taxiOn(points: readonly TrackPoint[], last: RecorderFrame | null, aheadMs: number): void {
      if (!store.holds(flight)) return;
      track.add(points.map(([at, ...rest]) => [at - aheadMs, ...rest]));
      const status = flight.status === 'complete' ? 'complete' : 'aborted';
      end(status, last && { ...last, at: last.at - aheadMs });
    },
  };
}
