/*
 * Puts the main map together in one hook. It reads settings, view and selection from the stores,
 * creates the map, and hands its ref to the hooks that add layers, tools and controls. Results run
 * downwards: what the early hooks return, such as pilots, navigation data or the start pin, is
 * input for later ones. What the screen itself needs, mostly the ref, data and callbacks, is
 * returned at the end.
 */
import { useAirfieldLightGlow } from '@app/airport/lights/useAirfieldLightGlow';
import { useAirfieldLightIntensity } from '@app/airport/lights/useAirfieldLightIntensity';
import { useApproachLights } from '@app/airport/lights/useApproachLights';
import { useGateMatchHighlight } from '@app/airport/stands/useGateMatchHighlight';
import { useStartPositionPicking } from '@app/airport/start/useStartPositionPicking';
import { useTaxiRouteLayer } from '@app/airport/taxi/useTaxiRouteLayer';
import { useUsageAnalytics } from '@app/analytics/useUsageAnalytics';
import { useFlightTrail } from '@app/map/aircraft/useFlightTrail';
import { usePlaneTracker } from '@app/map/aircraft/usePlaneTracker';
import { useProfileHoverMarker } from '@app/map/aircraft/useProfileHoverMarker';
import { useReplayPlayback } from '@app/map/aircraft/useReplayPlayback';
import { useSimTraffic } from '@app/map/aircraft/useSimTraffic';
import { useTrackAircraftControl } from '@app/map/aircraft/useTrackAircraftControl';
import { useAirportFilters } from '@app/map/airports/useAirportFilters';
import { useAirportSelection } from '@app/map/airports/useAirportSelection';
import { baseStyleKind } from '@app/map/basemap/baseStyleKind';
import { useBasemapLabelLanguage } from '@app/map/basemap/useBasemapLabelLanguage';
import { useCursorElevation } from '@app/map/basemap/useCursorElevation';
import { useMapStyleSwitch } from '@app/map/basemap/useMapStyleSwitch';
import { useReferenceLabels } from '@app/map/basemap/useReferenceLabels';
import { useTerrainShading } from '@app/map/basemap/useTerrainShading';
import { useChartOverlay } from '@app/map/charts/useChartOverlay';
import { useRoutePreview } from '@app/map/explore/useRoutePreview';
import { useFlightPlanLayer } from '@app/map/navigation/useFlightPlanLayer';
import { useNatTracks } from '@app/map/navigation/useNatTracks';
import { useNavLayers } from '@app/map/navigation/useNavLayers';
import { useNavLayerToggle } from '@app/map/navigation/useNavLayerToggle';
import { useProcedurePreview } from '@app/map/navigation/useProcedurePreview';
import { useAtcStaffing } from '@app/map/online/useAtcStaffing';
import { useNetworkRaise } from '@app/map/online/useNetworkRaise';
import { useNetworkTraffic } from '@app/map/online/useNetworkTraffic';
import { useOnlineNetwork } from '@app/map/online/useOnlineNetwork';
import { useSelectedPilotRoute } from '@app/map/online/useSelectedPilotRoute';
import { useVatsimSectorLayers } from '@app/map/online/useVatsimSectorLayers';
import { useAppClockTicker } from '@app/map/sky/useAppClockTicker';
import { useCityLights } from '@app/map/sky/useCityLights';
import { useSunLighting } from '@app/map/sky/useSunLighting';
import { useContextMenuTrigger } from '@app/map/tools/useContextMenuTrigger';
import { useMeasureTool } from '@app/map/tools/useMeasureTool';
import { useRangeRings } from '@app/map/tools/useRangeRings';
import { useStartPin } from '@app/map/tools/useStartPin';
import { useMapCommands } from '@app/map/useMapCommands';
import { useMapInstance } from '@app/map/useMapInstance';
import { useMapPanelToggles } from '@app/map/useMapPanelToggles';
import { useGroundWeatherEffects } from '@app/map/weather/useGroundWeatherEffects';
import { useSatelliteClouds } from '@app/map/weather/useSatelliteClouds';
import { useVatsimMetar } from '@app/map/weather/useVatsimMetar';
import { useWeatherRadar } from '@app/map/weather/useWeatherRadar';
import { useFlightPlanStore } from '@app/planner/useFlightPlanStore';
import { useRouteTerrain } from '@app/planner/useRouteTerrain';
import { useSelectedAirportNavData } from '@app/queries/useSelectedAirportNavData';
import { useVatsimData, useVatsimSectors } from '@app/queries/useVatsimData';
import { isTileUrlPattern } from '@app/settings/mapStyleUrl';
import { useAppStore } from '@app/stores/useAppStore';
import { type MapState, useMapStore } from '@app/stores/useMapStore';
import { type SettingsState, useSettingsStore } from '@app/stores/useSettingsStore';
import { useStandHoverStore } from '@app/stores/useStandHoverStore';
import type { AirportSummary } from '@common/airports/airport';
import { type RefObject, useCallback, useMemo } from 'react';
import { useShallow } from 'zustand/react/shallow';
import { useMapPadding } from './useMapPadding';

interface MapBehavioursInput {
  airports: AirportSummary[];
  rootRef: RefObject<HTMLElement | null>;
}

// Only what is read here: the stores also hold what changes with every move of the pointer.
const pickSettings = ({ map, graphics, flights }: SettingsState) => ({
  mapStyleUrl: map.mapStyleUrl,
  dynamicSky: graphics.dynamicSky,
  cityLights: graphics.cityLights,
  flyToLanding: flights.landingReport && flights.landingFlyTo,
});

/**
 * The comparison of this goes one level deep: layerVisibility and navVisibility are compared by
 * reference, so a change inside them is noticed only if the store puts a new object in their
 * place.
 */
const pickView = (state: MapState) => ({
  layerVisibility: state.layerVisibility,
  navVisibility: state.navVisibility,
  vatsimEnabled: state.vatsimEnabled,
  weatherRadarEnabled: state.weatherRadarEnabled,
  cloudLayerEnabled: state.cloudLayerEnabled,
  terrainShadingEnabled: state.terrainShadingEnabled,
  flightTrailEnabled: state.flightTrailEnabled,
});

/**
 * Brings the map to life. The order counts: layers that ask for no place of their own are drawn in
 * the order in which their hooks stand here.
 */
export function useMapBehaviours({ airports, rootRef }: MapBehavioursInput) {
  const selectedICAO = useAppStore((state) => state.selectedICAO);
  const selectedAirportData = useAppStore((state) => state.selectedAirportData);
  // The pick functions build a new object each time, which would count as a change at every update
  // of the store. With useShallow the previous object is kept while its entries are equal.
  const settings = useSettingsStore(useShallow(pickSettings));
  const view = useMapStore(useShallow(pickView));
  const flightPlan = useFlightPlanStore((state) => state.fmsData);
  const setHover = useStandHoverStore((state) => state.setHover);
  const { mapStyleUrl } = settings;
  // This is the kind of base map, worked out from the style's address, and not the theme set for
  // the app.
  const theme = useMemo(() => baseStyleKind(mapStyleUrl), [mapStyleUrl]);

  useUsageAnalytics();

  const { mapRef, mapContainerRef } = useMapInstance({
    airports,
    mapStyleUrl,
    // Has to stay an arrow function: selection is declared only below, as it needs the mapRef from
    // here. It is looked up at the click, when both exist; naming selection.handleAirportClick
    // directly would throw while rendering.
    onAirportClick: (icao, position) => selection.handleAirportClick(icao, position),
    flightPlan,
  });
  const selection = useAirportSelection({
    mapRef,
    airports,
    layerVisibility: view.layerVisibility,
  });
  // Hovering over a stand goes straight to its own store, and only the setter is read from that
  // store here, so this hook does not render again with each hover.
  const starts = useStartPositionPicking({ mapRef, selectedAirportData, onStandHover: setHover });

  useVatsimMetar(selectedICAO);
  const navData = useSelectedAirportNavData();
  // The data is undefined until there is an answer. The default turns that into null, here and for
  // the sectors, so the layers below have one form of "nothing" to deal with.
  const { data: vatsimData = null } = useVatsimData(view.vatsimEnabled);
  const { data: sectorResult = null } = useVatsimSectors(view.vatsimEnabled);
  const { network, pilots, stations } = useOnlineNetwork();
  const plane = usePlaneTracker({ mapRef });

  useNavLayers({ mapRef, navData, navVisibility: view.navVisibility, theme });
  useGateMatchHighlight({ mapRef });
  useNetworkTraffic({ mapRef, network, pilots });
  // Gets the same list of pilots as the traffic above, so route and traffic go by the same data.
  useSelectedPilotRoute({ mapRef, airports, pilots });
  useVatsimSectorLayers({ mapRef, sectorResult, vatsimData, vatsimEnabled: view.vatsimEnabled });
  useAtcStaffing({ mapRef, airports, stations, theme });
  useNetworkRaise({ mapRef, network });
  useRoutePreview({ mapRef, airports });
  useProcedurePreview({ mapRef });
  useNatTracks({ mapRef });
  useChartOverlay({ mapRef, theme });
  // The rings take a location from the selected airport's navigation data, so this has to come
  // after that query.
  useRangeRings({ mapRef, navDataLocation: navData.location });
  useTaxiRouteLayer({ mapRef });
  useApproachLights({ mapRef });
  useGroundWeatherEffects({ mapRef });
  useSimTraffic({ mapRef });
  useAirfieldLightIntensity({ mapRef });
  useAirfieldLightGlow({ mapRef });
  const startPin = useStartPin({ mapRef });
  // Hooks may not be called conditionally, so a layer that can be switched off is called at every
  // render and told by a flag.
  const weatherRadar = useWeatherRadar({ mapRef, enabled: view.weatherRadarEnabled });
  useSatelliteClouds({ mapRef, enabled: view.cloudLayerEnabled });
  useAppClockTicker();
  useSunLighting({ mapRef, enabled: settings.dynamicSky });
  useCityLights({ mapRef, enabled: settings.cityLights });
  useTerrainShading({
    mapRef,
    enabled: view.terrainShadingEnabled && !isTileUrlPattern(mapStyleUrl),
  });
  // flyToLanding is true only with both settings on: with the landing report off, the setting to
  // fly there has no effect.
  useFlightTrail({
    mapRef,
    enabled: view.flightTrailEnabled,
    flyToLanding: settings.flyToLanding,
  });
  useReplayPlayback({ mapRef });
  useCursorElevation({ mapRef });
  useContextMenuTrigger({ mapRef });
  useBasemapLabelLanguage({ mapRef });
  useReferenceLabels({ mapRef, mapStyleUrl });
  useMeasureTool({ mapRef });
  useAirportFilters({ mapRef });
  // The three go separate ways: fitPlan to the map commands, the refit to the padding below, and
  // the waypoint click to the caller.
  const { fitPlan, refitPlanIfUntouched, handleWaypointClick } = useFlightPlanLayer({ mapRef });

  const { framePendingAirport } = selection;
  useMapPadding({
    mapRef,
    rootRef,
    // An airport still waiting to be framed goes first. Only if framePendingAirport returns
    // nothing truthy is the plan fitted again, and then only if there is a map, as the ref can
    // still be null.
    onChange: () =>
      framePendingAirport() || (mapRef.current !== null && refitPlanIfUntouched(mapRef.current)),
  });
  useMapStyleSwitch({ mapRef, mapStyleUrl });
  const { toggleNavLayer } = useNavLayerToggle({ mapRef });
  // Gathers actions that the hooks above return, so it has to stay below the start positions, the
  // start pin, the flight plan layer and the layer toggle.
  useMapCommands({
    mapRef,
    selectedAirportData,
    selectGateAsStart: starts.selectGateAsStart,
    selectRunwayEndAsStart: starts.selectRunwayEndAsStart,
    selectHelipadAsStart: starts.selectHelipadAsStart,
    placeAtCoordinates: startPin.placeAtCoordinates,
    toggleNavLayer,
    fitPlan,
  });
  // Both the toggle and the connection come from the plane tracker above, so the control keeps no
  // second copy of either here.
  useTrackAircraftControl({
    mapRef,
    onToggle: plane.handleTogglePlaneTracker,
    isConnected: plane.isXPlaneConnected,
  });
  useMapPanelToggles({ mapRef });
  useProfileHoverMarker({ mapRef });
  // Takes no map, unlike its neighbours, so its place among them has no bearing on what is drawn
  // over what.
  useRouteTerrain();

  // Taken out so that the callback below depends on this function alone and not on the whole
  // startPin object, which may be another at each render.
  const { placeAtCoordinates } = startPin;
  // Differs from the function the map commands get only in always passing fly: false.
  const startHere = useCallback(
    (latitude: number, longitude: number) =>
      placeAtCoordinates(latitude, longitude, { fly: false }),
    [placeAtCoordinates],
  );
  const showTouchdown = useCallback(
    (latitude: number, longitude: number) =>
      mapRef.current?.flyTo({ center: [longitude, latitude], zoom: 15, pitch: 0, duration: 2000 }),
    [mapRef],
  );

  // A new object at each render, so whoever uses it in a dependency list should name its members.
  // startHere and showTouchdown stay the same for as long as their own dependencies do.
  return {
    mapRef,
    containerRef: mapContainerRef,
    selectAirport: selection.selectAirport,
    starts,
    startPin,
    startHere,
    showTouchdown,
    network,
    pilots,
    weatherRadar,
    toggleNavLayer,
    handleWaypointClick,
    showPlaneTracker: plane.showPlaneTracker,
    handleCenterPlane: plane.handleCenterPlane,
  };
}
