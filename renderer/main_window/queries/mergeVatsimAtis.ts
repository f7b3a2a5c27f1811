import type { VatsimAtis } from '@common/feeds/vatsimFeed';

/** The stations that had a text, by callsign. */
export type AtisMemory = ReadonlyMap<string, { atis: VatsimAtis; seenAt: number }>;

const ATIS_KEPT_MS = 120_000;

/** Keeps the text of a station for a while after the feed drops it, so that it doesn't blink. */
export function mergeVatsimAtis(
  memory: AtisMemory,
  incoming: readonly VatsimAtis[],
  now: number,
): { atis: VatsimAtis[]; memory: AtisMemory } {
  const fresh = new Map([...memory].filter(([, { seenAt }]) => now - seenAt <= ATIS_KEPT_MS));
  const callsigns = new Set(incoming.map(({ callsign }) => callsign));

  for (const atis of incoming) {
    if (atis.text_atis?.length) fresh.set(atis.callsign, { atis, seenAt: now });
  }
  const fromFeed = incoming.map((station) => fresh.get(station.callsign)?.atis ?? station);
  const vanished = [...fresh.values()]
    .map(({ atis }) => atis)
    .filter(({ callsign }) => !callsigns.has(callsign));
  return { atis: [...fromFeed, ...vanished], memory: fresh };
}
