import { existsSync, readFileSync, rmSync } from 'node:fs';
import { installChromium } from './chromium';
import { runScript, runTool } from './steps';

interface TestFile {
  status: string;
  assertionResults: { status: string }[];
}

/** Runs every check of the project, whatever the ones before have found. */
const STEPS: Record<string, () => boolean> = {
  'Format, lint and types': () => runScript('check.ts'),
  Tests: () => runTests('vitest.config.ts'),
  Build: () => runScript('build.ts'),
  'End-to-end tests': () => runTests('tests/vitest.config.ts'),
};
const RESULTS = 'build/test-results.json';

const total = { passed: 0, failed: 0 };
const failedSteps: string[] = [];

installChromium();
for (const [name, run] of Object.entries(STEPS)) {
  console.log(`\n── ${name}`);
  const begunAt = performance.now();
  const isPassed = run();
  if (!isPassed) failedSteps.push(name);
  const seconds = ((performance.now() - begunAt) / 1000).toFixed(1);
  console.log(`── ${name}: ${isPassed ? 'passed' : 'FAILED'} in ${seconds} s`);
}
if (failedSteps.length > 0) console.log(`\nFailed: ${failedSteps.join(', ')}`);
console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exit(failedSteps.length > 0 ? 1 : 0);

function runTests(config: string): boolean {
  rmSync(RESULTS, { force: true });
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${RESULTS}`];
  const isPassed = runTool('vitest', 'run', '--config', config, ...reporters);
  if (!existsSync(RESULTS)) return false;
  const { numPassedTests, numFailedTests, testResults } = JSON.parse(readFileSync(RESULTS, 'utf8'));
  total.passed += numPassedTests;
  total.failed += numFailedTests + testResults.filter(couldNotRun).length;
  return isPassed;
}

/** A file that can't be loaded fails without a single test of it. */
function couldNotRun({ status, assertionResults }: TestFile): boolean {
  return status === 'failed' && assertionResults.every((test) => test.status !== 'failed');
}
