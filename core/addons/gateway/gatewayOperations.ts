/*
 * Connects the Gateway packs to the bridge: one channel tells what is installed for an airport,
 * two others install and remove. The first reads the marker straight from the X-Plane folder,
 * while the other two are registered through the failure reports and open the Gateway anew for
 * each request. Each channel pairs a zod tuple with a handler that takes its values.
 */
import type { AddonResult } from '@common/addons/addonResult';
import type { FailureReports } from '@core/addons/failureReports';
import { resultErr } from '@core/addons/results';
import { optional } from '@core/bridge/checks';
import type { Registrar } from '@core/bridge/registry';
import { z } from 'zod';
import { readGatewayMarker } from './gatewayPacks';
import type { GatewayScenery } from './gatewayScenery';

interface GatewayOperationDeps {
  failureReports: FailureReports;
  /** For the X-Plane folder of the moment; null when none is chosen. */
  openGateway: () => GatewayScenery | null;
  getXPlanePath: () => string | null;
}

export function registerGatewayOperations(
  registry: Pick<Registrar, 'handle'>,
  { failureReports, openGateway, getXPlanePath }: GatewayOperationDeps,
): void {
  const reporting = failureReports.reportingRegistry(registry);

  async function withGateway<Value>(
    ask: (gateway: GatewayScenery) => Promise<AddonResult<Value>>,
  ): Promise<AddonResult<Value>> {
    const gateway = openGateway();
    // Without a chosen folder `ask` does not run, and the caller gets the same kind of answer as
    // for a bad argument.
    return gateway ? ask(gateway) : resultErr({ code: 'INVALID_INPUT', field: 'xplanePath' });
  }

  registry.handle(
    'addon:gateway:installed',
    z.tuple([z.string()]),
    ([icao]) => {
      const xplanePath = getXPlanePath();
      return xplanePath === null ? null : readGatewayMarker(xplanePath, icao);
    },
    { answer: null },
  );
  // A `force` that is left out counts as false, so the conflict check is skipped only on request.
  reporting.handle(
    'addon:gateway:install',
    z.tuple([z.string(), z.number(), optional(z.boolean()).transform((force) => force ?? false)]),
    ([icao, sceneryId, force]) =>
      withGateway((gateway) => gateway.install({ icao, sceneryId, force })),
    () => resultErr({ code: 'INVALID_INPUT', field: 'request' }),
  );
  reporting.handle(
    'addon:gateway:remove',
    z.tuple([z.string()]),
    ([icao]) => withGateway((gateway) => gateway.remove(icao)),
    () => resultErr({ code: 'INVALID_INPUT', field: 'icao' }),
  );
}
