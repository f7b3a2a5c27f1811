import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createTestLogger } from '@core/logging/testLogger';
import { detectXPlaneVersion } from '@core/navdata/installations/xplaneVersion';
import { expect, test } from 'vitest';
import { putStandInPlace } from './standIn';

test.skipIf(process.platform === 'win32')('tells its version without starting', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'corvane-test-'));
  try {
    // The script put there answers --version with an echo of its own, so neither Node nor a web
    // API is started for the question.
    putStandInPlace(folder);
    const version = await detectXPlaneVersion(folder, { logger: createTestLogger() });
    expect(version).toMatchObject({ major: 12, minor: 4 });
  } finally {
    rmSync(folder, { recursive: true });
  }
});
