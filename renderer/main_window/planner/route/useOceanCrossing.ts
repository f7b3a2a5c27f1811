import { useOceanicTracks } from '@app/planner/map/natTracks/useOceanicTracks';
import type { NatTrackFeed } from '@common/plan/natTracks';
import { natTrackDirection, type TrackDirection } from '@common/plan/trackDirection';
import { usePlanBuilderStore } from '../usePlanBuilderStore';

interface OceanCrossing {
  /** Which way the plan crosses the North Atlantic; null when it doesn't. */
  crossing: TrackDirection | null;
  natFeed: NatTrackFeed | undefined;
}

/** The tracks of the ocean that the plan crosses. */
export function useOceanCrossing(): OceanCrossing {
  const departure = usePlanBuilderStore((state) => state.departure);
  const arrival = usePlanBuilderStore((state) => state.arrival);
  const crossing = departure && arrival && natTrackDirection(departure, arrival);
  return { crossing, natFeed: useOceanicTracks(crossing !== null).data };
}
