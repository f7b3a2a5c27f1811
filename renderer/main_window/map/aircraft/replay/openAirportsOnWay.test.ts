/*
 * Moves an aircraft along an invented flight and checks which airport is selected after each
 * place. `openAlong` takes over each pending selection at once, so the next call finds that
 * airport open.
 */
import { useAppStore } from '@app/stores/useAppStore';
import type { FlightReplay } from '@app/stores/useLiveFlightStore';
import type { LandingReport } from '@common/sim/landing';
import { beforeEach, expect, test } from 'vitest';
import { openAirportsOnWay } from './openAirportsOnWay';

const landingAt = (lat: number, icao?: string) =>
  ({ lat, lon: 9, runway: icao ? { icao } : null }) as LandingReport;
/** North from EKAA by a touch-and-go at EKBB to the helipad of EKCC. */
const replay = {
  isOverview: false,
  track: [[0, 50, 9, 0, 0, 0, 0, 0]],
  departure: { icao: 'EKAA', name: '' },
  arrival: { icao: 'EKCC', name: '' },
  landings: [landingAt(51, 'EKBB'), landingAt(52)],
} as unknown as FlightReplay;

/**
 * A degree of latitude is 60 NM: 50.9 is 6 NM from EKBB and within reach, 50.5 is 30 NM away and
 * not.
 */
const at = (latitude: number) => ({ latitude, longitude: 9 });
/** The airport that is open after each of these places, as if it opened at once. */
function openAlong(flown: FlightReplay, latitudes: number[], middle?: number): (string | null)[] {
  const openNear = openAirportsOnWay(flown);
  return latitudes.map((latitude) => {
    // Without `middle` the map goes along with the aircraft.
    openNear(at(latitude), at(middle ?? latitude));
    const { pendingAirportSelectionIcao, selectedICAO } = useAppStore.getState();
    const next = pendingAirportSelectionIcao ?? selectedICAO;
    useAppStore.setState({ selectedICAO: next, pendingAirportSelectionIcao: null });
    return next;
  });
}

beforeEach(() => useAppStore.setState({ selectedICAO: 'EKAA', pendingAirportSelectionIcao: null }));

test('a replay opens each airport of its flight as it comes there, also when it is taken back', () => {
  // The landing at 52 has no runway but is the last one, so it takes the arrival's EKCC.
  const way = [50, 50.5, 50.9, 51.5, 52, 50];
  expect(openAlong(replay, way)).toEqual(['EKAA', 'EKAA', 'EKBB', 'EKBB', 'EKCC', 'EKAA']);
});

test('what began as a look at the landing opens the departure once the aircraft moves there', () => {
  useAppStore.setState({ selectedICAO: 'EKCC' });
  // An overview begins with the last airport as passed, so 52 requests nothing.
  expect(openAlong({ ...replay, isOverview: true }, [52, 50])).toEqual(['EKCC', 'EKAA']);
});

test('an airport stays that the pilot has opened, or looks at while the aircraft lands elsewhere', () => {
  // The map's middle stays 60 NM or more from both landings.
  expect(openAlong(replay, [51, 52], 50)).toEqual(['EKAA', 'EKAA']);
  // EKZZ isn't on this flight, so it counts as the pilot's choice.
  useAppStore.setState({ selectedICAO: 'EKZZ' });
  expect(openAlong(replay, [51, 52])).toEqual(['EKZZ', 'EKZZ']);
});
