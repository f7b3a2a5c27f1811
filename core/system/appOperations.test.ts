/*
 * Runs the application-wide operations against a test registry, with a real config store in a
 * temporary folder, so that acknowledging the notice goes through the store and not through a
 * stub. registerFor builds a new registry, logger, store and list of crash details on each call
 * and hands back what a test needs to ask and to look. The folder is the one thing that two
 * registrations in a test share.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createConfigStore } from '@core/config/configStore';
import { type CrashDetails, createCrashReporter } from '@core/logging/crashReporter';
import { createTestLogger } from '@core/logging/testLogger';
import { validateXPlanePath } from '@core/navdata/installations/validateXPlanePath';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { createTestRegistry } from '../bridge/testRegistry';
import { registerAppOperations } from './appOperations';

let folder: string;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'app-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

function registerFor({ isTestRun }: { isTestRun: boolean }) {
  const logger = createTestLogger();
  const reports: CrashDetails[] = [];
  const { registry, call } = createTestRegistry();
  registerAppOperations(registry, {
    electron: { app: { getVersion: () => '1.2.3' } },
    noticesFile: join(folder, 'notices.json'),
    cliFlags: { help: false, version: false, resetCache: false, xpArgs: [] },
    config: createConfigStore({ folder, logger, validateXPlanePath }),
    crashReporter: {
      ...createCrashReporter(),
      // Replaces one method of a real reporter. It still has to call run, because the error is
      // logged in there and would otherwise never reach the logger that the test reads.
      withDetails(details, run) {
        reports.push(details);
        return run();
      },
    },
    logger,
    isTestRun,
  });
  return { call, logger, reports };
}

test('shows the simulation notice until it is acknowledged, and never in tests', () => {
  // The folder is new and holds no acknowledgement, so only isTestRun can make this answer false;
  // the same question with isTestRun off answers true below.
  expect(registerFor({ isTestRun: true }).call('app:getSimulationNotice')).toEqual({
    shouldShow: false,
  });
  const { call } = registerFor({ isTestRun: false });
  expect(call('app:getSimulationNotice')).toEqual({ shouldShow: true });
  expect(call('app:acknowledgeSimulationNotice')).toBe(true);
  expect(call('app:getSimulationNotice')).toEqual({ shouldShow: false });
});

test('reports a front end that failed to start, and nothing that is no such report', () => {
  const { call, logger, reports } = registerFor({ isTestRun: false });
  // Lacks stage, error and userAgent, so the schema turns it away before the handler runs. The
  // single entry expected in reports and in the log therefore comes from the second call.
  call('app:reportStartupFailure', { host: 'window' });
  call('app:reportStartupFailure', {
    host: 'window',
    stage: 'bundle',
    error: 'no WebGL',
    userAgent: 'Browser/1',
  });
  expect(reports).toEqual([
    {
      fingerprint: ['startup-failed', 'window', 'bundle'],
      tags: { 'startup.host': 'window', 'startup.stage': 'bundle' },
    },
  ]);
  expect(logger.lines).toEqual([
    '[error] [Main] Renderer failed to start (window, bundle) no WebGL\n(ua=Browser/1)',
  ]);
});

test('answers an empty list when the notices are missing', async () => {
  const { call } = registerFor({ isTestRun: false });
  // Nobody wrote notices.json into the folder, so the read fails and the handler's fallback
  // answers.
  expect(await call('app:getThirdPartyNotices')).toEqual({ entries: [] });
});
