/*
 * Reads the launch store once into a plain record, which has no livery and no payload stations
 * while no aircraft is selected.
 */
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';

/** What the next flight is set up with. */
export function launchSummary() {
  const setup = useLaunchStore.getState();
  const { selectedAircraft: aircraft, weatherConfig: weather } = setup;
  // Payload weights are found by a station's place in the aircraft's list; a station without an
  // entry counts as 0 lbs.
  return {
    aircraft: aircraft?.name ?? null,
    livery: aircraft && setup.selectedLivery,
    fuel_percent_by_tank: setup.tankPercentages,
    payload_stations: (aircraft?.payloadStations ?? []).map(({ name, maxWeight }, station) => ({
      name,
      lbs: setup.payloadWeights[station] ?? 0,
      max_lbs: maxWeight,
    })),
    weather: weather.mode === 'preset' ? weather.preset : weather.mode,
    use_real_time: setup.useRealWorldTime,
    hour: setup.timeOfDay,
    cold_and_dark: setup.coldAndDark,
  };
}
