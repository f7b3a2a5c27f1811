/*
 * Compares each add-on's version with the one its own server names, and marks those that differ.
 * An address is looked up among the remembered answers first; otherwise its updater file is
 * fetched, with each redirect checked before it is followed, and the version is taken from the
 * start of the answer. Failures along the way end as null, which leaves the add-on unchanged. The
 * remembered answers belong to one createAddonUpdates call, so callers have to share its result to
 * profit from them.
 */
import { BlockList, isIP } from 'node:net';
import type { VersionedAddon } from '@common/addons/installedAddons';
import { msSince } from '@common/async/msSince';
import { parseUrl } from '@common/text/parseUrl';
import type { Fetch } from '@core/http/outsideFetch';
import { UPDATER_FILE } from './addonVersion';

const REMEMBERED_MS = 60 * 60 * 1000;
const MAX_REMEMBERED = 500;
const TIMEOUT_MS = 10_000;
const MAX_ANSWER_BYTES = 256 * 1024;
const MAX_REDIRECTS = 5;
/**
 * Blanks may stand before the name, but [^\S\n] keeps the match from running over a line break.
 */
const VERSION_LINE = /^[^\S\n]*version\|(.*)$/m;

/** Add-ons name the servers, and must not make us ask within the pilot's own network. */
const ownNetwork = new BlockList();
for (const [address, prefix] of [
  ['0.0.0.0', 32],
  ['10.0.0.0', 8],
  ['127.0.0.0', 8],
  ['169.254.0.0', 16],
  ['172.16.0.0', 12],
  ['192.168.0.0', 16],
] as const) {
  ownNetwork.addSubnet(address, prefix);
}
ownNetwork.addAddress('::1', 'ipv6');

export type AddonUpdates = ReturnType<typeof createAddonUpdates>;

/** Asks the servers of add-ons for newer versions. Answers are good for an hour. */
export function createAddonUpdates(fetch: Fetch, now = Date.now) {
  const remembered = new Map<string, { version: string; at: number }>();

  async function findLatestVersion(updateUrl: string): Promise<string | null> {
    const known = remembered.get(updateUrl);
    if (known && msSince(known.at, now()) <= REMEMBERED_MS) return known.version;
    // A Map keeps the place of a key that is set again, so the stale entry goes first and its
    // successor joins the end, among the newest.
    remembered.delete(updateUrl);
    const version = await fetchLatestVersion(fetch, updateUrl);
    if (version) remember(updateUrl, version);
    return version;
  }

  function remember(updateUrl: string, version: string): void {
    // The oldest stand first.
    for (const [key, { at }] of remembered) {
      // With 500 fresh entries, one pass drops the oldest and the next stops at 499, leaving room
      // for the new one.
      if (remembered.size < MAX_REMEMBERED && msSince(at, now()) <= REMEMBERED_MS) break;
      remembered.delete(key);
    }
    remembered.set(updateUrl, { version, at: now() });
  }

  return {
    /** The add-ons with what is newer; those whose servers don't answer stay as they are. */
    checkUpdates: <Addon extends VersionedAddon>(addons: readonly Addon[]): Promise<Addon[]> =>
      Promise.all(
        addons.map(async (addon) => {
          const { version, updateUrl, cfgDisabled } = addon;
          if (!version || !updateUrl || cfgDisabled) return addon;
          const latestVersion = await findLatestVersion(updateUrl);
          if (!latestVersion) return addon;
          // Any difference counts, not just a higher number: 2.1 at the server is an update for an
          // installed 2.10.
          return { ...addon, latestVersion, hasUpdate: latestVersion !== version };
        }),
      ),
  };
}

async function fetchLatestVersion(fetch: Fetch, updateUrl: string): Promise<string | null> {
  // One signal serves all requests of the chain, so redirects don't start the ten seconds anew.
  const signal = AbortSignal.timeout(TIMEOUT_MS);
  let address = parseUrl(`${updateUrl}/${UPDATER_FILE}`);
  try {
    for (let redirects = 0; redirects <= MAX_REDIRECTS; redirects++) {
      // This must run for every hop. With automatic redirects, fetch would follow a location
      // before it could be checked here.
      if (!address || !isOutside(address)) return null;
      const response = await fetch(address.href, { signal, redirect: 'manual' });
      const location = response.headers.get('location');
      if (response.status >= 300 && response.status < 400 && location) {
        // A relative location is resolved against the current address. One that can't be parsed
        // gives null, which ends the next round.
        address = URL.parse(location, address);
        continue;
      }
      if (!response.ok) return null;
      const [, version = ''] = VERSION_LINE.exec(await readStart(response)) ?? [];
      return version.trim() || null;
    }
    return null;
  } catch {
    // A server that can't be reached has nothing newer to offer.
    return null;
  }
}

export function isOutside({ protocol, hostname }: URL): boolean {
  if (protocol !== 'https:') return false;
  // URL keeps the brackets around an IPv6 host, and isIP would answer 0 for "[::1]".
  const host = hostname.replace(/^\[|\]$/g, '');
  const version = isIP(host);
  if (version) return !ownNetwork.check(host, version === 6 ? 'ipv6' : 'ipv4');
  return host !== 'localhost' && !host.endsWith('.local');
}

async function readStart(response: Response): Promise<string> {
  const chunks: Uint8Array[] = [];
  let size = 0;
  for await (const chunk of response.body ?? []) {
    chunks.push(chunk);
    size += chunk.length;
    // The last chunk may go past the limit; the end given to toString cuts the text at 256 KiB.
    if (size >= MAX_ANSWER_BYTES) break;
  }
  return Buffer.concat(chunks).toString('utf8', 0, MAX_ANSWER_BYTES);
}
