import { useScannedAircraftList } from '@app/queries/useScannedAircraftList';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useEffect } from 'react';

/**
 * Looks up the aircraft of the flight that is set up, of which only the path is kept from one start to
 * the next: a plan needs its class and its weights before the pilot has opened that screen.
 */
export function useSetupAircraft(isWanted: boolean): void {
  const path = useLaunchStore((state) => state.selectedAircraftPath);
  const isKnown = useLaunchStore((state) => state.selectedAircraft !== null);
  const { data: installed } = useScannedAircraftList(isWanted && path !== null && !isKnown);
  useEffect(() => {
    const aircraft = isKnown ? null : installed?.find((one) => one.path === path);
    if (aircraft) useLaunchStore.getState().hydrateAircraft(aircraft);
  }, [path, isKnown, installed]);
}
