import { baseStyleKind } from '@app/map/basemap/baseStyleKind';
import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useAirportList } from '@app/queries/useAirportList';
import { useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { replaceEqualDeep } from '@tanstack/react-query';
import { useEffect, useLayoutEffect } from 'react';
import { groupStationsByAirport } from './airportStaffing';
import { removeStaffedAirportLayers, renderStaffedAirports } from './staffedAirportLayers';
import { useOnlineNetwork } from './useOnlineNetwork';

/** Marks the airports that online controllers staff. */
export function useAtcStaffing(): void {
  const map = useMap();
  const { stations } = useOnlineNetwork();
  const airports = useAirportList();
  const theme = useSettingsStore((state) => baseStyleKind(state.map.mapStyleUrl));
  const staffing = useMapStore((state) => state.atcStaffing);
  const setAtcStaffing = useMapStore((state) => state.setAtcStaffing);

  // Before the page is drawn: what the feed has brought appears all at once.
  useLayoutEffect(() => {
    const before = useMapStore.getState().atcStaffing;
    // Most answers of a network change nothing here, and then nobody is to notice.
    setAtcStaffing(replaceEqualDeep(before, groupStationsByAirport(stations, airports)));
  }, [stations, airports, setAtcStaffing]);
  useEffect(() => () => setAtcStaffing({}), [setAtcStaffing]);

  const isAnyStaffed = Object.keys(staffing).length > 0;
  useEffect(() => {
    if (!isAnyStaffed) return;
    return () => removeStaffedAirportLayers(map);
  }, [map, isAnyStaffed]);
  useEffect(() => {
    if (!isAnyStaffed) return;
    return whenStyleReady(map, () => renderStaffedAirports(map, staffing, airports, theme));
  }, [map, isAnyStaffed, staffing, airports, theme]);
}
