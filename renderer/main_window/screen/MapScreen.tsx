/*
 * Puts the behaviours, the bars, the overlays and the dialogs inside MapCanvas, as its children.
 * The two bars have an error boundary each, so one that fails is replaced by BarFailure while the
 * other stays. Their dock lies across the top of the map but lets the pointer through, so a bar
 * has to turn pointer events on for itself.
 */
import { MapCanvas } from '@app/map/MapCanvas';
import { FlightPlanBar } from '@app/planner/FlightPlanBar';
import { MapToolbar } from '@app/toolbar/MapToolbar';
import { ErrorBoundary } from '@app/ui/ErrorBoundary';
import { BarFailure } from './BarFailure';
import { BehaviourRunner } from './BehaviourRunner';
import { DIALOGS } from './dialogs';
import { MAP_OVERLAYS } from './mapOverlays';
import { ScreenParts } from './ScreenParts';

/** The main screen: the map, and everything that floats over it. */
export function MapScreen() {
  return (
    <div className="relative size-full overflow-hidden bg-space">
      <MapCanvas>
        <BehaviourRunner />
        <div
          data-map-dock="top"
          className="pointer-events-none absolute inset-x-0 top-0 z-40 flex flex-col"
        >
          <ErrorBoundary name="Toolbar" Failure={BarFailure}>
            <MapToolbar />
          </ErrorBoundary>
          <ErrorBoundary name="FlightPlanBar" Failure={BarFailure}>
            <FlightPlanBar />
          </ErrorBoundary>
        </div>
        <ScreenParts parts={MAP_OVERLAYS} />
        <ScreenParts parts={DIALOGS} />
      </MapCanvas>
    </div>
  );
}
