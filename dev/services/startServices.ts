import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import { createOutsideFetch } from '@core/http/outsideFetch';
import { mapRoutes } from '../mapService/mapRoutes';
import type { ServiceAnswer, ServiceRoute } from './answers';
import { faaRoutes } from './faa/faaRoutes';
import { natTrackRoutes } from './natTracks';
import { onlineNetworkRoutes } from './onlineNetworks';
import { releaseRoutes } from './releases';
import { sceneryGatewayRoutes } from './sceneryGateway';
import { simbriefRoutes } from './simbrief/briefing';
import { vatsimSectorRoutes } from './vatsimSectors';
import { weatherRoutes } from './weather';
import { weatherRadarRoutes } from './weatherRadar';
import { weatherSatelliteRoutes } from './weatherSatellites';

const HOST = '127.0.0.1';

const ROUTES: ServiceRoute[] = [
  ...weatherRoutes,
  ...weatherRadarRoutes,
  ...weatherSatelliteRoutes,
  ...onlineNetworkRoutes,
  ...vatsimSectorRoutes,
  ...sceneryGatewayRoutes,
  ...simbriefRoutes,
  ...faaRoutes,
  ...natTrackRoutes,
  ...releaseRoutes,
  ...mapRoutes,
];

/** What can be wrong with a service, and what comes in place of its answer. */
export const TROUBLES = {
  silent: null,
  slow: null,
  failing: { status: 503, type: 'application/json', content: '{"message":"Out of service"}' },
  /** Has been asked for too much. */
  busy: { status: 429, type: 'text/plain', content: 'Too many requests' },
  /** As from a hotel's network. */
  damaged: { type: 'text/html', content: '<!doctype html><title>Sign in to the network</title>' },
} satisfies Record<string, ServiceAnswer | null>;
export type Trouble = keyof typeof TROUBLES;

const SLOW_ANSWER_MS = 5000;

export type OutsideServices = Awaited<ReturnType<typeof startServices>>;

/**
 * Stands in for every outside service. A path begins with the host that it stands in for, and goes
 * on as the path there.
 */
export async function startServices(port = 0) {
  const troubles = new Map<string, Trouble>();
  const requests: string[] = [];

  function answer(address: string): ServiceAnswer | null {
    for (const [pattern, write] of ROUTES) {
      const match = pattern.exec(address);
      if (match) return write(...match.slice(1).map(decodeURIComponent));
    }
    return null;
  }

  const troubleOf = (address: string): Trouble | undefined =>
    [...troubles].find(([service]) => address.startsWith(service))?.[1];

  const server = createServer(async ({ url = '' }, response) => {
    const address = url.slice(1);
    requests.push(`https://${address}`);
    const trouble = troubleOf(`https://${address}`);
    if (trouble === 'silent') return;
    if (trouble === 'slow') await sleep(SLOW_ANSWER_MS);

    const found: ServiceAnswer | null = (trouble && TROUBLES[trouble]) ?? answer(address);
    response.setHeader('Access-Control-Allow-Origin', '*');
    if (!found) {
      response.writeHead(404).end();
      return;
    }
    const { status = 200, type, content, location, delayMs } = found;
    if (delayMs) await sleep(delayMs);
    response
      .writeHead(status, { 'Content-Type': type, ...(location && { Location: location }) })
      .end(content);
  });
  await new Promise<void>((resolve) => server.listen(port, HOST, resolve));
  const url = `http://${HOST}:${(server.address() as AddressInfo).port}`;

  return {
    url,
    /** Asks these services instead of the real ones. */
    fetch: createOutsideFetch({ isPackaged: false, standIn: url, fetch }),
    /** The addresses that were asked for. */
    requests,
    /** Gives a service, or a part of one, some trouble; null ends it. */
    trouble(address: string, trouble: Trouble | null): void {
      if (trouble) troubles.set(address, trouble);
      else troubles.delete(address);
    },
    troubleOf,
    close(): void {
      server.closeAllConnections();
      server.close();
    },
  };
}
