/*
 * Counts a run's tests by how they ended and writes the sums to a file as JSON. `test.ts` names
 * this module to vitest as a reporter, deletes the file before each run and reads it afterwards;
 * if it is missing then, the run counts as failed.
 */
import { writeFileSync } from 'node:fs';
import type { Reporter, TestModule } from 'vitest/node';

export type TestCounts = Record<'passed' | 'failed' | 'skipped', number>;

/** Where `npm test` finds the counts of each run, to add them up. */
export const TEST_COUNTS_FILE = 'build/test-counts.json';

export default class TestCountsReporter implements Reporter {
  onTestRunEnd(files: readonly TestModule[]): void {
    const states = files.flatMap((file) =>
      [...file.children.allTests()].map((test) => test.result().state),
    );
    const count = (state: string) => states.filter((other) => other === state).length;
    const passed = count('passed');
    const failed = count('failed');
    // Whatever neither passed nor failed counts as skipped: of 5 tests with 3 passed and 1 failed,
    // that is 1.
    const counts: TestCounts = { passed, failed, skipped: states.length - passed - failed };
    writeFileSync(TEST_COUNTS_FILE, JSON.stringify(counts));
  }
}
