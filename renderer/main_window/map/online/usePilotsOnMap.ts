import type { OnlinePilot } from '@app/stores/onlineRecords';
import { useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { useOnlineNetwork } from './useOnlineNetwork';

const NOBODY: OnlinePilot[] = [];

/** The online pilots, of whom none was there when the flight was flown that is played back. */
export function usePilotsOnMap(): OnlinePilot[] {
  const { pilots } = useOnlineNetwork();
  return useLiveFlightStore(({ replay }) => replay === null) ? pilots : NOBODY;
}
