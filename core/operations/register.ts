import type { OperationRegistry } from '@core/bridge/registry';
import { registerAirportOperations } from './airports';
import { registerAnalyticsOperations } from './analytics';
import { registerAppOperations } from './app';
import { registerDebugOperations } from './debug';
import { registerFlightStripOperations } from './flightStrip';
import { registerLauncherOperations } from './launcher';
import { registerLoadingOperations } from './loading';
import { registerLogOperations } from './log';
import { registerNavOperations } from './nav';
import { registerSharedPlanRelay } from './sharedPlan';
import { registerSystemOperations } from './system';
import { registerWindowOperations } from './windows';
import { registerXPlaneOperations } from './xplane';
import { registerXPlaneServiceOperations } from './xplaneService';

/** Everything that the groups of operations call. */
export type Services = DepsOf<typeof registerAppOperations> &
  DepsOf<typeof registerWindowOperations> &
  DepsOf<typeof registerFlightStripOperations> &
  DepsOf<typeof registerSystemOperations> &
  DepsOf<typeof registerAnalyticsOperations> &
  DepsOf<typeof registerDebugOperations> &
  DepsOf<typeof registerLoadingOperations> &
  DepsOf<typeof registerXPlaneOperations> &
  DepsOf<typeof registerAirportOperations> &
  DepsOf<typeof registerNavOperations> &
  DepsOf<typeof registerLauncherOperations> &
  DepsOf<typeof registerXPlaneServiceOperations>;

type DepsOf<Register extends (registry: OperationRegistry, deps: never) => void> =
  Parameters<Register>[1];

/** All that windows and remote clients can call. */
export function registerOperations(registry: OperationRegistry, services: Services): void {
  registerAppOperations(registry, services);
  registerWindowOperations(registry, services);
  registerFlightStripOperations(registry, services);
  registerSystemOperations(registry, services);
  registerAnalyticsOperations(registry, services);
  registerDebugOperations(registry, services);
  registerLoadingOperations(registry, services);
  registerXPlaneOperations(registry, services);
  registerAirportOperations(registry, services);
  registerNavOperations(registry, services);
  registerLauncherOperations(registry, services);
  registerXPlaneServiceOperations(registry, services);
  registerLogOperations(registry, services.logger);
  registerSharedPlanRelay(registry);
}
