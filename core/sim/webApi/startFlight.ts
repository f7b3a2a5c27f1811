import { setTimeout as pause } from 'node:timers/promises';
import { type FlightInit, validateFlightInit } from '@common/sim/flightInit';
import type { FlightStartResult } from '@common/sim/simActions';
import { errorText } from '@common/text/errors';
import { unescapeHtml } from '@common/text/html';
import { parseJson } from '@common/text/parseJson';
import { z } from 'zod';
import { describeFetchError, wasRefused } from './requestWebApi';

export interface FlightTiming {
  /** The request is given up when no answer begins within this time. */
  requestTimeoutMs: number;
  /** How long X-Plane may be silent after a dropped request before its process is looked for. */
  recoveryWindowMs: number;
  /** How long it may be silent while there is a process. */
  slowLoadWindowMs: number;
  recoveryProbeMs: number;
}

export const DEFAULT_FLIGHT_TIMING: FlightTiming = {
  requestTimeoutMs: 15_000,
  recoveryWindowMs: 30_000,
  slowLoadWindowMs: 180_000,
  recoveryProbeMs: 1000,
};

interface FlightStartDeps {
  post: (flight: FlightInit, timeoutMs: number) => Promise<Response>;
  isRunning: () => Promise<boolean>;
  isProcessAlive: () => Promise<boolean>;
  /** Ends the wait, and with it the try. */
  signal?: AbortSignal;
  timing: FlightTiming;
}

/**
 * Asks the running X-Plane for another flight. X-Plane may drop the connection while it loads, so a
 * failed request is judged only once X-Plane has answered again, or has had the time to.
 */
export async function startFlight(
  value: unknown,
  { post, isRunning, isProcessAlive, signal, timing }: FlightStartDeps,
): Promise<FlightStartResult> {
  async function send(flight: FlightInit, isRepeat = false): Promise<FlightStartResult> {
    let response: Response;
    try {
      response = await post(flight, timing.requestTimeoutMs);
    } catch (error) {
      signal?.throwIfAborted();
      const connectionDropped = describeFetchError(error);
      const neverArrived = wasRefused(error);
      const isGone = neverArrived && !(await isProcessAlive());
      // Refused twice, there is nobody to wait for.
      if (isGone || (isRepeat && neverArrived) || !(await comesBack())) {
        return {
          success: false,
          reason: 'connection_lost',
          error: `Lost the connection to X-Plane while it loaded the flight (${connectionDropped}).`,
          connectionDropped,
          ...(isGone && { isGone }),
        };
      }
      const answer: FlightStartResult = neverArrived ? await send(flight, true) : { success: true };
      return { ...answer, connectionDropped };
    }
    return readAnswer(response);
  }

  async function comesBack(): Promise<boolean> {
    const { recoveryWindowMs, slowLoadWindowMs, recoveryProbeMs } = timing;
    const startedAt = performance.now();
    for (;;) {
      await pause(recoveryProbeMs, null, { signal });
      if (await isRunning()) {
        signal?.throwIfAborted();
        return true;
      }
      const elapsedMs = performance.now() - startedAt;
      if (elapsedMs >= Math.max(recoveryWindowMs, slowLoadWindowMs)) return false;
      if (elapsedMs >= recoveryWindowMs && !(await isProcessAlive())) return false;
    }
  }

  let flight: FlightInit;
  try {
    flight = validateFlightInit(value);
  } catch (error) {
    return { success: false, reason: 'invalid_payload', error: errorText(error) };
  }
  return send(flight);
}

const MAX_WORDS_LENGTH = 300;

const answerRecord = z.looseObject({ error_code: z.string() });
const errorMessage = z.object({ error_message: z.string() });

async function readAnswer(response: Response): Promise<FlightStartResult> {
  try {
    const body = await response.text();
    const { status } = response;
    if (!response.ok) {
      return { ...parseFlightRejection(body, `HTTP ${status}`), httpStatus: status };
    }
    // X-Plane's documentation promises no words with a yes.
    if (!body.trim()) return { success: true };
    const answer = answerRecord.safeParse(JSON.parse(body));
    if (!answer.success) {
      const error = 'X-Plane returned an invalid flight initialization response.';
      return { success: false, reason: 'invalid_response', error };
    }
    const code = answer.data.error_code;
    if (code === 'success') return { success: true };
    return parseFlightRejection(body, `X-Plane rejected the flight: ${code}`);
  } catch (error) {
    return { success: false, reason: 'invalid_response', error: describeFetchError(error) };
  }
}

function parseFlightRejection(body: string, fallback: string) {
  const answer = answerRecord.safeParse(parseJson(body));
  if (!answer.success) {
    const error = wordsOf(body) || fallback;
    return { success: false, reason: 'http_error', error } as const;
  }
  const error = errorMessage.safeParse(answer.data).data?.error_message ?? fallback;
  return {
    success: false,
    reason: 'xplane_rejected',
    code: answer.data.error_code,
    error,
  } as const;
}

/** What a web server says, which it may say as a page. */
const wordsOf = (body: string): string =>
  unescapeHtml(body.replace(/<(head|style|script)\b.*?<\/\1>|<!?\/?[a-z][^>]*>/gis, ' '))
    .replace(/\s+/g, ' ')
    .trim()
    .slice(0, MAX_WORDS_LENGTH);
