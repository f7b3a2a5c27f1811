/*
 * Draws the online pilots around the view and redraws them when the feed, the view or the look
 * changes. One effect owns the click handler, the tilt listener and the removal of the layers, for
 * as long as the network stays the same. Another works out which pilots are wanted, loads their
 * icons and draws them. Both share the ref of what is shown, which lets an unchanged picture be
 * skipped.
 */
import { loadAircraftIcons } from '@app/map/aircraft/shapes/aircraftIcons';
import { baseStyleKind } from '@app/map/basemap/baseStyleKind';
import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import type { OnlinePilot } from '@app/stores/onlineRecords';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { showMissingServiceToast } from '@app/ui/showMissingServiceToast';
import { replaceEqualDeep } from '@tanstack/react-query';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { attachNetworkPilotClick } from './attachNetworkPilotClick';
import {
  liftNetworkTraffic,
  pilotIconCode,
  removeNetworkTrafficLayers,
  updateNetworkTrafficLayers,
} from './networkTrafficLayers';
import {
  type NetworkTrafficLook,
  networkTrafficColor,
  networkTrafficLook,
} from './networkTrafficStyle';
import { type Bounds, pilotsInBounds } from './onlineTraffic';
import { useOnlineNetwork } from './useOnlineNetwork';
import { usePilotsOnMap } from './usePilotsOnMap';

/** Draws the pilots of the online network, as many as there are in and around the view. */
export function useNetworkTraffic(): void {
  const { t } = useTranslation();
  const map = useMap();
  const { network, isSilent } = useOnlineNetwork();
  const pilots = usePilotsOnMap();
  const colorMode = useSettingsStore((state) => state.graphics.networkTrafficColor);
  const theme = useSettingsStore((state) => baseStyleKind(state.map.mapStyleUrl));

  useEffect(() => {
    if (!network || !isSilent) return;
    const message = t('toolbar.networkSilent', { network: network.toUpperCase() });
    showMissingServiceToast('online-network', message);
  }, [network, isSilent, t]);

  /** What the map shows. Where nobody has moved, it has nothing to do. */
  const shown = useRef<ShownTraffic | null>(null);

  useEffect(() => {
    if (!network) return;
    const detachClick = attachNetworkPilotClick(map, network);
    const tilting = map.on('pitchend', () => liftNetworkTraffic(map, network));
    return () => {
      detachClick();
      tilting.unsubscribe();
      removeNetworkTrafficLayers(map, network);
      // With the layers gone, the next drawing must not be taken for one that is already there.
      shown.current = null;
    };
  }, [map, network]);

  useEffect(() => {
    if (!network) return;
    const look = networkTrafficLook(networkTrafficColor(network, colorMode), theme);
    // The latest picture asked for. Loading icons takes time, and meanwhile the map may move on.
    let wanted: ShownTraffic | null = null;

    const update = async () => {
      const visible = pilotsInBounds(pilots, viewOf(map));
      // Gives back the very object that is shown if nothing differs, so comparing references is
      // enough below.
      const next = replaceEqualDeep(shown.current, { look, pilots: visible });
      // Set even when there is nothing to draw: if the view returns to what is shown while other
      // icons load, the drawing that waits for them is dropped.
      wanted = next;
      if (next === shown.current) return;
      await loadAircraftIcons(map, visible.map(pilotIconCode));
      whenStyleReady(map, () => {
        // An older request that finishes late must not cover a newer one.
        if (wanted !== next) return;
        shown.current = next;
        updateNetworkTrafficLayers(map, network, next.pilots, next.look);
      });
    };
    const stopWaiting = whenStyleReady(map, update);
    map.on('moveend', update);
    return () => {
      // No request equals null, so one still loading can't draw after the cleanup and bring back
      // removed layers.
      wanted = null;
      stopWaiting();
      map.off('moveend', update);
    };
  }, [map, network, pilots, colorMode, theme]);
}

/**
 * The look is part of the comparison, so another theme or colour mode redraws pilots who haven't
 * moved.
 */
interface ShownTraffic {
  look: NetworkTrafficLook;
  pilots: readonly OnlinePilot[];
}

/** How far the pilots reach beyond each edge of the view, so that a drag doesn't leave them behind. */
const MARGIN = 0.5;

/**
 * A view from 40 to 50 degrees north is 10 high, so 5 are added at each end: 35 to 55, twice the
 * height. The width grows likewise.
 */
function viewOf(map: MapLibreMap): Bounds {
  const bounds = map.getBounds();
  const [north, south] = [bounds.getNorth(), bounds.getSouth()];
  const [east, west] = [bounds.getEast(), bounds.getWest()];
  const [height, width] = [MARGIN * (north - south), MARGIN * (east - west)];
  return { north: north + height, south: south - height, east: east + width, west: west - width };
}
