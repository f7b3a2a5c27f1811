import { isLoadedByXPlane, tankPercentages } from '@app/stores/launch/aircraftLoad';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { chooseAircraft } from './chooseAircraft';

/**
 * Sets the flight up with the plan's aircraft, where one of its type is installed, and the plan's fuel.
 * What the pilot has chosen since then stays. So does the aircraft that is set up, where the plan only
 * assumes another.
 */
export function equipForPlan(installed: readonly ScannedAircraft[]): void {
  const { plannedLoad, equippedFlight, planPick, seenPick, selectedAircraft } =
    useLaunchStore.getState();
  if (!plannedLoad) return;
  const { flight, aircraftType, isBriefing, blockFuelLbs } = plannedLoad;
  const isOfType = ({ icao }: ScannedAircraft) => icao.trim().toUpperCase() === aircraftType;

  const isNew = flight !== equippedFlight;
  const isPicked = isBriefing ? isNew : planPick !== null && planPick !== seenPick;
  if (isPicked || (isNew && !selectedAircraft)) {
    const planned = latestOf(installed.filter(isOfType));
    if (planned) chooseAircraft(planned);
  }
  // The fuel of the flight before is nothing for this one.
  if (isNew) useLaunchStore.setState({ equippedFlight: flight, isFuelChosen: false });

  const { selectedAircraft: aircraft, isFuelChosen } = useLaunchStore.getState();
  if (!aircraft || !isOfType(aircraft) || blockFuelLbs === null) return;
  if (isFuelChosen || isLoadedByXPlane(aircraft)) return;
  useLaunchStore.setState({ tankPercentages: tankPercentages(aircraft, blockFuelLbs) });
}

/** The one that the pilot has flown last, of several that are of one type. */
function latestOf(aircraft: readonly ScannedAircraft[]): ScannedAircraft | undefined {
  const { selectedAircraftPath, logbook, favorites } = useLaunchStore.getState();
  const known = [selectedAircraftPath, ...logbook.map((one) => one.aircraftPath), ...favorites];
  const path = known.find((one) => aircraft.some((candidate) => candidate.path === one));
  return aircraft.find((one) => one.path === path) ?? aircraft[0];
}
