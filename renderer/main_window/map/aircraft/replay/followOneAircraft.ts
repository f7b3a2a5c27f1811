import { useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { useMapStore } from '@app/stores/useMapStore';

/** One camera can't follow two aircraft, the own and the replayed: the pilot's last choice holds. */
export function followOneAircraft(): () => void {
  const subscriptions = [
    useLiveFlightStore.subscribe(({ replay }, { replay: before }) => {
      if (replay?.follow && !before?.follow) useMapStore.getState().setFollowPlane(false);
    }),
    useMapStore.subscribe(({ followPlane }, before) => {
      if (followPlane && !before.followPlane) useLiveFlightStore.getState().setReplayFollow(false);
    }),
  ];
  return () => {
    for (const unsubscribe of subscriptions) unsubscribe();
  };
}
