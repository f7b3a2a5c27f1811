import type { AirportData } from '@app/airport/model/airportData';
import type { StartPositionPicking } from '@app/airport/start/useStartPositionPicking';
import type { NavToggle } from '@app/map/layerVisibility';
import type { MapRef } from '@app/map/mapRef';
import type { FlightPlanLayer } from '@app/map/navigation/useFlightPlanLayer';
import type { StartPin } from '@app/map/tools/useStartPin';

interface MapCommandsInput
  extends Pick<
      StartPositionPicking,
      'selectGateAsStart' | 'selectRunwayEndAsStart' | 'selectHelipadAsStart'
    >,
    Pick<StartPin, 'placeAtCoordinates'>,
    Pick<FlightPlanLayer, 'fitPlan'> {
  mapRef: MapRef;
  selectedAirportData: AirportData | null;
  toggleNavLayer: (layer: NavToggle) => void;
}

/** Carries out what other parts of the program ask the map to do once. */
export function useMapCommands(_input: MapCommandsInput): void {
  // Nothing asks the map for anything yet.
}
