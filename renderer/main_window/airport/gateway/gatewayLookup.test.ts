/*
 * Tests which X-Plane release is matched to a simulator, and when a recommended pack counts as an
 * update for an airport. The calls to the Gateway are stubbed as globals that answer with JSON
 * text, so the parsing in gatewayLookup runs as well. The airport cases share one scenery list and
 * vary the recommended id and the marker of our own pack.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { checkGatewayUpdate, loadGatewayReleasePacks, pickRelease } from './gatewayLookup';

const answer = (data: unknown) => ({ data: JSON.stringify(data), error: null, statusCode: 200 });
const marker = (sceneryId: number) => ({ sceneryId, icao: 'EDDB', installedAt: '' });
/**
 * Pack 10 came with the simulator; packs 15 and 20 in the cases below did not.
 */
const packs = { releaseVersion: '12.1.0', packIds: new Set([10]) };

afterEach(() => vi.unstubAllGlobals());

function recommend(recommendedSceneryId: number | null): void {
  const scenery = [{ sceneryId: 10 }, { sceneryId: 20, userName: 'Ada', dateApproved: '2025' }];
  vi.stubGlobal('airportAPI', {
    fetchGatewayAirport: async () => answer({ airport: { recommendedSceneryId, scenery } }),
  });
}

// Of equal versions the later text wins: 12.1 is read as 12.1.0, so the second text replaces it.
// In the last row 12.2.0 is too high and beta is no version, which leaves null.
test.each([
  [['12.0.9', '12.1.0', '12.1.1'], '12.1.0'],
  [['12.1', '12.1.0'], '12.1.0'],
  [['12.2.0', 'beta'], null],
])('of %j, 12.1.0 came with %s', (releases, chosen) => {
  expect(pickRelease(releases, [12, 1, 0])).toBe(chosen);
});

test('an unreachable Gateway is a failure, which is tried again, and not an empty answer', async () => {
  vi.stubGlobal('appAPI', { getXPlaneVersion: async () => ({ major: 12, minor: 1, patch: 0 }) });
  vi.stubGlobal('airportAPI', {
    fetchGatewayReleases: async () => ({ data: null, error: 'Timeout after 15000ms' }),
  });

  await expect(loadGatewayReleasePacks()).rejects.toThrow('Timeout after 15000ms');
});

test.each([
  ['the simulator has it', 10, null, null],
  ['nothing is recommended', 0, null, null],
  ['it is newer than what the simulator has', 20, null, { hasUpdate: true, currentPackId: 10 }],
  ['we installed it', 20, marker(20), { hasUpdate: false, currentPackId: 20 }],
  ['we installed another', 20, marker(15), { hasUpdate: true, currentPackId: 15 }],
])('a recommended scenery where %s', async (_case, recommended, installed, info) => {
  recommend(recommended);

  // The code goes in as lower case, while the expected page address has it in capitals.
  const update = await checkGatewayUpdate('eddb', packs, installed);

  if (info === null) expect(update).toBeNull();
  else {
    expect(update).toEqual({
      ...info,
      recommendedPackId: 20,
      artistName: 'Ada',
      dateApproved: '2025',
      gatewayUrl: 'https://gateway.x-plane.com/airports/EDDB/show',
      installedByUs: installed !== null,
    });
  }
});

test('our own pack stays known, without an update, where nothing is recommended', async () => {
  // The id 0 is read as null, which rules out an update, but the marker keeps the lookup from
  // returning null early.
  recommend(0);

  expect(await checkGatewayUpdate('EDDB', packs, marker(20))).toMatchObject({
    hasUpdate: false,
    installedByUs: true,
    currentPackId: 20,
  });
});
