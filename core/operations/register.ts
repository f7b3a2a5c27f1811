/*
 * Puts every operation on one registry by running the groups in turn with a single services
 * object. The type of that object is derived from the groups: because they take it as a parameter,
 * inference intersects their needs, so a group wanting a logger and one wanting a data manager
 * together demand both. A group added to the list therefore makes the compiler ask for its
 * services wherever registration is called. The log and the shared plan stand apart because they
 * take other arguments.
 */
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

/** The groups of operations, each with what it calls. */
const GROUPS = [
  registerAppOperations,
  registerWindowOperations,
  registerFlightStripOperations,
  registerMenuOperations,
  registerLinkOperations,
  registerSystemOperations,
  registerAnalyticsOperations,
  registerUpdateOperations,
  registerDebugOperations,
  registerLoadingOperations,
  registerXPlaneOperations,
  registerAirportOperations,
  registerNavOperations,
  registerFeedOperations,
  registerFaaChartOperations,
  registerPlanOperations,
  registerAutoRouteOperations,
  registerPlanFileOperations,
  registerLauncherOperations,
  registerXPlaneServiceOperations,
];

/** Everything that the groups call. */
export type Services = [(typeof GROUPS)[number]] extends [
  (registry: OperationRegistry, services: infer All) => void,
]
  ? All
  : never;

/** All that windows and remote clients can call. */
export function registerOperations(registry: OperationRegistry, services: Services): void {
  // Each group receives the whole object and picks out what it needs. The call type-checks only
  // because Services satisfies all groups at once; a union of their needs would not be enough.
  for (const register of GROUPS) register(registry, services);
  // Takes the logger itself and not an object holding it, so it does not fit the signature of the
  // groups.
  registerLogOperations(registry, services.logger);
  // Needs no service: the relay keeps the plan in its own closure, so registering it again would
  // start a separate plan and count.
  registerSharedPlanRelay(registry);
}
