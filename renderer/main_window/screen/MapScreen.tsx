import { MapCanvas } from '@app/map/MapCanvas';
import { FlightPlanBar } from '@app/planner/FlightPlanBar';
import { MapToolbar } from '@app/toolbar/MapToolbar';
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
          <MapToolbar />
          <FlightPlanBar />
        </div>
        <ScreenParts parts={MAP_OVERLAYS} />
        <ScreenParts parts={DIALOGS} />
      </MapCanvas>
    </div>
  );
}
