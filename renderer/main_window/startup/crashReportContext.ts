/*
 * Mirrors the app, launch and map stores into Sentry, so that a crash report carries the state and
 * the latest steps. The state is written once at the start and again when a watched part changes;
 * steps such as opening a dialog become breadcrumbs. Each subscription compares the state before
 * and after, as the stores also call it for changes that don't matter here.
 */
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import type { LayerVisibility, NavVisibility } from '@app/stores/layerVisibility';
import { useAppStore } from '@app/stores/useAppStore';
import { useMapStore } from '@app/stores/useMapStore';
import { addBreadcrumb, setContext, setTag } from '@sentry/react';

/** Keeps crash reports told of what the pilot is doing. Answers the function that ends it. */
export function feedCrashReportContext(): () => void {
  // Subscriptions report later changes alone, so the present state is described first.
  describeApp();
  describeMap();
  const subscriptions = [
    useAppStore.subscribe((now, before) => {
      if (
        now.selectedAirportData !== before.selectedAirportData ||
        now.startPosition !== before.startPosition
      ) {
        describeApp();
      }
      // Clearing the airport leaves no breadcrumb.
      if (now.selectedICAO && now.selectedICAO !== before.selectedICAO) {
        leaveTrail('navigation', `Airport switched to ${now.selectedICAO}`);
      }
      // Reported on the change from closed to open, so other changes while the dialog is open
      // don't repeat it.
      if (now.showSettings && !before.showSettings) leaveTrail('ui', 'Settings dialog opened');
      if (now.showLaunchDialog && !before.showLaunchDialog) {
        leaveTrail('ui', 'Launch dialog opened');
      }
    }),
    useLaunchStore.subscribe((now, before) => {
      const aircraft = now.selectedAircraft?.name;
      // Compared by name, the one thing reported of an aircraft: another object with the same name
      // changes nothing.
      if (aircraft !== before.selectedAircraft?.name) describeApp();
      if (now.isLaunching && !before.isLaunching) {
        leaveTrail('action', `Flight launched with ${aircraft ?? 'unknown'}`);
      }
    }),
    useMapStore.subscribe((now, before) => {
      // Compared by identity, which relies on the map store putting a new object in place when a
      // layer is switched.
      if (
        now.layerVisibility !== before.layerVisibility ||
        now.navVisibility !== before.navVisibility
      ) {
        describeMap();
      }
    }),
  ];
  // Ends the updates; tags, contexts and breadcrumbs already set stay as they are.
  return () => {
    for (const unsubscribe of subscriptions) unsubscribe();
  };
}

/**
 * Lists the names of what is switched on. With runways and ils on and airwaysMode at "high", the
 * list is runways, ils, airways:high.
 */
function activeLayerList(layers: LayerVisibility, nav: NavVisibility): string[] {
  const airportLayers = Object.entries(layers).flatMap(([name, isOn]) => (isOn ? name : []));
  const navLayers = (['navaids', 'ils', 'airspaces'] as const).filter((name) => nav[name]);
  const airways = nav.airwaysMode === 'off' ? [] : [`airways:${nav.airwaysMode}`];
  return [...airportLayers, ...navLayers, ...airways];
}

/**
 * Draws on two stores, so both of their subscriptions call it. setContext replaces the whole
 * context of that name, which is why all fields are written each time, with null for what is not
 * chosen.
 */
function describeApp(): void {
  const { selectedICAO, selectedAirportData, startPosition } = useAppStore.getState();
  setTag('airport', selectedICAO ?? '');
  setContext('app_state', {
    airport_name: selectedAirportData?.name ?? null,
    start_position: startPosition ? `${startPosition.type} / ${startPosition.name}` : null,
    aircraft: useLaunchStore.getState().selectedAircraft?.name ?? null,
  });
}

function describeMap(): void {
  const { layerVisibility, navVisibility } = useMapStore.getState();
  setContext('map_state', { active_layers: activeLayerList(layerVisibility, navVisibility) });
}

function leaveTrail(category: string, message: string): void {
  addBreadcrumb({ category, message, level: 'info' });
}
