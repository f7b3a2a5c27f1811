/*
 * Runs the simulator from a terminal: it starts it on the port from PORT or the default one, then
 * carries out the commands typed on standard input.
 */
import { createInterface } from 'node:readline';
import { DEFAULT_WEB_API_PORT } from '@common/settings/webApiPort';
import { startSimulator } from './startSimulator';
import { refuseFlight } from './webApi/restApi';

const simulator = await startSimulator(Number(process.env.PORT ?? DEFAULT_WEB_API_PORT));

/** What can be typed while it runs. */
const COMMANDS: Record<string, () => unknown> = {
  pause: () => simulator.setPaused(true),
  resume: () => simulator.setPaused(false),
  stall: () => simulator.setStalled(true),
  recover: () => simulator.setStalled(false),
  drop: simulator.dropLink,
  quit: simulator.quit,
  restart: simulator.restart,
  // Holds for each flight that comes in from now on, until "accept" takes it back.
  refuse: () => simulator.answerFlights(refuseFlight('missing_airport')),
  accept: () => simulator.answerFlights(null),
};

console.info(`Simulator: http://127.0.0.1:${simulator.port}`);
console.info(`Type ${Object.keys(COMMANDS).join(', ')}`);
for await (const line of createInterface({ input: process.stdin })) {
  const run = COMMANDS[line.trim()];
  // Waits for the command to finish before the next line is taken, so "quit" is over before a
  // "restart" typed after it.
  if (run) await run();
  else console.info(`There is no "${line.trim()}"`);
}
