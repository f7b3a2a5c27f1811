import type { MapCommand } from '@app/stores/mapCommand';
import { useAppStore } from '@app/stores/useAppStore';
import { sleep } from '@common/async/withTimeout';
import { waitUntil } from './waitUntil';

const LIMIT_MS = 5_000;
/** On a slow connection, or with an aircraft on the map that never stands still. */
const REST_LIMIT_MS = 12_000;

const isMapFree = () => useAppStore.getState().pendingMapCommand === null;

/** Whether the map has taken the command. It takes one at a time, and assistants send several. */
export async function askMap(command: MapCommand): Promise<boolean> {
  if (!(await waitUntil(isMapFree, LIMIT_MS))) return false;
  useAppStore.getState().requestMapCommand(command);
  return waitUntil(isMapFree, LIMIT_MS);
}

/** Waits until the map has come to where it goes, and drawn all that belongs there. */
export async function mapAtRest(): Promise<void> {
  const { promise, resolve } = Promise.withResolvers<void>();
  await askMap({ kind: 'tellAtRest', tell: resolve });
  await Promise.race([promise, sleep(REST_LIMIT_MS)]);
}
