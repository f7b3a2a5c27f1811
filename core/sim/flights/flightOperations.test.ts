import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createTestDelay } from '@common/async/testDelay';
import type { FlightDetail, FlightEdit, FlightRecord } from '@common/sim/flights';
import { createTestRegistry } from '@core/bridge/testRegistry';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { homeFlight } from '../../../dev/simulator/world/plannedFlight';
import { createRecorderInFlight } from '../recorder/testRecorder';
import { registerFlightOperations } from './flightOperations';
import { createFlightStore } from './flightStore';

/**
 * One airport has a name in the data below and the other has none, so both sources of a name are
 * met.
 */
const edit: FlightEdit = {
  startedAt: Date.UTC(2026, 0, 2),
  departureIcao: 'ekzh',
  departureName: '',
  arrivalIcao: 'zzzz',
  arrivalName: 'Meadow',
  aircraftIcao: 'C172',
  aircraftName: 'Tern 180',
  livery: '',
  blockTimeSec: 3600,
  airTimeSec: 3000,
  distanceNm: 80,
  landingCount: 1,
};

let home: string;
/**
 * The file that both dialogs hand back. An empty string makes them act as cancelled.
 */
let picked: string;
let sim: ReturnType<typeof createRecorderInFlight>;
let call: ReturnType<typeof createTestRegistry>['call'];

beforeEach(() => {
  // A new folder for each test, so no flights carry over.
  home = mkdtempSync(join(tmpdir(), 'corvane-logbook-'));
  picked = join(home, 'logbook.csv');
  const folder = join(home, 'flights');
  const logger = createTestLogger();
  const store = createFlightStore({
    folder,
    logger,
    delay: createTestDelay().delay,
    onFault: () => undefined,
  });
  // Shares the store with the operations, so that a recorded flight shows up in the lists they
  // return.
  sim = createRecorderInFlight(store);
  const bridge = createTestRegistry();
  call = bridge.call;
  registerFlightOperations(bridge.registry, {
    electron: {
      dialog: {
        // Read at the time of the call, which lets a test change `picked` halfway.
        showOpenDialog: async () => ({ canceled: !picked, filePaths: [picked] }),
        showSaveDialog: async () => ({ canceled: !picked, filePath: picked }),
      },
      shell: { openPath: async () => '' },
    },
    mainWindow: { current: () => null },
    store,
    recorder: sim.recorder,
    dataManager: { getAirportName: (icao) => (icao === 'EKZH' ? 'Havnstad' : null) },
    folder,
    logger,
  });
});
// A flight may still be written.
afterEach(() => rmSync(home, { recursive: true, maxRetries: 5 }));

const list = () => call('flights:list') as Promise<FlightRecord[]>;

test('flights are entered, changed and deleted by hand', async () => {
  // "ekzh" is stored in capitals and then takes its name from the airport data. ZZZZ is unknown
  // there and keeps the typed "Meadow".
  const flight = (await call('flights:create', edit)) as FlightRecord;
  expect(flight).toMatchObject({
    departure: { icao: 'EKZH', name: 'Havnstad' },
    arrival: { icao: 'ZZZZ', name: 'Meadow' },
  });
  expect(await call('flights:update', flight.id, { ...edit, landingCount: 3 })).toMatchObject({
    id: flight.id,
    landingCount: 3,
  });
  // An id that the store does not have gives null and adds no flight, as the list after it shows.
  expect(await call('flights:update', 'other', edit)).toBeNull();
  expect(await list()).toMatchObject([{ landingCount: 3 }]);
  expect(await call('flights:rows')).toMatchObject([
    { id: flight.id, landingCount: 3, departure: { icao: 'EKZH' }, landing: null },
  ]);
  await call('flights:delete', flight.id);
  expect(await list()).toEqual([]);
});

test('the flight that goes on is safe from changes and a cleared logbook, and ends when deleted', async () => {
  await call('flights:create', edit);
  sim.load(homeFlight());
  sim.fly(60);
  // The flight entered by hand is complete, so the status finds the recorded one.
  const [active] = (await list()).filter(({ status }) => status === 'active');
  expect(await call('flights:update', active?.id, edit)).toBeNull();

  await call('flights:clear');
  sim.fly(10);
  // The entered flight is gone, while the active one is still there after more flying.
  expect(await list()).toMatchObject([{ id: active?.id, status: 'active' }]);
  // The track has to outlast the clearing too, not just the entry in the list.
  const kept = (await call('flights:get', active?.id)) as FlightDetail;
  expect(kept.track.length).toBeGreaterThan(50);
  // Nothing is flown between the two calls, so the live track and the stored count of points must
  // agree.
  expect(await call('flights:liveState')).toMatchObject({
    phase: 'climb',
    flight: { id: active?.id },
    track: { length: (await list())[0]?.pointCount },
  });

  await call('flights:delete', active?.id);
  // Flying on after the deletion must not bring the flight back.
  sim.fly(10);
  expect(await list()).toEqual([]);
});

test('the logbook goes to a CSV file and back, each flight once', async () => {
  await call('flights:create', edit);
  await call('flights:create', { ...edit, departureName: 'A, "b"' });
  expect(await call('flights:exportCsv')).toEqual({ path: picked, count: 2 });
  // Both flights are still in the store, so their ids are known and they count as skipped.
  expect(await call('flights:importCsv')).toEqual({ imported: 0, skipped: 2, rejected: 0 });
  const before = await list();
  await call('flights:clear');
  // The second call comes while the first is under way; it yields null and the flights are not
  // added twice.
  const doubleClick = [call('flights:importCsv'), call('flights:importCsv')];
  expect(await Promise.all(doubleClick)).toEqual([{ imported: 2, skipped: 0, rejected: 0 }, null]);
  // Equal as a whole, so the way through the file must lose no field of these flights.
  expect(await list()).toEqual(before);

  // Adds a row that can't be read as a flight. It is counted as rejected and does not stop the
  // rows before it.
  writeFileSync(picked, `${readFileSync(picked, 'utf8')}no,date\r\n`);
  expect(await call('flights:importCsv')).toEqual({ imported: 0, skipped: 2, rejected: 1 });
  picked = '';
  expect(await call('flights:importCsv')).toBeNull();
  expect(await call('flights:exportCsv')).toBeNull();
});
