/*
 * Fetches the latest briefing of a pilot and words its failures. The query and the import share
 * one fetch function and one cache key, so an imported briefing is at once what the query reads.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { SIMBRIEF_ERROR_CODES, type SimbriefErrorCode } from '@common/feeds/simbrief';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { errorText } from '@common/text/errors';
import { queryOptions, useMutation, useQueryClient } from '@tanstack/react-query';
import type { TFunction } from 'i18next';

export const simbriefQueryKeys = {
  all: ['simbrief'],
  // Begins with the same word as the key for all, so that key matches these entries by prefix.
  latest: (pilotId: string) => ['simbrief', 'latest', pilotId],
};

/** A briefing that could not be had, with the back end's reason. */
export class SimbriefFetchError extends Error {
  override name = 'SimbriefFetchError';
  readonly code: SimbriefErrorCode;

  constructor(message: string, code: SimbriefErrorCode) {
    super(message);
    this.code = code;
  }
}

export async function fetchSimbriefLatest(pilotId: string): Promise<SimbriefOfp> {
  const answer = await simbriefAPI.fetchLatest(pilotId);
  // A query or mutation learns of a failure by a thrown error, so the answer's failure is turned
  // into one.
  if (!answer.success) throw new SimbriefFetchError(answer.error, answer.code);
  return answer.data;
}

export const simbriefLatestQuery = (pilotId: string) =>
  queryOptions({
    queryKey: simbriefQueryKeys.latest(pilotId),
    queryFn: () => fetchSimbriefLatest(pilotId),
  });

/** Fetches the latest briefing of the pilot that it is called with. */
export function useSimbriefImport({ track = true } = {}) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: fetchSimbriefLatest,
    onSuccess: (ofp, pilotId) => {
      // Stored under the key of the pilot that the import was called with.
      client.setQueryData(simbriefLatestQuery(pilotId).queryKey, ofp);
      if (track) trackEvent('simbrief_imported', {});
    },
  });
}

/** What the pilot reads of a failed fetch. */
export function simbriefErrorText(error: unknown, t: TFunction): string {
  const given: unknown = error instanceof Error && 'code' in error ? error.code : null;
  // Codes that are not in the list are dropped, so they never become part of a translation key.
  const code = SIMBRIEF_ERROR_CODES.find((known) => known === given);
  const reason = errorText(error);
  // "HTTP 503" matches, while "HTTP 200: not JSON" keeps the text of its code.
  if (code === 'bad_response' && /^HTTP 5\d\d$/.test(reason)) {
    return t('simbrief.errors.out_of_service');
  }
  return code ? t(`simbrief.errors.${code}`, { reason }) : reason;
}
