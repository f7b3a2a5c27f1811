import type { OnlinePilot } from '@app/stores/onlineRecords';
import { useMapStore } from '@app/stores/useMapStore';
import { useOnlineNetwork } from './useOnlineNetwork';

/** The online pilot that is picked on the map, for as long as the network has them. */
export function useSelectedPilot(): OnlinePilot | undefined {
  const { pilots } = useOnlineNetwork();
  const selection = useMapStore((state) => state.networkSelection);
  return pilots.find(({ network, id }) => network === selection?.network && id === selection.id);
}
