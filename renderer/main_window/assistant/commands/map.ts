/*
 * Switches the map's layers and moves its view for the assistant. Some switches are written to the
 * map store, others go to the map as awaited requests. A move is first looked up in a table that
 * yields either a map command or a refusal, so nothing on screen changes for a view that cannot be
 * shown. Both commands answer with a layer summary read after their changes.
 */
import { uncoverMap } from '@app/root/closeOpenDialog';
import type { MapCommand } from '@app/stores/mapCommand';
import { toOwnshipPosition } from '@app/stores/ownshipPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useMapStore } from '@app/stores/useMapStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { AssistantToolArgs } from '@common/assistant/toolSchemas';
import { type AssistantCommands, answer, type Refusal, refuse } from '../commandResult';
import { askMap, mapAtRest } from '../mapRequests';
import { NO_AIRPORT_OPEN } from '../openAirport';
import { mapLayersSummary } from '../records/mapLayers';

const DEFAULT_ZOOM = 12;

/** In this order, since the later of two online networks stays on. */
const OVERLAYS = [
  ['weather_radar', 'weatherRadarEnabled'],
  ['satellite_clouds', 'cloudLayerEnabled'],
  ['vatsim', 'vatsimEnabled'],
  ['ivao', 'ivaoEnabled'],
  ['sim_traffic', 'simTrafficEnabled'],
  ['flight_trail', 'flightTrailEnabled'],
] as const;

export const mapCommands = {
  async set_map_layers({ navaids, ils, airspaces, nat_tracks: natTracks, ...others }) {
    const { range_rings, follow_aircraft } = others;
    // Checked before any layer is touched, so a refusal leaves the map as it was.
    if (follow_aircraft && !ownPosition()) {
      return refuse('X-Plane is not connected, so there is no aircraft to follow.');
    }
    const map = useMapStore.getState();
    // An undefined layer was not mentioned and stays as it is, while false is a wish to hide it:
    // of { ils: false }, just ils: false is sent.
    const chosen = Object.entries({ navaids, ils, airspaces, natTracks }).filter(
      ([, on]) => on !== undefined,
    );
    if (chosen.length > 0) {
      await askMap({ kind: 'navLayers', layers: Object.fromEntries(chosen) });
    }
    for (const [layer, overlay] of OVERLAYS) {
      const on = others[layer];
      if (on !== undefined) map.setOverlay(overlay, on);
    }
    if (range_rings !== undefined) map.setRangeRingsEnabled(range_rings);
    // Three cases: true shows the aircraft and follows it, false stops following, and undefined
    // changes neither.
    if (follow_aircraft) {
      map.setShowPlaneTracker(true);
      await askMap({ kind: 'followPlane' });
    } else if (follow_aircraft === false) map.setFollowPlane(false);
    return answer(mapLayersSummary());
  },

  async move_map(args) {
    const view = VIEWS[args.to](args);
    // A refusal is told from a map command by its error key.
    if ('error' in view) return view;
    await uncoverMap();
    // Following ends before the view is asked for, since a map that keeps to the aircraft would
    // not stay at the requested place.
    useMapStore.getState().setFollowPlane(false);
    await askMap(view);
    await mapAtRest();
    return answer({ moved_to: args.to, ...mapLayersSummary() });
  },
} satisfies Partial<AssistantCommands>;

type MapView = AssistantToolArgs<'move_map'>;

/** What the map is asked for, or why there is no such view. */
const VIEWS: Record<MapView['to'], (args: MapView) => MapCommand | Refusal> = {
  airport: () => (useAppStore.getState().selectedICAO ? { kind: 'viewAirport' } : NO_AIRPORT_OPEN),
  plan: () =>
    useFlightPlanStore.getState().fmsData
      ? { kind: 'viewPlan' }
      : refuse('There is no flight plan on the map.'),
  aircraft({ zoom = DEFAULT_ZOOM }) {
    const aircraft = ownPosition();
    if (!aircraft) return refuse('X-Plane is not connected, so there is no aircraft to show.');
    const { latitude, longitude } = aircraft;
    return { kind: 'viewPosition', latitude, longitude, zoom };
  },
  // Compared with undefined because 0 is a valid coordinate: a plain truth test would refuse
  // places on the equator or the prime meridian.
  position: ({ latitude, longitude, zoom = DEFAULT_ZOOM }) =>
    latitude === undefined || longitude === undefined
      ? refuse('A position needs latitude and longitude.')
      : { kind: 'viewPosition', latitude, longitude, zoom },
};

const ownPosition = () => toOwnshipPosition(useXPlaneStateStore.getState().state);
