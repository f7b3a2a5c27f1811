/*
 * Keeps the flight plan's drawing and the map's view in step with the plan store. Loading the
 * symbols, drawing, removing and framing are separate effects, so that each runs again only for
 * what concerns it.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { baseStyleKind } from '@app/map/basemap/baseStyleKind';
import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useUnits } from '@app/units/useUnits';
import { useEffect } from 'react';
import { removeFlightPlan, showFlightPlan } from './flightPlanLayers';
import { usePlanActions } from './planActions';
import { loadRouteImages } from './routeImages';
import { usePlanTops } from './usePlanTops';

/** Draws the plan on the map, and goes to a new one. */
export function useFlightPlanLayer(): void {
  const map = useMap();
  const { framePlan } = usePlanActions();
  const plan = useFlightPlanStore((state) => state.fmsData);
  const fileName = useFlightPlanStore((state) => state.fileName);
  const theme = useSettingsStore((state) => baseStyleKind(state.map.mapStyleUrl));
  const units = useUnits();
  const tops = usePlanTops(plan);
  // A single waypoint makes no line.
  const isDrawable = plan !== null && plan.waypoints.length > 1;

  // Nothing waits for the symbols: if they fail to load, that is logged and the plan is drawn all
  // the same.
  useEffect(() => {
    loadRouteImages(map).catch((error: unknown) =>
      rendererLogger.map.error('Route symbols not loaded', error),
    );
  }, [map]);

  useEffect(() => {
    if (!plan || !isDrawable) return;
    let stopTurning: (() => void) | null = null;
    const stopWaiting = whenStyleReady(map, () => {
      stopTurning = showFlightPlan(map, plan, { tops, units, theme });
    });
    // Ends only the upkeep of the last drawing. The layers stay, so an edit draws over them
    // instead of clearing the map first.
    return () => {
      stopWaiting();
      stopTurning?.();
    };
  }, [map, plan, isDrawable, tops, units, theme]);
  // Removes the layers when the plan is no longer drawable, the map changes or the component goes.
  useEffect(() => (isDrawable ? () => removeFlightPlan(map) : undefined), [map, isDrawable]);

  // A plan that is edited keeps its name, and the map its place.
  const hasPlan = plan !== null;
  // Depends on whether there is a plan, not on the plan itself, so edits do not move the view.
  useEffect(() => {
    if (hasPlan && fileName !== null) framePlan();
  }, [hasPlan, fileName, framePlan]);
}
