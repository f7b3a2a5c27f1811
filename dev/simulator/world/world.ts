/*
 * Keeps the state of one run in a closure: the own flight, the elapsed seconds and the settings
 * from outside. Time moves through advance alone, and each read works out the values for that
 * moment, lays the settings over them and drops the hidden names.
 */
import type { DatarefValue } from '@common/sim/simActions';
import { COMMANDS } from './commands';
import { firstDials, readWorld } from './datarefs';
import { createOwnFlight } from './ownFlight';
import type { PlannedFlight } from './plannedFlight';
import { trafficAt } from './traffic';

export type SimulatorWorld = ReturnType<typeof createWorld>;

/** One run of the simulator, from start to quit. It stands still until somebody looks. */
export function createWorld() {
  const startedAt = Date.now();
  const flight = createOwnFlight();
  /** What was set from outside; it wins over what follows from the flight. */
  const settings = firstDials();
  let isHidden = (_name: string) => false;
  let isStarted = false;
  let isPaused = false;
  let seconds = 0;

  // The last entry for a name wins in a Map, so the settings must stay at the end.
  const read = (): Map<string, DatarefValue> =>
    new Map([
      ...Object.entries(
        readWorld({
          own: flight.now(),
          traffic: trafficAt(seconds),
          isPaused,
          time: new Date(startedAt + 1000 * seconds),
        }),
      ),
      ...settings,
    ]);

  return {
    read: () => new Map([...read()].filter(([name]) => !isHidden(name))),
    set: (name: string, value: DatarefValue) => settings.set(name, value),
    hide(next: typeof isHidden): void {
      isHidden = next;
    },
    // An unknown command does nothing.
    runCommand: (name: string) => COMMANDS[name]?.(settings),
    startFlight: (planned: PlannedFlight) => flight.start(planned),
    start(): void {
      isStarted = true;
    },
    setPaused(next: boolean): void {
      isPaused = next;
    },
    // Traffic and clock follow seconds, so the own flight must move by the same step.
    advance(elapsedS: number): void {
      if (isPaused || !isStarted) return;
      seconds += elapsedS;
      flight.advance(elapsedS);
    },
  };
}
