import type { OperationRegistry } from '@core/bridge/registry';
import { registerAirportOperations } from './airports';
import { registerAnalyticsOperations } from './analytics';
import { registerAppOperations } from './app';
import { registerAutoRouteOperations } from './autoRoute';
import { registerDebugOperations } from './debug';
import { registerFaaChartOperations } from './faaCharts';
import { registerFeedOperations } from './feeds';
import { registerFlightStripOperations } from './flightStrip';
import { registerLauncherOperations } from './launcher';
import { registerLinkOperations } from './links';
import { registerLoadingOperations } from './loading';
import { registerLogOperations } from './log';
import { registerMenuOperations } from './menu';
import { registerNavOperations } from './nav';
import { registerPlanFileOperations } from './planFiles';
import { registerPlanOperations } from './plans';
import { registerSharedPlanRelay } from './sharedPlan';
import { registerSystemOperations } from './system';
import { registerUpdateOperations } from './updates';
import { registerWindowOperations } from './windows';
import { registerXPlaneOperations } from './xplane';
import { registerXPlaneServiceOperations } from './xplaneService';

/** Everything that the groups of operations call. */
export type Services = DepsOf<typeof registerAppOperations> &
  DepsOf<typeof registerWindowOperations> &
  DepsOf<typeof registerFlightStripOperations> &
  DepsOf<typeof registerMenuOperations> &
  DepsOf<typeof registerLinkOperations> &
  DepsOf<typeof registerSystemOperations> &
  DepsOf<typeof registerAnalyticsOperations> &
  DepsOf<typeof registerUpdateOperations> &
  DepsOf<typeof registerDebugOperations> &
  DepsOf<typeof registerLoadingOperations> &
  DepsOf<typeof registerXPlaneOperations> &
  DepsOf<typeof registerAirportOperations> &
  DepsOf<typeof registerNavOperations> &
  DepsOf<typeof registerFeedOperations> &
  DepsOf<typeof registerFaaChartOperations> &
  DepsOf<typeof registerPlanOperations> &
  DepsOf<typeof registerAutoRouteOperations> &
  DepsOf<typeof registerPlanFileOperations> &
  DepsOf<typeof registerLauncherOperations> &
  DepsOf<typeof registerXPlaneServiceOperations>;

type DepsOf<Register extends (registry: OperationRegistry, deps: never) => void> =
  Parameters<Register>[1];

/** All that windows and remote clients can call. */
export function registerOperations(registry: OperationRegistry, services: Services): void {
  registerAppOperations(registry, services);
  registerWindowOperations(registry, services);
  registerFlightStripOperations(registry, services);
  registerMenuOperations(registry, services);
  registerLinkOperations(registry, services);
  registerSystemOperations(registry, services);
  registerAnalyticsOperations(registry, services);
  registerUpdateOperations(registry, services);
  registerDebugOperations(registry, services);
  registerLoadingOperations(registry, services);
  registerXPlaneOperations(registry, services);
  registerAirportOperations(registry, services);
  registerNavOperations(registry, services);
  registerFeedOperations(registry, services);
  registerFaaChartOperations(registry, services);
  registerPlanOperations(registry, services);
  registerAutoRouteOperations(registry, services);
  registerPlanFileOperations(registry, services);
  registerLauncherOperations(registry, services);
  registerXPlaneServiceOperations(registry, services);
  registerLogOperations(registry, services.logger);
  registerSharedPlanRelay(registry);
}
