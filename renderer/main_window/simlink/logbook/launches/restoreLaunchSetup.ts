import { type LaunchHistoryEntry, useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useAppStore } from '@app/stores/useAppStore';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';

/**
 * Sets the next flight up like an earlier one, and opens the launch dialog with it. Where its
 * aircraft is not installed any more the chosen one stays, and the answer is false.
 */
export function restoreLaunchSetup(
  entry: LaunchHistoryEntry,
  installed: readonly ScannedAircraft[],
): boolean {
  const aircraft = installed.find(({ path }) => path === entry.aircraftPath);
  if (aircraft) restoreAircraft(entry, aircraft);

  const launch = useLaunchStore.getState();
  launch.setWeatherConfig(entry.weatherConfig);
  launch.setTimeOfDay(entry.timeOfDay);
  launch.setUseRealWorldTime(entry.useRealWorldTime);
  launch.setColdAndDark(entry.coldAndDark);

  const app = useAppStore.getState();
  app.setStartPosition(entry.startPosition);
  app.closeLogbook();
  app.setShowLaunchDialog(true);
  return aircraft !== undefined;
}

/** An aircraft that has changed since then keeps what it is loaded with by itself. */
function restoreAircraft(entry: LaunchHistoryEntry, aircraft: ScannedAircraft): void {
  const { livery, tankPercentages, payloadWeights } = entry;
  const { selectAircraft, setSelectedLivery, setTankPercentage, setPayloadWeight } =
    useLaunchStore.getState();
  selectAircraft(aircraft);
  if (aircraft.liveries.some(({ name }) => name === livery)) setSelectedLivery(livery);
  if (tankPercentages.length === aircraft.tankNames.length) {
    for (const [index, percent] of tankPercentages.entries()) setTankPercentage(index, percent);
  }
  if (payloadWeights.length === aircraft.payloadStations.length) {
    for (const [index, weightLb] of payloadWeights.entries()) setPayloadWeight(index, weightLb);
  }
}
