import type { GatewayMarker } from '@common/addons/gatewayMarker';
import { SCENERY_GATEWAY_SITE } from '@common/airports/sceneryGateway';
import type { Fetched } from '@common/feeds/fetched';
import { z } from 'zod';

/** The scenery packs that the running X-Plane came with. */
export interface GatewayReleasePacks {
  releaseVersion: string;
  packIds: ReadonlySet<number>;
}

export interface GatewayUpdateInfo {
  hasUpdate: boolean;
  currentPackId: number | null;
  /** Null when the Gateway recommends none; there is no update then. */
  recommendedPackId: number | null;
  artistName: string;
  dateApproved: string;
  /** The airport's page on the Gateway. */
  gatewayUrl: string;
  /** The current pack was installed by this program. */
  installedByUs: boolean;
}

type Version = [major: number, minor: number, patch: number];

const releaseList = z.array(z.object({ Version: z.string() }));
const release = z.object({ SceneryPacks: z.array(z.coerce.number()) });
const airportRecord = z.object({
  airport: z.object({
    recommendedSceneryId: z.number().nullish(),
    scenery: z.array(
      z.object({
        sceneryId: z.number(),
        userName: z.string().nullish(),
        dateApproved: z.string().nullish(),
      }),
    ),
  }),
});

/** Null when the simulator is unknown, or older than every release. */
export async function loadGatewayReleasePacks(): Promise<GatewayReleasePacks | null> {
  const xplane = await appAPI.getXPlaneVersion();
  if (!xplane) return null;
  const releases = readAnswer(releaseList, await airportAPI.fetchGatewayReleases());
  const versions = releases.map(({ Version }) => Version);
  const chosen = pickRelease(versions, [xplane.major, xplane.minor, xplane.patch]);
  if (chosen === null) return null;
  const packs = readAnswer(release, await airportAPI.fetchGatewayReleasePacks(chosen)).SceneryPacks;
  return packs.length > 0 ? { releaseVersion: chosen, packIds: new Set(packs) } : null;
}

/** What the Gateway recommends for an airport; null when the simulator has it already. */
export async function checkGatewayUpdate(
  icao: string,
  { packIds }: GatewayReleasePacks,
  installed: GatewayMarker | null,
): Promise<GatewayUpdateInfo | null> {
  const { airport } = readAnswer(airportRecord, await airportAPI.fetchGatewayAirport(icao));
  const recommendedPackId = airport.recommendedSceneryId || null;
  if (!installed && (recommendedPackId === null || packIds.has(recommendedPackId))) return null;

  const recommended = airport.scenery.find(({ sceneryId }) => sceneryId === recommendedPackId);
  const shipped = airport.scenery.find(({ sceneryId }) => packIds.has(sceneryId));
  return {
    hasUpdate: recommendedPackId !== null && installed?.sceneryId !== recommendedPackId,
    currentPackId: installed?.sceneryId ?? shipped?.sceneryId ?? null,
    recommendedPackId,
    artistName: recommended?.userName ?? '',
    dateApproved: recommended?.dateApproved ?? '',
    gatewayUrl: `${SCENERY_GATEWAY_SITE}/airports/${icao.toUpperCase()}/show`,
    installedByUs: installed !== null,
  };
}

/** The highest release that is not above the simulator; of equal ones the last. */
export function pickRelease(releases: string[], xplane: Version): string | null {
  let best: { version: Version; text: string } | null = null;
  for (const text of releases) {
    const version = parseVersion(text);
    if (!version || !isAtMost(version, xplane)) continue;
    if (!best || isAtMost(best.version, version)) best = { version, text };
  }
  return best?.text ?? null;
}

function parseVersion(text: string): Version | null {
  const [, major, minor, patch = '0'] = /^(\d+)\.(\d+)(?:\.(\d+))?/.exec(text) ?? [];
  return major && minor ? [Number(major), Number(minor), Number(patch)] : null;
}

function isAtMost(a: Version, b: Version): boolean {
  const differing = a.findIndex((part, index) => part !== b[index]);
  return differing === -1 || (a[differing] ?? 0) < (b[differing] ?? 0);
}

/** The back end passes the Gateway's texts on as they are. */
function readAnswer<Schema extends z.ZodType>(
  schema: Schema,
  { data, error }: Fetched,
): z.infer<Schema> {
  if (!data || error) throw new Error(error ?? 'The Gateway gave no answer');
  return schema.parse(JSON.parse(data));
}
