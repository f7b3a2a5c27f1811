/*
 * Samples memory and the lateness of a 10 ms timer, while measureLoad and measureStart clock a
 * piece of work and print it as a row. Its functions share one peak and one stand-still, cleared
 * at the start of each measurement, so measurements have to run one after the other. Progress
 * messages come in through noteProgress meanwhile and add a row for each finished step that gives
 * a count. The timer runs until stop.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import type { AirportSummary } from '@common/airports/airport';
import type { LoadingProgress, LoadingStatus } from '@common/app/loading';
import type { TestNavData } from '@core/navdata/testNavData';

const STEPS = ['airports', 'navaids', 'waypoints', 'airspaces', 'airways'] as const;
const SAMPLE_MS = 10;

/** Watches the memory and the event loop of the process, and prints what a load took. */
export function createMeter() {
  let peakMb = 0;
  let longestStandstillMs = 0;
  let sampledAt = performance.now();
  const timer = setInterval(() => {
    const now = performance.now();
    // A tick that comes 260 ms after the last one means that the loop stood still for about 250
    // ms.
    longestStandstillMs = Math.max(longestStandstillMs, now - sampledAt - SAMPLE_MS);
    sampledAt = now;
    peakMb = Math.max(peakMb, process.memoryUsage.rss() / 1e6);
  }, SAMPLE_MS);

  const stepsBegunAt = new Map<string, number>();
  let messages = 0;

  function reset(): void {
    peakMb = 0;
    longestStandstillMs = 0;
    // Without this, a wait before the reset would count as a stand-still of the next measurement.
    sampledAt = performance.now();
  }

  function print(name: string, begunAt: number, rows: number): void {
    const seconds = ((performance.now() - begunAt) / 1000).toFixed(2);
    const columns = [name.padEnd(30), `${seconds} s`.padStart(8), `${rows} rows`.padStart(14)];
    console.log(`${columns.join('')}${`${peakMb.toFixed(0)} MB`.padStart(9)}`);
  }

  return {
    noteProgress({ step, status, count }: LoadingProgress): void {
      messages += 1;
      // A step's time runs from its first message; later ones keep that beginning.
      const begunAt = stepsBegunAt.get(step) ?? performance.now();
      stepsBegunAt.set(step, begunAt);
      if (status === 'complete' && count !== undefined) print(`  ${step}`, begunAt, count);
    },

    /** Loads everything, and asks another question all the while. */
    async measureLoad(name: string, { call }: TestNavData): Promise<void> {
      await call('app:getLoadingStatus');
      // Comes after the first answer, so that what it took stays out of the figures.
      reset();
      const begunAt = performance.now();
      let isLoading = true;
      const load = Promise.resolve(call('app:startLoading')).finally(() => {
        isLoading = false;
      });
      let slowestAnswerMs = 0;
      // Ends only after a last answer and pause, which therefore count in the total time printed
      // below.
      while (isLoading) {
        const askedAt = performance.now();
        await call('nav:getVORsInRadius', 50, 8, 100);
        slowestAnswerMs = Math.max(slowestAnswerMs, performance.now() - askedAt);
        await sleep(SAMPLE_MS);
      }
      await load;

      // The bridge table types this answer.
      const { status } = (await call('app:getLoadingStatus')) as LoadingStatus;
      print(
        name,
        begunAt,
        STEPS.reduce((sum, step) => sum + status[step].count, 0),
      );
      console.log(`  ${messages} progress messages`);
      console.log(`  longest stand-still of the event loop ${longestStandstillMs.toFixed(0)} ms`);
      console.log(`  slowest answer to another operation ${slowestAnswerMs.toFixed(0)} ms`);
    },

    /** From the start of the back end to the list of airports. */
    async measureStart(name: string, { call }: TestNavData): Promise<void> {
      reset();
      const begunAt = performance.now();
      await call('app:getLoadingStatus');
      const airports = (await call('get-airports')) as AirportSummary[];
      print(name, begunAt, airports.length);
    },

    // A running interval would keep the process alive.
    stop: () => clearInterval(timer),
  };
}
