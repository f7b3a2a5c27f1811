/*
 * Brings the nav data, the basemap's theme and the selected procedure together and hands them to
 * the functions that draw. Symbols, the layers around the airport and the procedure's navaids each
 * have their own effect, so selecting another procedure redraws just its navaids.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { baseStyleKind } from '@app/map/basemap/baseStyleKind';
import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useAppStore } from '@app/stores/useAppStore';
import { useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useEffect, useMemo } from 'react';
import { showAirspaces } from './airspaceLayers';
import { loadIlsSymbol, showLocalizers } from './ils/ilsLayers';
import { useIlsBeams } from './ils/useIlsBeams';
import { showNavaids } from './navaidLayers';
import { loadNavaidSymbols } from './navaidSymbols';
import { procedureNavaids } from './procedureNavaids';
import { useLatestNavData } from './useLatestNavData';

/** Draws the navaids, ILS beams and airspaces around the selected airport. */
export function useNavLayers(): void {
  const map = useMap();
  const theme = useSettingsStore(({ map: { mapStyleUrl } }) => baseStyleKind(mapStyleUrl));
  const data = useLatestNavData();
  // Two effects depend on this array. Without the memo it would be a new one at each render, and
  // both would run each time.
  const navaids = useMemo(() => data && [...data.vors, ...data.ndbs, ...data.dmes], [data]);

  useEffect(() => {
    // Both loads start together, and a failure is only logged, so the layers are still drawn.
    Promise.all([loadNavaidSymbols(map, theme), loadIlsSymbol(map)]).catch((error: unknown) =>
      rendererLogger.map.error('Navaid symbols not loaded', error),
    );
  }, [map, theme]);

  useEffect(() => {
    if (!data || !navaids) return;
    return whenStyleReady(map, () => {
      showAirspaces(map, data.airspaces, theme);
      showLocalizers(map, data.ils, data.gs, theme);
      showNavaids(map, 'nav-navaids', navaids, theme);
    });
  }, [map, theme, data, navaids]);
  useIlsBeams(data);

  // While all navaids are hidden, a procedure still shows its own.
  const procedure = useAppStore((state) => state.selectedProcedure);
  const areAllShown = useMapStore(({ navVisibility }) => navVisibility.navaids);
  useEffect(() => {
    if (!navaids) return;
    // An empty list is handed on too, so that the layer is updated when the procedure is closed or
    // all navaids are switched on.
    const shown = procedure && !areAllShown ? procedureNavaids(procedure.waypoints, navaids) : [];
    return whenStyleReady(map, () => showNavaids(map, 'nav-procedure-navaids', shown, theme));
  }, [map, theme, navaids, procedure, areAllShown]);
}
