import type { OnlinePilot } from '@app/stores/onlineRecords';
import { useMapStore } from '@app/stores/useMapStore';
import { usePilotsOnMap } from './usePilotsOnMap';

/** The online pilot that is picked on the map, for as long as they are there. */
export function useSelectedPilot(): OnlinePilot | undefined {
  const pilots = usePilotsOnMap();
  const selection = useMapStore((state) => state.networkSelection);
  return pilots.find(({ network, id }) => network === selection?.network && id === selection.id);
}
