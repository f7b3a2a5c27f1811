/*
 * Keeps the map's preview in step with the procedure selected in the app store. One effect waits
 * for the map style, draws, and undoes it all in its cleanup. A change of procedure, airport,
 * plan, units or theme therefore removes the old drawing before the new one is made.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { baseStyleKind } from '@app/map/basemap/baseStyleKind';
import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import {
  normalizeRunwayDesignator,
  runwayEndsFromAirport,
} from '@app/planner/procedures/runwayEnds';
import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useUnits } from '@app/units/useUnits';
import type { AirportData } from '@common/airports/airportData';
import type { Procedure } from '@common/nav/procedures';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import { useEffect } from 'react';
import { removeProcedure, showProcedure } from './previewLayers';

/** Draws the procedure that is selected in the airport panel. */
export function useProcedurePreview(): void {
  const map = useMap();
  const procedure = useAppStore((state) => state.selectedProcedure);
  const airport = useAppStore((state) => state.selectedAirportData);
  const plan = useFlightPlanStore((state) => state.fmsData);
  const theme = useSettingsStore((state) => baseStyleKind(state.map.mapStyleUrl));
  const units = useUnits();

  useEffect(() => {
    if (!procedure) return;
    // Stays null until the style is ready and the drawing has succeeded, so the cleanup may find
    // nothing to stop.
    let stopTurning: (() => void) | null = null;
    const stopWaiting = whenStyleReady(map, () => {
      try {
        stopTurning = showProcedure(map, procedure, {
          runwayEnd: departureRunwayEnd(procedure, airport),
          planFixes: plan?.waypoints ?? [],
          units,
          theme,
        });
      } catch (error) {
        rendererLogger.map.error('Failed to add procedure route layer', error);
      }
    });
    // Waiting ends first, so that no late drawing follows the removal. The removal does not depend
    // on stopTurning, so it also runs after a drawing that failed halfway.
    return () => {
      stopWaiting();
      stopTurning?.();
      removeProcedure(map);
    };
  }, [map, procedure, airport, plan, units, theme]);
}

/** Null for a SID that serves more than one runway. */
function departureRunwayEnd(
  { type, runway }: Procedure,
  airport: AirportData | null,
): RunwayEnd | undefined {
  // STARs and approaches get no runway end, nor does a SID whose runway is not found at the
  // airport; the line then begins with the procedure's own path.
  const name = type === 'SID' && runway ? normalizeRunwayDesignator(runway) : null;
  return name && airport
    ? runwayEndsFromAirport(airport).find((end) => end.name === name)
    : undefined;
}
