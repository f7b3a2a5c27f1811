/*
 * Connects the bridge's `flights:` calls with the flight store, the recorder and the CSV code.
 * Changes by hand take the same path: the edit is applied, airport names are filled in, the store
 * is written, and then an event is broadcast. The flight that is still being recorded is kept out
 * of edits and exports. Export and import first ask for a file and return null when none is
 * chosen.
 */
import { mkdir, readFile } from 'node:fs/promises';
import type { AircraftHint } from '@common/sim/flights';
import type { Registrar } from '@core/bridge/registry';
import { replaceFile } from '@core/files/replaceFile';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import { createFileDialogs, type DialogDeps } from '@core/system/fileDialogs';
import type { Shell } from 'electron';
import { z } from 'zod';
import type { FlightRecorder } from '../recorder/flightRecorder';
import { decodeCsv } from './csv';
import { applyFlightEdit, flightEdit, newManualFlight, withAirportNames } from './editFlight';
import { toFlightRow } from './flightRow';
import type { FlightStore } from './flightStore';
import { logbookFromCsv, logbookToCsv } from './logbookCsv';

interface FlightOperationDeps extends DialogDeps {
  electron: DialogDeps['electron'] & { shell: Pick<Shell, 'openPath'> };
  store: FlightStore;
  recorder: Pick<FlightRecorder, 'liveState' | 'setAircraftHint' | 'setEnabled' | 'discard'>;
  dataManager: Pick<XPlaneDataManager, 'getAirportName'>;
  folder: string;
  logger: Pick<Logger, 'tracker'>;
}

/**
 * Arguments come as a list, so even a single one is described as a tuple.
 */
const flightId = z.tuple([z.string()]);
const name = z.string().nullable();
const aircraftHint: z.ZodType<AircraftHint> = z.object({ icao: name, name, livery: name });
const CSV_FILES = [{ name: 'CSV', extensions: ['csv'] }];

/** The logbook, as pages read and change it. */
export function registerFlightOperations(
  { handle, broadcast }: Registrar,
  deps: FlightOperationDeps,
): void {
  const { electron, mainWindow, store, recorder, dataManager, folder, logger } = deps;
  const { pickFile, pickNewFile } = createFileDialogs(deps);
  // Does nothing without a window, or when it has the focus already.
  const bringForward = () => {
    const window = mainWindow.current();
    if (window?.isFocused() === false) window.focus();
  };
  // Called without its object from here on, so `getAirportName` must not depend on `this`.
  const nameOf = dataManager.getAirportName;

  handle('flights:list', async () => [...(await store.list())]);
  handle('flights:rows', async () => (await store.list()).map(toFlightRow));
  handle('flights:get', flightId, ([id]) => store.get(id));
  handle('flights:delete', flightId, ([id]) => {
    // The recorder lets go of the flight before the store deletes it; a flight still being
    // recorded would otherwise go on being written.
    recorder.discard(id);
    return store.delete(id);
  });
  handle('flights:clear', () => store.clear());
  handle('flights:fault', () => store.fault());

  handle('flights:update', z.tuple([z.string(), flightEdit]), async ([id, edit]) => {
    const known = await store.find(id);
    // The recorder still writes the active flight, so it can't be edited. The page gets null for
    // it, as for an unknown id.
    if (!known || known.status === 'active') return null;
    // Names come after the edit, because they are looked up by the new identifiers: "ekzh" has to
    // be "EKZH" first.
    const flight = withAirportNames(applyFlightEdit(known, edit), nameOf);
    await store.replace(flight);
    broadcast('flights:event', { type: 'flightUpdated', flight });
    return flight;
  });
  handle('flights:create', z.tuple([flightEdit]), async ([edit]) => {
    const flight = withAirportNames(newManualFlight(edit), nameOf);
    await store.add([flight]);
    // A new flight is announced with the same event as a changed one.
    broadcast('flights:event', { type: 'flightUpdated', flight });
    return flight;
  });

  handle('flights:liveState', () => recorder.liveState());
  handle('flights:setAircraftHint', z.tuple([aircraftHint.nullable()]), ([hint]) =>
    recorder.setAircraftHint(hint),
  );
  handle('flights:setEnabled', z.tuple([z.boolean()]), ([isEnabled]) =>
    recorder.setEnabled(isEnabled),
  );

  handle('flights:openFolder', async () => {
    // The folder may not exist before the first flight is written.
    await mkdir(folder, { recursive: true });
    return electron.shell.openPath(folder);
  });

  handle('flights:exportCsv', async () => {
    // Taken before the dialog opens, so the file holds the logbook as it was when the export was
    // asked for.
    const flights = (await store.list()).filter(({ status }) => status !== 'active');
    // The first ten characters of the ISO form, such as 2026-01-02. The day is that of UTC, not of
    // the local clock.
    const today = new Date().toISOString().slice(0, 'yyyy-mm-dd'.length);
    bringForward();
    const path = await pickNewFile({
      title: 'Export logbook',
      defaultPath: `corvane-logbook-${today}.csv`,
      filters: CSV_FILES,
    });
    if (!path) return null;
    await replaceFile(path, logbookToCsv(flights));
    logger.tracker.info(`Exported ${flights.length} flight(s) to CSV`);
    return { path, count: flights.length };
  });

  handle('flights:importCsv', async () => {
    bringForward();
    const path = await pickFile({
      title: 'Import logbook',
      properties: ['openFile'],
      filters: CSV_FILES,
    });
    if (!path) return null;
    const { flights, rejectedLines } = logbookFromCsv(decodeCsv(await readFile(path)));
    // Read after the dialog has closed, so flights that ended in the meantime are known as well.
    const known = new Set((await store.list()).map(({ id }) => id));
    const added = flights.flatMap((flight) => {
      if (known.has(flight.id)) return [];
      // Adding the id here also catches repeats within the file: with b known, rows a, a, b add
      // one flight and skip two.
      known.add(flight.id);
      return withAirportNames(flight, nameOf);
    });
    const [first] = added;
    // One event stands for the whole import and carries its first flight. With nothing new,
    // neither the store nor the pages are troubled.
    if (first) {
      await store.add(added);
      broadcast('flights:event', { type: 'flightUpdated', flight: first });
    }
    // Rejected lines never became flights, so they are not among the skipped: two known flights
    // and one unreadable row give 0, 2 and 1.
    const counts = {
      imported: added.length,
      skipped: flights.length - added.length,
      rejected: rejectedLines.length,
    };
    logger.tracker.info(
      `Imported ${counts.imported} flight(s) from CSV, ${counts.skipped} already present, ${counts.rejected} unreadable`,
    );
    return counts;
  });
}
