import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { installChromium } from './chromium.mjs';
import { runScript, runTool } from './steps';
import { TEST_COUNTS_FILE, type TestCounts } from './testCounts';

/** Runs every check of the project, whatever the ones before have found. */
const STEPS: Record<string, () => boolean> = {
  'Format, lint and types': () => runScript('check.ts'),
  Tests: () => runTests('vitest.config.ts'),
  Build: () => runScript('build.ts'),
  'End-to-end tests': () => runTests('tests/vitest.config.ts'),
};

/** Tells of failures alone, and leaves out no test beside one marked as the only one. */
const TEST_OPTIONS = [
  '--reporter=dot',
  '--reporter=./scripts/testCounts.ts',
  '--silent=passed-only',
  '--isolate',
  '--allowOnly=false',
];

const total: TestCounts = { passed: 0, failed: 0, skipped: 0 };
const failedSteps: string[] = [];

// Without it, those tests fail that need it.
installChromium();
for (const [name, run] of Object.entries(STEPS)) {
  console.log(`\n── ${name}`);
  const begunAt = performance.now();
  const failedBefore = total.failed;
  const isPassed = run();
  if (!isPassed) {
    failedSteps.push(name);
    // A step can also fail without a failed test, and is then counted itself.
    total.failed = Math.max(total.failed, failedBefore + 1);
  }
  const seconds = ((performance.now() - begunAt) / 1000).toFixed(1);
  console.log(`── ${name}: ${isPassed ? 'passed' : 'FAILED'} in ${seconds} s`);
}
if (failedSteps.length > 0) console.log(`\nFailed: ${failedSteps.join(', ')}`);
const skipped = total.skipped > 0 ? `, ${total.skipped} skipped` : '';
console.log(`\n${total.passed} passed, ${total.failed} failed${skipped}`);
process.exit(failedSteps.length > 0 ? 1 : 0);

function runTests(config: string): boolean {
  mkdirSync('build', { recursive: true });
  rmSync(TEST_COUNTS_FILE, { force: true });
  const isPassed = runTool('vitest', 'run', '--config', config, ...TEST_OPTIONS);
  if (!existsSync(TEST_COUNTS_FILE)) return false;
  const counts: TestCounts = JSON.parse(readFileSync(TEST_COUNTS_FILE, 'utf8'));
  total.passed += counts.passed;
  total.failed += counts.failed;
  total.skipped += counts.skipped;
  return isPassed;
}
