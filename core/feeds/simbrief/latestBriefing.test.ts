/*
 * Gives `fetchLatestBriefing` answers in which an end of the flight is missing or damaged, or in
 * which SimBrief itself reports an error.
 */
import { createTestLogger } from '@core/logging/testLogger';
import { expect, test } from 'vitest';
import { fetchLatestBriefing } from './latestBriefing';

const PLACE = { icao_code: 'EDDB', pos_lat: '52.36', pos_long: '13.5' };

test.each([
  [{ origin: PLACE, destination: PLACE }, { success: true }],
  [{ origin: PLACE }, { success: false, code: 'bad_response' }],
  [{ origin: PLACE, destination: { ...PLACE, pos_lat: {} } }, { code: 'bad_response' }],
  [{ fetch: { status: 'Error: Down until noon' } }, { code: 'refused', error: 'Down until noon' }],
])('a briefing leads from one place to another: %j', async (ends, answer) => {
  // The row's fields go beside an empty `navlog`, so only the two ends or the reported status
  // decide the outcome.
  const data = JSON.stringify({ navlog: {}, ...ends });
  const proxyFetch = async () => ({ data, error: null });
  expect(
    await fetchLatestBriefing('ann.b', { proxyFetch, logger: createTestLogger() }),
  ).toMatchObject(answer);
});
