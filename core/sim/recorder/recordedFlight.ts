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
  appendTrack(id: string, points: TrackPoint[]): void;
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

export const isNamed = ({ icao, name }: AircraftHint) => Boolean(icao || name);

/** The flight that goes on: tells the logbook and the pages what becomes of it. */
export function createRecordedFlight(
  /** The store holds the same record, so that the logbook shows the flight as it is by now. */
  flight: FlightRecord,
  { store, emit, nearestAirport, airportsNear, logger, now }: RecordedFlightDeps,
) {
  const { id } = flight;
  const track = createFlightTrack(flight, handOver, now);
  let airTimeMs = 0;

  function handOver(points: TrackPoint[]): void {
    store.appendTrack(id, points);
    emit({ type: 'track', flightId: id, points });
  }

  function countTime(until: number): void {
    flight.blockTimeSec = Math.max(0, Math.round((until - flight.startedAt) / 1000));
    flight.airTimeSec = Math.round(airTimeMs / 1000);
  }

  function save(): void {
    store.save(flight);
    emit({ type: 'flightUpdated', flight: structuredClone(flight) });
  }

  store.begin(flight);
  emit({ type: 'flightStarted', flight: structuredClone(flight) });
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
      if (!frame.isOnGround) airTimeMs += flownMs;
      countTime(frame.at);
      track.follow(frame);
    },

    /** Answers whether the flight takes the name: it keeps the one that it has. */
    nameAircraft(found: AircraftHint): boolean {
      if (!isNamed(found) || isNamed(flight.aircraft)) return false;
      const { icao, name, livery } = found;
      flight.aircraft = { icao, name, livery };
      save();
      return true;
    },

    land(report: LandingReport): void {
      const { lat, lon, headingDeg, touchdownRateFpm, peakG } = report;
      const touchdown = { latitude: lat, longitude: lon, headingDeg };
      const runway = matchRunway(touchdown, airportsNear(lat, lon));
      report.runway = runway;
      flight.landing = report;
      flight.landingCount++;
      flight.arrival = runway
        ? { icao: runway.icao, name: runway.airportName }
        : nearestAirport(lat, lon);
      store.appendLanding(id, report);
      emit({ type: 'landing', flightId: id, report });
      save();
      const where = runway ? ` on ${runway.icao} ${runway.runway}` : '';
      logger.tracker.info(`Landing ${touchdownRateFpm} fpm, ${peakG.toFixed(2)} g${where}`);
    },

    end(status: 'complete' | 'aborted', last: RecorderFrame | null): void {
      track.flush();
      const endedAt = last?.at ?? now();
      flight.endedAt = endedAt;
      countTime(endedAt);
      flight.fuelEndKg = last?.fuelKg ?? null;
      flight.status = flight.pointCount < 2 ? 'aborted' : status;
      if (last?.isOnGround) {
        flight.arrival ??= nearestAirport(last.position.latitude, last.position.longitude);
      }
      store.finish(flight);
      emit({ type: 'flightEnded', flight: structuredClone(flight) });
      const { distanceNm, blockTimeSec, landingCount } = flight;
      logger.tracker.info(
        `Flight ${id} ${flight.status}: ${distanceNm.toFixed(0)} nm, ${blockTimeSec}s block, ${landingCount} landing(s)`,
      );
    },
  };
}
