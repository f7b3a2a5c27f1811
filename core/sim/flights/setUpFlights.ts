/*
 * Builds the flight store and the recorder, joins them to the simulator service and the registry,
 * and returns the way to stop them. Data from the simulator enters through the recorder's sink,
 * and events and store faults leave as broadcasts. The order matters: the recorder needs the
 * store, and the sink and the operations need the recorder.
 */
import { join } from 'node:path';
import { delay } from '@common/async/timer';
import type { Foundation } from '@core/foundation';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import type { MainWindow } from '@core/windows/mainWindow';
import { createFlightRecorder } from '../recorder/flightRecorder';
import type { XPlaneService } from '../xplaneService';
import { registerFlightOperations } from './flightOperations';
import { createFlightStore } from './flightStore';
import { createNearbyAirports } from './nearbyAirports';
import { readAircraft } from './readAircraft';

interface FlightNeeds {
  dataManager: XPlaneDataManager;
  xplaneService: XPlaneService;
  mainWindow: Pick<MainWindow, 'current'>;
}

/** The logbook, and the recorder that writes it. */
export function setUpFlights(foundation: Foundation, needs: FlightNeeds) {
  const { registry, logger, userDataFolder } = foundation;
  const { dataManager, xplaneService } = needs;
  const folder = join(userDataFolder, 'flights');
  const store = createFlightStore({
    folder,
    logger,
    delay,
    onFault: (fault) => registry.broadcast('flights:faultChanged', fault),
  });
  const recorder = createFlightRecorder({
    ...createNearbyAirports(dataManager, logger),
    store,
    emit: (event) => registry.broadcast('flights:event', event),
    // `getDataref` is passed on without its object, so it must work without `this`.
    readAircraft: () => readAircraft(xplaneService.getDataref),
    logger,
    delay,
    now: Date.now,
  });
  xplaneService.setRecorderSink(recorder.sink);
  registerFlightOperations(registry, { ...foundation, ...needs, store, recorder, folder });

  return {
    stop(): void {
      // The recorder stops first because it uses the store.
      recorder.stop();
      store.stop();
    },
  };
}
