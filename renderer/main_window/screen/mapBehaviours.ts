import { useAirfieldLightGlow } from '@app/airport/lights/useAirfieldLightGlow';
import { useAirfieldLightIntensity } from '@app/airport/lights/useAirfieldLightIntensity';
import { useApproachLights } from '@app/airport/lights/useApproachLights';
import { useAirportHover } from '@app/airport/markers/useAirportHover';
import { useGateMatchHighlight } from '@app/airport/stands/useGateMatchHighlight';
import { useStartPositionPicking } from '@app/airport/start/useStartPositionPicking';
import { useTurnBackToNorth } from '@app/airport/start/useTurnBackToNorth';
import { useTaxiRouteLayer } from '@app/airport/taxi/useTaxiRouteLayer';
import { useAirportSelection } from '@app/airport/useAirportSelection';
import { useFollowPlane } from '@app/map/aircraft/ownship/useFollowPlane';
import { useFlightTrail } from '@app/map/aircraft/useFlightTrail';
import { usePlaneTracker } from '@app/map/aircraft/usePlaneTracker';
import { useProfileHoverMarker } from '@app/map/aircraft/useProfileHoverMarker';
import { useReplayPlayback } from '@app/map/aircraft/useReplayPlayback';
import { useSimTraffic } from '@app/map/aircraft/useSimTraffic';
import { useTrackAircraftControl } from '@app/map/aircraft/useTrackAircraftControl';
import { useAirportLayers } from '@app/map/airports/useAirportLayers';
import { useBasemapLabelLanguage } from '@app/map/basemap/useBasemapLabelLanguage';
import { useCursorElevation } from '@app/map/basemap/useCursorElevation';
import { useGlobeProjection } from '@app/map/basemap/useGlobeProjection';
import { useMapStyleSwitch } from '@app/map/basemap/useMapStyleSwitch';
import { useReferenceLabels } from '@app/map/basemap/useReferenceLabels';
import { useTerrainShading } from '@app/map/basemap/useTerrainShading';
import { useChartOverlay } from '@app/map/charts/useChartOverlay';
import { useNavLayers } from '@app/map/navigation/useNavLayers';
import { useAtcStaffing } from '@app/map/online/useAtcStaffing';
import { useNetworkTraffic } from '@app/map/online/useNetworkTraffic';
import { useSelectedPilotRoute } from '@app/map/online/useSelectedPilotRoute';
import { useVatsimSectorLayers } from '@app/map/online/useVatsimSectorLayers';
import { useAppClockTicker } from '@app/map/sky/useAppClockTicker';
import { useCityLights } from '@app/map/sky/useCityLights';
import { useSunLighting } from '@app/map/sky/useSunLighting';
import { useContextMenuTrigger } from '@app/map/tools/useContextMenuTrigger';
import { useMeasureTool } from '@app/map/tools/useMeasureTool';
import { useRangeRings } from '@app/map/tools/useRangeRings';
import { useStartPin } from '@app/map/tools/useStartPin';
import { useGroundWeatherEffects } from '@app/map/weather/useGroundWeatherEffects';
import { useSatelliteClouds } from '@app/map/weather/useSatelliteClouds';
import { useWeatherRadar } from '@app/map/weather/useWeatherRadar';
import { useNoticesWaitInFlight } from '@app/notices/useNoticesWaitInFlight';
import { useRoutePreview } from '@app/planner/explore/useRoutePreview';
import { useNatTracks } from '@app/planner/map/natTracks/useNatTracks';
import { useProcedurePreview } from '@app/planner/map/procedurePreview/useProcedurePreview';
import { useFlightPlanLayer } from '@app/planner/map/useFlightPlanLayer';
import { useMapPanelToggles } from '@app/planner/map/useMapPanelToggles';
import { useRouteTerrain } from '@app/planner/profile/useRouteTerrain';
import { useReloadedData } from '@app/planner/useReloadedData';
import { useFlightRecorderEvents } from '@app/simlink/useFlightRecorderEvents';
import { useLogbookFault } from '@app/simlink/useLogbookFault';
import { useXPlaneStateStream } from '@app/stores/useXPlaneStateStream';
import { useNavInfoClicks } from './navInfo/useNavInfoClicks';
import { useUsageAnalytics } from './usage/useUsageAnalytics';
import { useMapCommands } from './useMapCommands';
import { useMapPadding } from './useMapPadding';
import { usePanelMode } from './usePanelMode';

/**
 * What brings the map to life. Each hook runs by itself, and reads what it needs from the stores, the
 * queries and the map's context. Their order counts for nothing but the map's own buttons, of which
 * the later stand above the earlier.
 */
export const MAP_BEHAVIOURS = {
  useUsageAnalytics,
  usePanelMode,
  useMapPadding,
  useMapCommands,

  useGlobeProjection,
  useMapStyleSwitch,
  useBasemapLabelLanguage,
  useReferenceLabels,
  useTerrainShading,
  useCursorElevation,
  useChartOverlay,

  useAirportLayers,
  useAirportHover,
  useAirportSelection,
  useGateMatchHighlight,
  useStartPositionPicking,
  useTurnBackToNorth,
  useStartPin,
  useTaxiRouteLayer,
  useApproachLights,
  useAirfieldLightIntensity,
  useAirfieldLightGlow,

  useNavLayers,
  useNavInfoClicks,
  useProcedurePreview,
  useNatTracks,
  useFlightPlanLayer,
  useReloadedData,
  useRouteTerrain,
  useProfileHoverMarker,
  useRoutePreview,
  useRangeRings,
  useMeasureTool,
  useContextMenuTrigger,

  useXPlaneStateStream,
  useFlightRecorderEvents,
  useLogbookFault,
  useNoticesWaitInFlight,
  usePlaneTracker,
  useFollowPlane,
  useTrackAircraftControl,
  useMapPanelToggles,
  useSimTraffic,
  useFlightTrail,
  useReplayPlayback,

  useNetworkTraffic,
  useSelectedPilotRoute,
  useVatsimSectorLayers,
  useAtcStaffing,

  useWeatherRadar,
  useSatelliteClouds,
  useGroundWeatherEffects,
  useAppClockTicker,
  useSunLighting,
  useCityLights,
} satisfies Record<string, () => void>;
