/*
 * Plays one whole run of the simulator program and keeps a report of it in a file. The state moves
 * from loading to ready, to a problem with the flight, or to a taken port, and a timer writes what
 * has changed. The report file is also the switch: once it is gone, the process ends.
 */
import { existsSync, readFileSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';
import { DEFAULT_WEB_API_PORT } from '@common/settings/webApiPort';
import { type FlightInit, validateFlightInit } from '@common/sim/flightInit';
import { replaceFileSync } from '@core/files/replaceFile';
import { type Simulator, startSimulator } from '../startSimulator';
import { readInstallation } from '../world/installation';
import { type StandInReport, standInReportPath } from './standIn';

const REPORT_MS = 200;

/** One run of the program: loads, serves its web API, and goes on until it is ended or its folder is. */
export async function runStandIn(
  xplaneFolder: string,
  loadingMs: number,
  args: string[],
): Promise<void> {
  const argumentOf = (name: string) =>
    args.find((argument) => argument.startsWith(`${name}=`))?.slice(name.length + 1);

  const flightFile = argumentOf('--new_flight_json');
  // Read before the first report, so a flight file that can not be read ends the run without one.
  const flight = flightFile ? readFlight(flightFile) : null;
  const environment = Object.fromEntries(
    Object.entries(process.env).flatMap(([name, value = '']) =>
      name.startsWith('SIM_') ? [[name, value]] : [],
    ),
  );

  let state: StandInReport['state'] = 'loading';
  let simulator: Simulator | null = null;
  let reported = '';
  // Reads the state, the simulator and its flights afresh each time, and replaces the file only
  // when the text differs from the last one.
  function report(): void {
    const flights = [...(flight ? [flight] : []), ...(simulator?.flights() ?? [])];
    const content: StandInReport = {
      pid: process.pid,
      arguments: args,
      environment,
      state,
      flights,
    };
    const text = JSON.stringify(content, null, 2);
    if (text !== reported) replaceFileSync(standInReportPath(xplaneFolder), text);
    reported = text;
  }
  // Has to come before the timer, which takes a missing report for the sign to end.
  report();
  setInterval(() => {
    if (existsSync(standInReportPath(xplaneFolder))) report();
    else process.exit();
  }, REPORT_MS);

  const installation = await readInstallation(xplaneFolder);
  // The state stays "loading" meanwhile, and no port is open yet.
  await pause(loadingMs);
  try {
    const port = Number(argumentOf('--web_server_port') ?? DEFAULT_WEB_API_PORT);
    simulator = await startSimulator(port, installation);
    // Without a flight, or with one that starts, the left side is null and the state becomes
    // "ready". A flight that can not start leaves its problem as the state, while the web API
    // keeps running.
    state = (flight && simulator.startFlight(flight)) ?? 'ready';
  } catch (error) {
    // Like X-Plane, it goes on without its web API, and does not try again.
    if (!(error instanceof Error && 'code' in error && error.code === 'EADDRINUSE')) throw error;
    state = 'port taken';
  }
}

const readFlight = (path: string): FlightInit =>
  validateFlightInit(JSON.parse(readFileSync(path, 'utf8')));
