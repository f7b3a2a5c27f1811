import { useAppStore } from '@app/stores/useAppStore';
import { useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { AirportSummary } from '@common/airports/airport';
import type { EnrichedFlightPlan } from '@common/plan/enrichedPlan';
import type { DistanceUnit } from '@common/settings/units';
import { type Map as MapLibreMap, ScaleControl, type Unit } from 'maplibre-gl';
import { type RefObject, useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { emphasizeAirports } from './airports/airportEmphasis';
import { attachAirportHover } from './airports/airportHover';
import { addAirportLayers, updateAirportFeatures } from './airports/airportLayers';
import type { AirportClickHandler } from './airports/useAirportSelection';
import { baseStyleKind } from './basemap/baseStyleKind';
import { setupGlobeProjection } from './basemap/globeProjection';
import { createMap } from './createMap';
import { whenStyleReady } from './layers/styleReady';
import type { MapRef } from './mapRef';
import { attachNavClickHandler } from './navigation/attachNavClickHandler';
import { ilsLayer } from './navigation/ilsLayer';

interface MapInstanceInput {
  airports: AirportSummary[];
  mapStyleUrl: string;
  onAirportClick: AirportClickHandler;
  /** The plan on the map. */
  flightPlan: EnrichedFlightPlan | null;
}

interface MapInstance {
  mapRef: MapRef;
  mapContainerRef: RefObject<HTMLDivElement | null>;
}

/** Degrees. */
const MAX_MAP_PITCH = 70;

const SCALE_UNITS: Record<DistanceUnit, Unit> = { nm: 'nautical', mi: 'imperial', km: 'metric' };

/** Creates the window's one map and keeps its airports current. */
export function useMapInstance(input: MapInstanceInput): MapInstance {
  const { airports, mapStyleUrl, onAirportClick, flightPlan } = input;
  const mapRef = useRef<MapLibreMap | null>(null);
  const mapContainerRef = useRef<HTMLDivElement | null>(null);

  const { favoriteIcaos, homeIcao } = useSettingsStore((state) => state.airports);
  const marked = useMemo(
    () => ({ favorites: new Set(favoriteIcaos), homeIcao }),
    [favoriteIcaos, homeIcao],
  );
  const selectedIcao = useAppStore((state) => state.selectedICAO);
  const emphasized = useMemo(
    () => ({ selectedIcao, planIcaos: planAirports(flightPlan) }),
    [selectedIcao, flightPlan],
  );
  const maxPitch = useMapStore((state) => (state.mapTiltEnabled ? MAX_MAP_PITCH : 0));
  const scaleUnit = useSettingsStore((state) => SCALE_UNITS[state.map.units.distance]);
  const scaleBar = useMemo(() => new ScaleControl({ maxWidth: 200 }), []);

  const drawFirstLayers = useEffectEvent((map: MapLibreMap) => {
    setupGlobeProjection(map);
    addAirportLayers(map, { airports, marked, emphasized, theme: baseStyleKind(mapStyleUrl) });
    attachAirportHover(map, (icao, position) => clickAirport(icao, position));
    attachNavClickHandler(map);
    trackView(map);
  });
  const clickAirport = useEffectEvent(onAirportClick);
  const create = useEffectEvent((container: HTMLElement) =>
    createMap({ container, theme: baseStyleKind(mapStyleUrl), maxPitch, scaleBar }),
  );

  useEffect(() => {
    if (!mapContainerRef.current) return;
    const map = create(mapContainerRef.current);
    mapRef.current = map;
    // Not after the map's first picture: preparing the airports takes as long as drawing that.
    const cancelFirstLayers = whenStyleReady(map, () => {
      drawFirstLayers(map);
      ilsLayer.attach(map);
    });
    return () => {
      cancelFirstLayers();
      ilsLayer.detach();
      map.remove();
      mapRef.current = null;
    };
  }, []);

  useEffect(() => {
    if (mapRef.current) updateAirportFeatures(mapRef.current, airports, marked);
  }, [airports, marked]);
  useEffect(() => {
    const map = mapRef.current;
    return map ? whenStyleReady(map, () => emphasizeAirports(map, emphasized)) : undefined;
  }, [emphasized]);
  useEffect(() => {
    mapRef.current?.setMaxPitch(maxPitch);
  }, [maxPitch]);
  useEffect(() => scaleBar.setUnit(scaleUnit), [scaleBar, scaleUnit]);

  return { mapRef, mapContainerRef };
}

/** Those that stay bright while a plan is on the map. */
function planAirports(plan: EnrichedFlightPlan | null): string[] {
  if (!plan || plan.waypoints.length < 2) return [];
  return [plan.departure.icao, plan.arrival.icao, plan.alternate?.icao ?? '']
    .map((icao) => icao.toUpperCase())
    .filter((icao) => icao !== '');
}

/** Keeps the zoom and the bearing in the map store. */
function trackView(map: MapLibreMap): void {
  const { setCurrentZoom, setMapBearing } = useMapStore.getState();
  const readZoom = () => setCurrentZoom(map.getZoom());
  readZoom();
  map.on('zoomend', readZoom);
  map.on('rotate', () => setMapBearing(map.getBearing()));
}
