/*
 * Turns the manifest at an address into a `LatestVersion`: null for a 404, undefined for every
 * other answer without readable data, else the tag without its leading `v`, so `v1.6.0` gives
 * `1.6.0`.
 */
import type { HttpClient } from '@core/http/proxyFetch';
import type { Logger } from '@core/logging/logger';
import { z } from 'zod';
import type { LatestVersion } from './updateChannel';

const LIMITS = { timeoutMs: 8000, maxBytes: 64 * 1024 };

/** Asks the feed for the newest version of a channel. */
export async function fetchReleaseManifest(
  address: string,
  channel: 'stable' | 'rc',
  { http, logger }: { http: Pick<HttpClient, 'fetchJson'>; logger: Pick<Logger, 'main'> },
): Promise<LatestVersion> {
  // The literal keeps a manifest of the other channel from passing for this one.
  const manifest = z.object({ channel: z.literal(channel), tag: z.string() });
  const { data, statusCode } = await http.fetchJson(address, manifest, LIMITS);
  if (statusCode === 404) return null;
  if (!data && statusCode === 200) {
    logger.main.warn(`Update check: ${address} is not a ${channel} release manifest`);
  }
  return data?.tag.replace(/^v/, '');
}
