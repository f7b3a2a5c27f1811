/*
 * Checks the user, asks SimBrief through the given proxy fetch and sorts the answer into a
 * normalised flight plan or a failure with a code and a text. The body is judged before the HTTP
 * error, as SimBrief's own message says more than the bare status. A refused user never reaches
 * the network or the log; a failed answer is logged with the time it took.
 */
import { isPlainObject } from '@common/collections/isPlainObject';
import type { Fetched } from '@common/feeds/fetched';
import type { SimbriefErrorCode, SimbriefOfpResult } from '@common/feeds/simbrief';
import type { SimbriefAirport } from '@common/plan/simbriefOfp';
import { isValidSimbriefUser } from '@common/plan/simbriefUser';
import { parseJson } from '@common/text/parseJson';
import type { ProxyFetch } from '@core/http/proxyFetch';
import { SERVICES } from '@core/http/services';
import type { Logger } from '@core/logging/logger';
import { normaliseSimbriefOfp } from './normaliseSimbriefOfp';

interface BriefingDeps {
  proxyFetch: ProxyFetch;
  logger: Pick<Logger, 'main'>;
}

/** Fetches the latest briefing of a pilot, by pilot identifier or user name. */
export async function fetchLatestBriefing(
  user: string,
  { proxyFetch, logger }: BriefingDeps,
): Promise<SimbriefOfpResult> {
  if (!isValidSimbriefUser(user)) {
    return failure('invalid_user', 'Invalid Pilot ID or username');
  }
  const startedAt = performance.now();
  // Trimmed because the choice of the key below tests the whole text: " 12345" with its blank
  // would be sent as a user name.
  const result = parseSimbriefResponse(await proxyFetch(buildSimbriefOfpUrl(user.trim())));
  if (!result.success) {
    const elapsedMs = Math.round(performance.now() - startedAt);
    logger.main.warn(`SimBrief fetch failed in ${elapsedMs}ms: ${result.code} (${result.error})`);
  }
  return result;
}

function buildSimbriefOfpUrl(user: string): string {
  // One to ten digits are a pilot identifier, so "1234567" becomes `userid=1234567`; "pilot12" or
  // eleven digits go out as `username`.
  const userKey = /^\d{1,10}$/.test(user) ? 'userid' : 'username';
  const query = new URLSearchParams({ [userKey]: user, json: 'v2' });
  return `${SERVICES.simbrief}/api/xml.fetcher.php?${query}`;
}

/** SimBrief answers its own errors in JSON, with an HTTP error beside them. */
function parseSimbriefResponse({ data, error, statusCode }: Fetched): SimbriefOfpResult {
  if (!data) return failure('network', error ?? 'No data received');
  const briefing = parseJson(data);
  if (briefing === undefined) {
    return failure('bad_response', error ?? `HTTP ${statusCode ?? '?'}: not JSON`);
  }
  if (!isPlainObject(briefing)) return failure('bad_response', 'Unexpected response shape');

  const status = isPlainObject(briefing.fetch) ? String(briefing.fetch.status) : '';
  // "Error: No flight plan on file" loses its prefix and becomes `no_plan`. A missing status reads
  // "undefined" and passes on.
  if (/^error/i.test(status)) {
    const message = status.replace(/^error:\s*/i, '');
    return failure(classifySimbriefError(message), message);
  }
  // The HTTP error counts only here, once the JSON has shown no error of its own.
  if (error) return failure('bad_response', error);
  if (typeof briefing.navlog !== 'object' || !briefing.navlog) {
    return failure('bad_response', 'Response has no navlog');
  }
  const ofp = normaliseSimbriefOfp(briefing);
  const ends = [ofp.origin, ofp.destination];
  // Both ends need a code and degrees that begin with a digit, after a minus at most, so an empty
  // or missing position is refused.
  if (!ends.every(isPlaced)) return failure('bad_response', 'Unexpected response shape');
  return { success: true, data: ofp };
}

/** Nobody can draw a flight from or to nowhere. */
const isPlaced = ({ icao_code, pos_lat, pos_long }: SimbriefAirport): boolean =>
  icao_code !== '' && [pos_lat, pos_long].every((degrees) => /^-?\d/.test(degrees ?? ''));

function classifySimbriefError(message: string): SimbriefErrorCode {
  if (/no flight plan/i.test(message)) return 'no_plan';
  return /(unknown|invalid) user/i.test(message) ? 'unknown_user' : 'refused';
}

const failure = (code: SimbriefErrorCode, error: string): SimbriefOfpResult => ({
  success: false,
  code,
  error,
});
