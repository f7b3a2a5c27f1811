/*
 * Watches the app's stores and turns changes in them into usage events. Most reports are given a
 * store's new and previous state by its subscription and send something only where the two differ
 * in what they look for, so unrelated updates pass in silence. What is already on when the
 * subscriptions start is not reported. The profile depends on two stores at once, so its report
 * keeps its own last state instead.
 */
import { canExportTaxiRoute } from '@app/airport/taxi/exportTaxiRoute';
import {
  isFreehand,
  type TaxiRouteFields,
  useTaxiRouteStore,
} from '@app/airport/taxi/useTaxiRouteStore';
import { trackEvent } from '@app/analytics/trackEvent';
import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { type AppState, useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { type MapState, useMapStore } from '@app/stores/useMapStore';
import { useMeasureStore } from '@app/stores/useMeasureStore';
import type { AnalyticsEventProperties } from '@common/analytics/events';
import type { ProcedureChoice } from '@common/plan/routeResolution';

/**
 * Taken from the store itself, so the types below follow when a store's state changes.
 */
type StateOf<Store extends { getState: () => unknown }> = ReturnType<Store['getState']>;

/**
 * A toggle boils its part of the map state down to on or off, however many modes lie behind it.
 */
interface LayerToggle {
  layer: AnalyticsEventProperties<'layer_enabled'>['layer'];
  isOn: (map: MapState) => boolean;
}

/** The map's switches whose use is reported. */
const LAYER_TOGGLES: LayerToggle[] = [
  { layer: 'vatsim', isOn: (map) => map.vatsimEnabled },
  { layer: 'ivao', isOn: (map) => map.ivaoEnabled },
  { layer: 'sim_traffic', isOn: (map) => map.simTrafficEnabled },
  { layer: 'weather_radar', isOn: (map) => map.weatherRadarEnabled },
  { layer: 'clouds', isOn: (map) => map.cloudLayerEnabled },
  { layer: 'flight_trail', isOn: (map) => map.flightTrailEnabled },
  { layer: 'range_rings', isOn: (map) => map.rangeRingsEnabled },
  { layer: 'terrain_3d', isOn: (map) => map.terrain3dEnabled },
  { layer: 'terrain_shading', isOn: (map) => map.terrainShadingEnabled },
  { layer: 'night_mode', isOn: (map) => map.isNightMode },
  { layer: 'navaids', isOn: (map) => map.navVisibility.navaids },
  { layer: 'ils', isOn: (map) => map.navVisibility.ils },
  { layer: 'airspaces', isOn: (map) => map.navVisibility.airspaces },
  { layer: 'airways', isOn: (map) => map.navVisibility.airwaysMode !== 'off' },
];

function reportMap(map: MapState, before: MapState): void {
  for (const { layer, isOn } of LAYER_TOGGLES) {
    // Compares the outcome and not the raw fields: airways going from "high" to "low" are on both
    // times and send nothing.
    if (isOn(map) === isOn(before)) continue;
    trackEvent(isOn(map) ? 'layer_enabled' : 'layer_disabled', { layer });
  }
  // Reported as it opens; going from one item to another while it is open sends nothing.
  if (map.navInfo && !before.navInfo) trackEvent('widget_opened', { widget: 'nav_info' });
}

function reportApp(app: AppState, before: AppState): void {
  // Clearing the selection is silent, but choosing the same airport again after that is reported.
  if (app.selectedICAO && app.selectedICAO !== before.selectedICAO) {
    trackEvent('airport_selected', { airport: app.selectedICAO });
  }
  const start = app.startPosition;
  if (start && !isSamePlace(start, before.startPosition)) {
    trackEvent('start_position_selected', {
      start_type: start.type,
      helipad: start.isHelipad ?? false,
    });
  }
}

type Start = NonNullable<AppState['startPosition']>;

/**
 * Tells places apart by value, as the same place may come in a new object. Heading is left out, so
 * turning on the spot is no new choice. With no other place the first comparison already fails, so
 * the reads after it never meet null.
 */
function isSamePlace(one: Start, other: Start | null): boolean {
  return (
    one.airport === other?.airport &&
    one.type === other.type &&
    one.latitude === other.latitude &&
    one.longitude === other.longitude
  );
}

type LiveFlightState = StateOf<typeof useLiveFlightStore>;

function reportFlight(flight: LiveFlightState, before: LiveFlightState): void {
  if (flight.replay && !before.replay) trackEvent('widget_opened', { widget: 'replay' });
  if (flight.landing && !before.landing) trackEvent('widget_opened', { widget: 'landing_report' });
}

type MeasureState = StateOf<typeof useMeasureStore>;

/**
 * Adding points to a line replaces nothing with something only once, so the line is reported at
 * its start.
 */
function reportMeasuring(measure: MeasureState, before: MeasureState): void {
  if (measure.draft && !before.draft) trackEvent('widget_opened', { widget: 'measure' });
}

function reportTaxiRoute(route: TaxiRouteFields, before: TaxiRouteFields): void {
  // Reports the step from a route that cannot be exported to one that can. Further changes to a
  // finished route send nothing, until it has stopped being exportable in between.
  if (!canExportTaxiRoute(route) || canExportTaxiRoute(before)) return;
  const method = route.autoRouteResult ? 'auto' : 'click';
  // Freehand goes first: such a route is reported as that even if there is an automatic result.
  trackEvent('taxi_route_built', { method: isFreehand(route) ? 'freehand' : method });
}

type PlanBuilderState = StateOf<typeof usePlanBuilderStore>;

function reportPlanning(plan: PlanBuilderState, before: PlanBuilderState): void {
  const source = plan.autoRouting ? 'auto' : 'manual';
  const reportProcedure = (
    type: 'sid' | 'star' | 'app',
    chosen: ProcedureChoice | null | undefined,
    earlier: ProcedureChoice | null | undefined,
  ) => {
    // A procedure taken away is not reported, and neither is an equal one in a new object. The
    // same name with another transition counts as a new choice.
    const isSame = chosen?.name === earlier?.name && chosen?.transition === earlier?.transition;
    if (chosen && !isSame) trackEvent('procedure_selected', { type, source });
  };
  reportProcedure('sid', plan.departure?.sid, before.departure?.sid);
  reportProcedure('star', plan.arrival?.star, before.arrival?.star);
  reportProcedure('app', plan.arrival?.approach, before.arrival?.approach);
  if (plan.explore && plan.explore !== before.explore) {
    trackEvent('explore_tab_opened', { tab: plan.explore });
  }
}

/**
 * Reads both stores itself, since a subscription passes on the state of its own store only.
 */
const isProfileOpen = () =>
  useMapStore.getState().profileStripOpen && useFlightPlanStore.getState().fmsData !== null;

/** The profile shows when it is switched on and there is a plan, and each is in its own store. */
function createProfileReport(): () => void {
  // Starts from how things are now, so a profile that is open already is not reported as opened.
  let wasOpen = isProfileOpen();
  return () => {
    const isOpen = isProfileOpen();
    if (isOpen && !wasOpen) trackEvent('widget_opened', { widget: 'profile' });
    // Kept up to date on closing too, or opening it a second time would go unreported.
    wasOpen = isOpen;
  };
}

/** Reports what the user does as the stores show it, until the function it returns is called. */
export function reportStoreChanges(): () => void {
  // One report serves both subscriptions and so shares one memory. With one each, an opening seen
  // through the plan store would be reported again at the next change of the map store.
  const reportProfile = createProfileReport();
  const subscriptions = [
    useMapStore.subscribe(reportMap),
    useAppStore.subscribe(reportApp),
    useLiveFlightStore.subscribe(reportFlight),
    useMeasureStore.subscribe(reportMeasuring),
    useTaxiRouteStore.subscribe(reportTaxiRoute),
    usePlanBuilderStore.subscribe(reportPlanning),
    useMapStore.subscribe(reportProfile),
    useFlightPlanStore.subscribe(reportProfile),
  ];
  return () => {
    for (const unsubscribe of subscriptions) unsubscribe();
  };
}
