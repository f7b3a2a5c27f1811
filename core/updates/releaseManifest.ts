import type { ProxyFetch } from '@core/http/proxyFetch';
import type { Logger } from '@core/logging/logger';
import { z } from 'zod';
import type { LatestVersion } from './updateChannel';

type ManifestChannel = 'stable' | 'rc';

const TIMEOUT_MS = 8000;
const manifest = z.object({ channel: z.string(), tag: z.string() });

/** Asks the feed for the newest version of a channel. */
export async function fetchReleaseManifest(
  address: string,
  channel: ManifestChannel,
  { proxyFetch, logger }: { proxyFetch: ProxyFetch; logger: Logger },
): Promise<LatestVersion> {
  const { data, error, statusCode } = await proxyFetch(address, { timeoutMs: TIMEOUT_MS });
  if (statusCode === 404) return null;
  if (error || !data) return undefined;
  const version = parseReleaseManifest(data, channel);
  if (version !== null) return version;
  logger.main.warn(`Update check: ${address} is not a ${channel} release manifest`);
  return undefined;
}

function parseReleaseManifest(text: string, channel: ManifestChannel): string | null {
  try {
    const release = manifest.parse(JSON.parse(text));
    return release.channel === channel ? release.tag.replace(/^v/, '') : null;
  } catch {
    return null;
  }
}
