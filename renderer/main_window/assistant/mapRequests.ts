import type { MapCommand } from '@app/stores/mapCommand';
import { useAppStore } from '@app/stores/useAppStore';
import { waitUntil } from './waitUntil';

const LIMIT_MS = 5_000;

const isMapFree = () => useAppStore.getState().pendingMapCommand === null;

/** Whether the map has taken the command. It takes one at a time, and assistants send several. */
export async function askMap(command: MapCommand): Promise<boolean> {
  if (!(await waitUntil(isMapFree, LIMIT_MS))) return false;
  useAppStore.getState().requestMapCommand(command);
  return waitUntil(isMapFree, LIMIT_MS);
}
