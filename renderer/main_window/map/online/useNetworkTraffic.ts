import {
  loadAircraftIcons,
  loadFallbackAircraftIcon,
} from '@app/map/aircraft/shapes/aircraftIcons';
import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import type { OnlinePilot } from '@app/stores/onlineRecords';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { showMissingServiceToast } from '@app/ui/showMissingServiceToast';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { attachNetworkPilotClick } from './attachNetworkPilotClick';
import {
  liftNetworkTraffic,
  pilotIconCode,
  removeNetworkTrafficLayers,
  updateNetworkTrafficLayers,
} from './networkTrafficLayers';
import { networkTrafficColor } from './networkTrafficStyle';
import { type Bounds, pilotsInBounds } from './onlineTraffic';
import { useOnlineNetwork } from './useOnlineNetwork';

/** Draws the pilots of the online network, as many as there are in and around the view. */
export function useNetworkTraffic(): void {
  const { t } = useTranslation();
  const map = useMap();
  const { network, pilots, isSilent } = useOnlineNetwork();
  const colorMode = useSettingsStore((state) => state.graphics.networkTrafficColor);

  useEffect(() => {
    if (!network || !isSilent) return;
    const message = t('toolbar.networkSilent', { network: network.toUpperCase() });
    showMissingServiceToast('online-network', message);
  }, [network, isSilent, t]);

  useEffect(() => {
    if (!network) return;
    const detachClick = attachNetworkPilotClick(map, network);
    const tilting = map.on('pitchend', () => liftNetworkTraffic(map, network));
    return () => {
      detachClick();
      tilting.unsubscribe();
      removeNetworkTrafficLayers(map, network);
    };
  }, [map, network]);

  useEffect(() => {
    if (!network) return;
    let isOutdated = false;
    let shown: OnlinePilot[] | null = null;

    const update = async () => {
      const visible = pilotsInBounds(pilots, viewOf(map));
      if (shown && isSameList(shown, visible)) return;
      shown = visible;
      await loadFallbackAircraftIcon(map);
      await loadAircraftIcons(map, visible.map(pilotIconCode));
      whenStyleReady(map, () => {
        if (isOutdated || shown !== visible) return;
        updateNetworkTrafficLayers(map, network, visible, networkTrafficColor(network, colorMode));
      });
    };
    const stopWaiting = whenStyleReady(map, update);
    map.on('moveend', update);
    return () => {
      isOutdated = true;
      stopWaiting();
      map.off('moveend', update);
    };
  }, [map, network, pilots, colorMode]);
}

/** How far the pilots reach beyond each edge of the view, so that a drag doesn't leave them behind. */
const MARGIN = 0.5;

function viewOf(map: MapLibreMap): Bounds {
  const bounds = map.getBounds();
  const [north, south] = [bounds.getNorth(), bounds.getSouth()];
  const [east, west] = [bounds.getEast(), bounds.getWest()];
  const [height, width] = [MARGIN * (north - south), MARGIN * (east - west)];
  return { north: north + height, south: south - height, east: east + width, west: west - width };
}

const isSameList = <Item>(one: readonly Item[], other: readonly Item[]) =>
  one.length === other.length && one.every((item, index) => item === other[index]);
