/*
 * Keeps a map's taxi route layer in step with three stores: the planned route, the guidance and
 * the simulator state. A change to either of the first two runs draw, which redraws the hold bars
 * and then either the plan or, through a forced drawGuidance, the guided routes. Simulator updates
 * go straight to drawGuidance, which skips those that would change nothing visible. The tracker
 * and the record of what was last drawn belong to one call, until the returned function ends it.
 */
import { toOwnshipPosition } from '@app/stores/ownshipPosition';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { GuidanceRoute } from '@common/app/flightStrip';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { analyzeGuidanceRoute } from './guidance/analyzeGuidanceRoute';
import { createGuidanceTracker } from './guidance/createGuidanceTracker';
import { guidanceRoutes, laterRoute } from './guidance/followedRoute';
import { routeEndpoints, taxiRoutePoints } from './planning/plannedRoute';
import {
  mountTaxiRouteLayer,
  setTaxiHoldBars,
  setTaxiRouteEndpoints,
  setTaxiRouteHandle,
  setTaxiRouteLines,
  setTaxiRoutePreview,
  unmountTaxiRouteLayer,
} from './taxiRouteLayer';
import { useTaxiGuidanceStore } from './useTaxiGuidanceStore';
import { useTaxiRouteStore } from './useTaxiRouteStore';

/** The line of the followed route grows shorter by steps of this length. */
const STEP_M = 5;

const isPlanning = () => useTaxiRouteStore.getState().clickModeEnabled;
const publishedRoutes = () => guidanceRoutes(useTaxiGuidanceStore.getState());

/**
 * Draws the route that is being planned, or else those that the pilot is guided along, of which the
 * followed one ends behind the aircraft. Answers how to stop.
 */
export function showTaxiRoutes(map: MapLibreMap): () => void {
  const tracker = createGuidanceTracker();
  let drawnProgress = '';
  let drawnFollowed: GuidanceRoute | undefined;

  function drawGuidance(isForced: boolean): void {
    if (isPlanning() || document.hidden) return;
    const guidance = useTaxiGuidanceStore.getState();
    // Comes before the early return below, so the tracker also gets the positions that lead to no
    // redraw.
    const followed = tracker.update(
      guidance,
      toOwnshipPosition(useXPlaneStateStore.getState().state),
    );
    // Changes only when the line would: 12 m along rounds to step 2, 13 m to step 3.
    const progress = followed
      ? `${followed.route.direction} ${Math.round(followed.progress.along / STEP_M)} ${followed.view.departed}`
      : '';
    if (!isForced && progress === drawnProgress) return;
    drawnProgress = progress;
    const later = laterRoute(guidance);
    const lineOf = (route: GuidanceRoute) =>
      route === followed?.route ? followed.remaining : analyzeGuidanceRoute(route).drawn;
    const lines = publishedRoutes().filter((route) => route !== later);
    setTaxiRouteLines(map, lines.map(lineOf), later ? [lineOf(later)] : []);
    // Endpoints depend on which route is followed, not on how far along it the aircraft is, so
    // mere progress leaves them alone.
    if (!isForced && followed?.route === drawnFollowed) return;
    drawnFollowed = followed?.route;
    setTaxiRouteEndpoints(
      map,
      publishedRoutes().flatMap((route) =>
        routeEndpoints(analyzeGuidanceRoute(route).drawn).filter(
          // The aircraft has left it behind.
          ({ kind }) => kind === 'end' || route !== followed?.route,
        ),
      ),
    );
  }

  function draw(): void {
    const analyses = publishedRoutes().map(analyzeGuidanceRoute);
    setTaxiHoldBars(
      map,
      analyses.flatMap(({ holdBars }) => holdBars),
    );
    // Leaves the preview and the handle in place, which are cleared only once planning is over.
    if (isPlanning()) {
      const points = taxiRoutePoints(useTaxiRouteStore.getState());
      setTaxiRouteLines(map, [points]);
      setTaxiRouteEndpoints(map, routeEndpoints(points));
      return;
    }
    setTaxiRoutePreview(map, null);
    setTaxiRouteHandle(map, null);
    drawGuidance(true);
  }

  const drawNow = () => drawGuidance(true);
  mountTaxiRouteLayer(map);
  draw();
  // Updates are skipped while the document is hidden, so its return needs a forced draw. On
  // hiding, the same call returns at once.
  document.addEventListener('visibilitychange', drawNow);
  const ends = [
    useTaxiRouteStore.subscribe(draw),
    useTaxiGuidanceStore.subscribe(draw),
    useXPlaneStateStore.subscribe(() => drawGuidance(false)),
  ];
  return () => {
    document.removeEventListener('visibilitychange', drawNow);
    for (const end of ends) end();
    unmountTaxiRouteLayer(map);
  };
}
