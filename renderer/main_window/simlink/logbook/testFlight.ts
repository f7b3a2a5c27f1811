import type { FlightRecord } from '@common/sim/flights';

/** A flight for tests, as the recorder leaves it. */
export const testFlight = (facts: Partial<FlightRecord> = {}): FlightRecord => ({
  id: 'a',
  startedAt: Date.UTC(2026, 0, 2, 8, 30, 12),
  endedAt: Date.UTC(2026, 0, 2, 10),
  status: 'complete',
  aircraft: { icao: 'TRN1', name: 'Tern 180', livery: 'Red_Fox' },
  departure: { icao: 'EKZH', name: 'Havnstad' },
  arrival: { icao: 'XEKZP', name: 'Viborg' },
  blockTimeSec: 5388,
  airTimeSec: 3600,
  distanceNm: 80.26,
  maxAltFt: 5000,
  maxGroundspeedKt: 120,
  fuelStartKg: null,
  fuelEndKg: null,
  landing: null,
  landingCount: 1,
  pointCount: 0,
  preview: [],
  ...facts,
});
