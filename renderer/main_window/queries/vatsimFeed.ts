/** The parts of VATSIM's feed that the program reads. */
export interface VatsimFeed {
  general?: unknown;
  pilots?: VatsimPilot[];
  controllers?: VatsimController[];
  atis?: VatsimAtis[];
  prefiles?: unknown[];
}

export interface VatsimPilot {
  cid: number;
  callsign: string;
  name: string;
  latitude: number;
  longitude: number;
  /** Feet. */
  altitude: number;
  /** Knots. */
  groundspeed: number;
  heading: number;
  transponder: string;
  flight_plan: VatsimFlightPlan | null;
}

/** As filed: every text can be missing or empty. */
export interface VatsimFlightPlan {
  flight_rules?: string | null;
  aircraft_short?: string | null;
  aircraft_faa?: string | null;
  departure?: string | null;
  arrival?: string | null;
  alternate?: string | null;
  altitude?: string | null;
  route?: string | null;
}

export interface VatsimController {
  callsign: string;
  name: string;
  /** MHz. */
  frequency: string;
}

export interface VatsimAtis extends VatsimController {
  atis_code?: string | null;
  text_atis?: string[] | null;
}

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
