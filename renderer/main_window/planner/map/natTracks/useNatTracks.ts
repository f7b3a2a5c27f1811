/*
 * Keeps the tracks on the map in step with the stores. The switch or an open plan's direction
 * makes the query run, the direction filters its messages, and separate effects report a failure,
 * draw the tracks, remove them and follow the pointer.
 */
import { baseStyleKind } from '@app/map/basemap/baseStyleKind';
import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { natTrackFromRoute } from '@app/planner/route/natTracks';
import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useSilentOverlayStore } from '@app/stores/useSilentOverlayStore';
import { natTrackDirection } from '@common/plan/trackDirection';
import { useEffect, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';
import { attachNatTrackPointer } from './attachNatTrackPointer';
import { removeNatTracks, showNatTracks } from './natTrackLayers';
import { useOceanicTracks } from './useOceanicTracks';

/** Draws the North Atlantic tracks: all of them, or those that go the way of the plan. */
export function useNatTracks(): void {
  const map = useMap();
  const { t } = useTranslation();
  const theme = useSettingsStore((state) => baseStyleKind(state.map.mapStyleUrl));
  const isSwitchedOn = useMapStore((state) => state.navVisibility.natTracks);
  const direction = usePlanBuilderStore(({ isOpen, departure, arrival }) =>
    isOpen && departure && arrival ? natTrackDirection(departure, arrival) : null,
  );
  const selectedName = usePlanBuilderStore(({ isOpen, routeText }) =>
    isOpen ? natTrackFromRoute(routeText) : null,
  );
  const isWanted = isSwitchedOn || direction !== null;
  const { data: feed, error } = useOceanicTracks(isWanted);

  // The effects below compare this list by reference. A new one on each render would redraw the
  // layers and close an open popup.
  const tracks = useMemo(() => {
    const messages = (isWanted && feed?.messages) || [];
    return messages
      .filter(({ eastbound }) => !direction || eastbound === (direction === 'eastbound'))
      .flatMap(({ tracks, status }) => tracks.map((track) => ({ track, status })));
  }, [isWanted, feed, direction]);

  // The planner says so itself.
  const isMissed = isSwitchedOn && !feed?.messages.length;
  // While the first answer is still on its way there is no error either, so this is undefined and
  // nothing is reported. The feed's own reason goes before that of the request.
  const failure = isMissed ? (feed?.error ?? error?.message) : null;
  useEffect(() => {
    // Runs without a failure too, which takes the mark back once the feed has recovered.
    useSilentOverlayStore.getState().setSilent('natTracks', Boolean(failure));
    if (failure) toast.warning(t('planBuilder.tracks.unavailable', { reason: failure }));
  }, [failure, t]);

  useEffect(() => {
    if (tracks.length === 0) return;
    let stopTurning: (() => void) | null = null;
    // The cleanup can come before the style is ready, when nothing is drawn yet, or after, when
    // labels are already being turned; it covers both.
    const stopWaiting = whenStyleReady(map, () => {
      stopTurning = showNatTracks(map, tracks, selectedName, theme);
    });
    return () => {
      stopWaiting();
      stopTurning?.();
    };
  }, [map, tracks, selectedName, theme]);

  const hasTracks = tracks.length > 0;
  // Depends on whether there are tracks, not on which ones, so a new list or selection is drawn
  // over the old one without removing the layers in between.
  useEffect(() => (hasTracks ? () => removeNatTracks(map) : undefined), [map, hasTracks]);
  useEffect(() => attachNatTrackPointer(map, tracks, t), [map, tracks, t]);
}
