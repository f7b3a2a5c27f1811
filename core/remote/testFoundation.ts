import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { AppAnalytics } from '@core/analytics/appAnalytics';
import { createTestRegistry } from '@core/bridge/testRegistry';
import { createConfigStore } from '@core/config/configStore';
import { createTestLogger } from '@core/logging/testLogger';
import { createTestElectron } from '@core/windows/testElectron';
import { vi } from 'vitest';

/** What the two servers are set up on, with settings in a folder of their own. */
export function createTestFoundation() {
  const folder = mkdtempSync(join(tmpdir(), 'corvane-remote-'));
  const logger = createTestLogger();
  const bridge = createTestRegistry(logger);
  const validateXPlanePath = () => ({ valid: true, errors: [] });
  const analytics = {
    track: vi.fn(),
    recordTabletClients: vi.fn(),
    recordAssistantUse: vi.fn(),
  };
  const { electron, windows } = createTestElectron();
  return {
    ...bridge,
    windows,
    tracked: analytics.track.mock.calls,
    foundation: {
      electron,
      logger,
      appVersion: '1.2.3',
      isQuitting: () => false,
      registry: bridge.registry,
      config: createConfigStore({ folder, logger, validateXPlanePath }),
      // The servers report nothing else.
      analytics: analytics as unknown as AppAnalytics,
    },
    /** Lets every change of the settings fail, as a full disk does. */
    blockSaves: () => mkdirSync(join(folder, `config.json.${process.pid}.tmp`)),
    remove: () => rmSync(folder, { recursive: true }),
  };
}

/** A port that another program listens on until `free` is called. */
export async function takePort(host: string) {
  const server = createServer();
  await new Promise<void>((resolve) => server.listen(0, host, resolve));
  const { port } = server.address() as AddressInfo;
  return { port, free: () => new Promise((resolve) => server.close(resolve)) };
}
