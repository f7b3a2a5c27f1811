/*
 * Wires the development services, a test logger and a real HTTP client together for tests. Every
 * request looks up the trouble of its address as it is made, so a test can switch troubles between
 * two calls on the same client.
 */
import { createHttpClient, type HttpClient, type RequestLimits } from '@core/http/proxyFetch';
import { createTestLogger } from '@core/logging/testLogger';
import { startServices } from '../../dev/services/startServices';

const PATIENCE_MS = 50;

/** Stand-ins for the outside services, and what asks them: it doesn't wait long for a silent one. */
export async function startTestServices() {
  const services = await startServices();
  const logger = createTestLogger();
  const client = createHttpClient({ fetch: services.fetch, appVersion: '1.2.3', logger });
  // The short timeout is spread last and so wins over the caller's own; for any other trouble the
  // caller's limits stay as they are.
  const patient = (address: string, limits?: RequestLimits): RequestLimits => ({
    ...limits,
    ...(services.troubleOf(address) === 'silent' && { timeoutMs: PATIENCE_MS }),
  });
  const http: HttpClient = {
    proxyFetch: (address, limits) => client.proxyFetch(address, patient(address, limits)),
    fetchJson: (address, schema, limits) =>
      client.fetchJson(address, schema, patient(address, limits)),
    proxyDownload: (address, limits) => client.proxyDownload(address, patient(address, limits)),
    findRedirect: (address, limits) => client.findRedirect(address, patient(address, limits)),
  };
  return { services, fetch: services.fetch, http, logger };
}
