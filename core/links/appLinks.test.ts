import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { createAppLinks } from './appLinks';
import { createPendingActions } from './pendingActions';

let folder: string;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'links-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

function createLinks() {
  const sent: unknown[] = [];
  const logger = createTestLogger();
  const pendingActions = createPendingActions();
  const links = createAppLinks({
    electron: { app: { whenReady: async () => undefined, addRecentDocument: () => undefined } },
    mainWindow: { ensure: () => undefined, send: (...event: unknown[]) => void sent.push(event) },
    pendingActions,
    logger,
  });
  return { links, pendingActions, sent, logger };
}

test('what is opened while the page loads waits for the page, in its order', () => {
  const { links, pendingActions, sent } = createLinks();
  links.openUrl('corvane://airport/EDDB');
  links.openUrl('corvane://logs');
  expect(pendingActions.drain()).toEqual([{ kind: 'airport', icao: 'EDDB' }, { kind: 'logs' }]);

  links.openUrl('corvane://update');
  expect(sent).toEqual([['app:action', { kind: 'update' }]]);

  pendingActions.reset();
  links.openUrl('corvane://settings');
  expect(sent).toHaveLength(1);
  expect(pendingActions.drain()).toEqual([{ kind: 'settings' }]);
});

test('opens the link and the flight plan among the arguments of a start', () => {
  const { links, pendingActions, logger } = createLinks();
  const plan = join(folder, 'Plan.FMS');
  writeFileSync(plan, '');
  links.openArguments(['/opt/corvane', '--x.fms', 'plan.fms', 'corvane://nothing', plan]);
  links.openArguments(['/opt/corvane', 'corvane://logs?src=discord', join(folder, 'gone.fms')]);

  expect(pendingActions.drain()).toEqual([
    { kind: 'import-file', path: plan },
    { kind: 'logs', source: 'discord' },
  ]);
  expect([...links.osOpenedPlanFiles]).toEqual([plan]);
  expect(logger.lines).toEqual([
    '[info] Opening a flight plan file from the OS',
    '[info] App URL: logs from discord',
    `[warn] Ignoring file the OS asked to open: ${folder}/gone.fms`,
  ]);
});

test('a link that can not be read is logged in part', () => {
  const { links, pendingActions, logger } = createLinks();
  links.openUrl(`corvane://${'x'.repeat(500)}`);
  expect(pendingActions.drain()).toEqual([]);
  expect(logger.lines).toEqual([
    `[warn] Ignoring app URL that does not parse: corvane://${'x'.repeat(190)}`,
  ]);
});
