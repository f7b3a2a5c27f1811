import { chosenForPlan, useLaunchStore } from '@app/stores/launch/useLaunchStore';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';

/** For the list. A second press on an aircraft must not unload what the pilot has put into it. */
export function chooseAircraft(aircraft: ScannedAircraft): void {
  const { selectedAircraft, selectAircraft } = useLaunchStore.getState();
  if (aircraft.path === selectedAircraft?.path) useLaunchStore.setState(chosenForPlan);
  else selectAircraft(aircraft);
}
