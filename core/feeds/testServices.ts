import type { Fetch } from '@core/http/outsideFetch';
import { createHttpClient, type HttpClient } from '@core/http/proxyFetch';
import { createTestLogger } from '@core/logging/testLogger';
import { startServices } from '../../dev/services/startServices';

const PATIENCE_MS = 50;

/** Stand-ins for the outside services, and what asks them: it doesn't wait long for a silent one. */
export async function startTestServices() {
  const services = await startServices();
  const isSilent = (address: string) => services.troubleOf(address) === 'silent';
  const fetch: Fetch = (address, init) =>
    services.fetch(address, {
      ...init,
      ...(isSilent(address) && { signal: AbortSignal.timeout(PATIENCE_MS) }),
    });

  const logger = createTestLogger();
  const client = createHttpClient({ fetch: services.fetch, appVersion: '1.2.3', logger });
  const limits = (address: string) => isSilent(address) && { timeoutMs: PATIENCE_MS };
  const http: HttpClient = {
    proxyFetch: (address, options) =>
      client.proxyFetch(address, { ...options, ...limits(address) }),
    proxyDownload: (address, options) =>
      client.proxyDownload(address, { ...options, ...limits(address) }),
  };
  return { services, fetch, http, logger };
}
