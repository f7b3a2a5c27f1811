import type { DatarefValue, FlightStartResult, SimActionResult } from '@common/sim/simActions';
import { z } from 'zod';
import { isDatarefValue } from './datarefValue';
import { readJson, requestWebApi, webApiPath } from './requestWebApi';
import { DEFAULT_FLIGHT_TIMING, type FlightTiming, startFlight } from './startFlight';

const RUNNING_CHECK_MS = 2000;

type Named = 'datarefs' | 'commands';

const NOT_FOUND: Record<Named, string> = {
  datarefs: 'Dataref not found',
  commands: 'Command not found',
};

const capabilities = z.object({ api: z.object({ versions: z.array(z.string()) }) });
const foundIds = z.object({ data: z.tuple([z.object({ id: z.number() })], z.unknown()) });
const valueAnswer = z.object({ data: z.custom<DatarefValue>(isDatarefValue) });

export type XPlaneRestClient = ReturnType<typeof createXPlaneRestClient>;

interface RestClientDeps {
  port: number;
  isProcessAlive: () => Promise<boolean>;
  flightTiming?: Partial<FlightTiming>;
}

/** Single requests to the running X-Plane. None of them throws, unless it is called off. */
export function createXPlaneRestClient({ port, isProcessAlive, flightTiming }: RestClientDeps) {
  // X-Plane numbers its datarefs and commands anew each time it starts.
  let knownIds = noIds();
  const forgetIds = () => {
    knownIds = noIds();
  };

  const request: typeof requestWebApi = async (...args) => {
    try {
      return await requestWebApi(...args);
    } catch (error) {
      forgetIds();
      throw error;
    }
  };

  async function resolveId(kind: Named, name: string): Promise<number | null> {
    // An answer that arrives after the ids were forgotten must not be remembered.
    const known = knownIds[kind];
    const knownId = known.get(name);
    if (knownId !== undefined) return knownId;

    const filter = `filter[name]=${encodeURIComponent(name)}&fields=id`;
    const response = await request(port, `${webApiPath}/${kind}?${filter}`);
    const answer = foundIds.safeParse(await readJson(response));
    const id = answer.data?.data[0].id;
    if (!id) return null;
    known.set(name, id);
    return id;
  }

  /** Does something to a dataref or command, of which X-Plane says only whether it worked. */
  async function act(
    kind: Named,
    name: string,
    send: (id: number) => Promise<Response>,
  ): Promise<SimActionResult> {
    try {
      const id = await resolveId(kind, name);
      if (id === null) return { success: false, error: NOT_FOUND[kind] };
      const response = await send(id);
      const body = await response.text();
      if (response.ok) return { success: true };
      knownIds[kind].delete(name);
      return { success: false, error: body };
    } catch (error) {
      return { success: false, error: String(error) };
    }
  }

  async function isRunning(): Promise<boolean> {
    try {
      const timeoutMs = RUNNING_CHECK_MS;
      const response = await request(port, `${webApiPath}/datarefs?limit=1`, { timeoutMs });
      await response.body?.cancel();
      if (!response.ok) forgetIds();
      return response.ok;
    } catch {
      return false;
    }
  }

  async function getCapabilities(): Promise<unknown> {
    try {
      // Also for the answer's end: another program on the port may never come to one.
      const signal = AbortSignal.timeout(RUNNING_CHECK_MS);
      return await readJson(await request(port, '/api/capabilities', { signal }));
    } catch {
      return null;
    }
  }

  return {
    forgetIds,
    isRunning,
    getCapabilities,

    /** X-Plane answers, but lacks the web API that came with 12.4. */
    async isTooOld(): Promise<boolean> {
      const { data } = capabilities.safeParse(await getCapabilities());
      return data !== undefined && !data.api.versions.includes('v3');
    },

    async getDataref(name: string): Promise<DatarefValue | null> {
      try {
        const id = await resolveId('datarefs', name);
        if (id === null) return null;
        const response = await request(port, `${webApiPath}/datarefs/${id}/value`);
        return valueAnswer.safeParse(await readJson(response)).data?.data ?? null;
      } catch {
        return null;
      }
    },

    setDataref: (name: string, value: unknown) =>
      act('datarefs', name, (id) =>
        request(port, `${webApiPath}/datarefs/${id}/value`, {
          method: 'PATCH',
          body: { data: value },
        }),
      ),

    async commandExists(name: string): Promise<boolean> {
      try {
        return (await resolveId('commands', name)) !== null;
      } catch {
        return false;
      }
    },

    /** A duration of 0 seconds is a short press. */
    activateCommand: (name: string, duration = 0) =>
      act('commands', name, (id) =>
        request(port, `${webApiPath}/command/${id}/activate`, {
          method: 'POST',
          body: { duration },
        }),
      ),

    /** Throws when the caller's signal ends the wait; the flight is not sent from then on. */
    startFlight: (flight: unknown, signal?: AbortSignal): Promise<FlightStartResult> =>
      startFlight(flight, {
        post: (data, timeoutMs) =>
          request(port, `${webApiPath}/flight`, {
            method: 'POST',
            body: { data },
            timeoutMs,
            signal,
          }),
        isRunning,
        isProcessAlive,
        signal,
        timing: { ...DEFAULT_FLIGHT_TIMING, ...flightTiming },
      }),
  };
}

const noIds = (): Record<Named, Map<string, number>> => ({
  datarefs: new Map(),
  commands: new Map(),
});
