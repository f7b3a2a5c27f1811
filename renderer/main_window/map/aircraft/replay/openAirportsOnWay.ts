import { useAppStore } from '@app/stores/useAppStore';
import type { FlightReplay } from '@app/stores/useLiveFlightStore';
import { greatCircleNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';

/** Far enough for a large airport to be drawn before a fast replay is there. */
const NEAR_NM = 10;

interface AirportOnWay extends Position {
  icao: string;
}

/**
 * Answers what opens the flight's own airports as the aircraft comes to them, if the map is there too.
 * One that the pilot has opened meanwhile stays.
 */
export function openAirportsOnWay(replay: FlightReplay) {
  const airports = airportsOnWay(replay);
  // The logbook has opened the one that the replay begins with.
  let passed = airports.at(replay.isOverview ? -1 : 0)?.icao;

  return (aircraft: Position, middle: Position): void => {
    const near = airports
      .filter((airport) => greatCircleNm(airport, aircraft) < NEAR_NM)
      .toSorted((one, other) => greatCircleNm(one, aircraft) - greatCircleNm(other, aircraft))[0];
    if (!near || near.icao === passed || greatCircleNm(near, middle) > NEAR_NM) return;
    passed = near.icao;
    const { selectedICAO, requestSelectAirport } = useAppStore.getState();
    const isOpenedByPilot =
      selectedICAO !== null && !airports.some(({ icao }) => icao === selectedICAO);
    if (!isOpenedByPilot) requestSelectAirport(near.icao, { keepsView: true });
  };
}

/** Of a landing off the runways, only the last one's airport is known. */
function airportsOnWay({ track, landings, departure, arrival }: FlightReplay): AirportOnWay[] {
  const [, latitude = 0, longitude = 0] = track[0] ?? [];
  return [
    { icao: departure?.icao, latitude, longitude },
    ...landings.map(({ runway, lat, lon }, index) => ({
      icao: runway?.icao ?? (index === landings.length - 1 ? arrival?.icao : undefined),
      latitude: lat,
      longitude: lon,
    })),
  ].filter((airport): airport is AirportOnWay => airport.icao !== undefined);
}
