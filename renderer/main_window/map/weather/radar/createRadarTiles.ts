const MINUTE_MS = 60_000;
/**
 * The service refuses whoever asks for more than 100 tiles a minute. What the pilot looks at may use
 * nearly all of that; what is fetched ahead leaves some.
 */
const TILES_PER_MINUTE = { now: 95, ahead: 80 };
/** Fetched ahead at the same time, so that the service never sees a rush. */
const AHEAD_AT_ONCE = 4;
const TIMEOUT_MS = 15_000;
/** A large screen shows 40 at once, of each of 13 frames, and the pilot looks around. */
const KEPT_TILES = 1500;
const TOO_MANY_REQUESTS = 429;

interface WantedTile extends PromiseWithResolvers<ArrayBuffer> {
  urgency: keyof typeof TILES_PER_MINUTE;
  isBegun: boolean;
}

/** Fetches the radar's tiles no faster than its service allows, and keeps the latest of them. */
export function createRadarTiles(fetchTile: typeof fetch = (...request) => fetch(...request)) {
  const kept = new Map<string, ArrayBuffer>();
  const wanted = new Map<string, WantedTile>();
  let requestTimes: number[] = [];
  let pausedUntilMs = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function fetchNext(): void {
    clearTimeout(timer);
    // The computer's clock can be set back.
    const now = performance.now();
    requestTimes = requestTimes.filter((time) => time > now - MINUTE_MS);
    const waiting = [...wanted].filter(([, { isBegun }]) => !isBegun);
    const inOrder = (['now', 'ahead'] as const).flatMap((urgency) =>
      waiting.filter(([, tile]) => tile.urgency === urgency),
    );
    let ahead = [...wanted.values()].filter(
      ({ urgency, isBegun }) => isBegun && urgency === 'ahead',
    ).length;
    for (const [address, tile] of inOrder) {
      // Each that comes makes room for the next.
      if (tile.urgency === 'ahead' && ahead === AHEAD_AT_ONCE) return;
      const [oldest = now] = requestTimes;
      const isPaused = now < pausedUntilMs;
      if (isPaused || requestTimes.length >= TILES_PER_MINUTE[tile.urgency]) {
        const nextMs = isPaused ? pausedUntilMs : oldest + MINUTE_MS;
        timer = setTimeout(fetchNext, nextMs - now + 1);
        return;
      }
      requestTimes.push(now);
      tile.isBegun = true;
      if (tile.urgency === 'ahead') ahead += 1;
      load(address)
        .then(
          (content) => {
            if (!content) return;
            wanted.delete(address);
            keep(address, content);
            tile.resolve(content);
          },
          (error) => {
            wanted.delete(address);
            tile.reject(error);
          },
        )
        .then(fetchNext);
    }
  }

  /** Null when the service wants to be left alone for a while: the tile is then to be asked for again. */
  async function load(address: string): Promise<ArrayBuffer | null> {
    const response = await fetchTile(address, { signal: AbortSignal.timeout(TIMEOUT_MS) });
    if (response.ok) {
      const type = response.headers.get('Content-Type') ?? '';
      if (!type.startsWith('image/')) throw new Error(`Radar tile of type ${type}`);
      return response.arrayBuffer();
    }
    if (response.status !== TOO_MANY_REQUESTS) throw new Error(`Radar tile ${response.status}`);
    const pauseMs = 1000 * Number(response.headers.get('Retry-After')) || MINUTE_MS;
    pausedUntilMs = performance.now() + pauseMs;
    const tile = wanted.get(address);
    if (tile) tile.isBegun = false;
    return null;
  }

  function keep(address: string, content: ArrayBuffer): void {
    kept.set(address, content);
    const [oldest] = kept.keys();
    if (kept.size > KEPT_TILES && oldest !== undefined) kept.delete(oldest);
  }

  function want(address: string, urgency: WantedTile['urgency']): WantedTile {
    const known = wanted.get(address);
    if (known) {
      if (urgency === 'now') known.urgency = urgency;
      return known;
    }
    const tile = { ...Promise.withResolvers<ArrayBuffer>(), urgency, isBegun: false };
    // What is fetched ahead may fail unheard.
    tile.promise.catch(() => undefined);
    wanted.set(address, tile);
    return tile;
  }

  return {
    has: (address: string): boolean => kept.has(address),

    /** A tile that is to be shown, until the signal says that it isn't. */
    get(address: string, signal: AbortSignal): Promise<ArrayBuffer> {
      const content = kept.get(address);
      if (content) return Promise.resolve(content);
      const tile = want(address, 'now');
      signal.addEventListener('abort', () => {
        tile.urgency = 'ahead';
      });
      fetchNext();
      return tile.promise;
    },

    /** Fetches these slowly, in their order, and none that were asked for so before. */
    fetchAhead(addresses: readonly string[]): void {
      for (const [address, { urgency, isBegun, reject }] of wanted) {
        if (urgency === 'now' || isBegun) continue;
        wanted.delete(address);
        reject(new DOMException('No longer wanted', 'AbortError'));
      }
      for (const address of addresses) if (!kept.has(address)) want(address, 'ahead');
      fetchNext();
    },
  };
}
