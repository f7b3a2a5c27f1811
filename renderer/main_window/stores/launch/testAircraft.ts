import type { ScannedAircraft } from '@common/sim/scannedAircraft';

/** An aircraft for tests, with a tank in each wing and a seat before and behind. */
export const testAircraft = (facts: Partial<ScannedAircraft> = {}): ScannedAircraft => ({
  path: 'Aircraft/Laminar Research/Tern 180/Tern_180.acf',
  name: 'Tern 180',
  icao: 'TRN1',
  description: '',
  manufacturer: 'Nordfly',
  studio: '',
  author: '',
  version: '',
  tailNumber: '',
  emptyWeight: 1600,
  maxWeight: 2600,
  maxFuel: 400,
  tankNames: ['Left', 'Right'],
  tankRatios: [0.5, 0.5],
  tankIndices: [0, 2],
  payloadStations: [
    { slot: 0, name: 'Pilot', maxWeight: 250 },
    { slot: 3, name: 'Passenger', maxWeight: 250 },
  ],
  isHelicopter: false,
  engineCount: 1,
  engineType: 'RCP_CRB',
  propCount: 1,
  vneKts: 160,
  vnoKts: 130,
  previewImage: null,
  thumbnailImage: null,
  liveries: [
    { name: 'Default', displayName: 'Default', previewImage: null },
    { name: 'Red_Fox', displayName: 'Red Fox', previewImage: null },
  ],
  xplaneVersion: 12,
  ...facts,
});
