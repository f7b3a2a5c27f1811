import { EventEmitter } from 'node:events';
import type { App, Screen } from 'electron';
import { expect, test, vi } from 'vitest';
import { createCrashReporter } from './crashReporter';
import { logStartupBanner } from './startupBanner';
import { createTestLogger } from './testLogger';

test('the banner names the program, its displays and, once known, the GPU', async () => {
  const gpu = { vendorId: 0x10de, deviceId: 0x2684, active: true, driverVersion: '560.1' };
  const features = { gpu_compositing: 'on', webgl: 'on', rasterization: 'on', video_decode: 'off' };
  const app = Object.assign(new EventEmitter(), {
    getVersion: () => '1.2.3',
    getLocale: () => 'de-AT',
    getPath: () => '/data',
    getGPUInfo: async () => ({ gpuDevice: [gpu] }),
    getGPUFeatureStatus: () => features,
  });
  const display = {
    size: { width: 2560, height: 1440 },
    scaleFactor: 2,
    rotation: 0,
    colorDepth: 24,
  };
  const logger = createTestLogger();
  logStartupBanner({
    app: app as unknown as App,
    screen: { getAllDisplays: () => [display, display] } as unknown as Screen,
    logger,
    crashReporter: createCrashReporter(),
    logFilePath: '/data/corvane.log',
    isCrashReportingOn: false,
  });

  expect(logger.lines[1]).toBe('[info] [Main] Corvane v1.2.3 starting');
  // This is still the last line, because the GPU promise can only settle after the banner has
  // returned.
  expect(logger.lines.at(-1)).toBe('[info] [Main] Crash reporting: disabled');
  expect(logger.lines).toContain(
    '[info] [Main] Display 2 (secondary): 2560x1440, scale=2, rotation=0, colorDepth=24',
  );

  // The device has no `deviceString`, hence `unknown`, and its ids are printed in hexadecimal.
  await vi.waitFor(() =>
    expect(logger.lines.at(-1)).toBe(
      '[info] [Main] GPU: unknown vendor=0x10de device=0x2684 driver=560.1 (active)',
    ),
  );
  // The event is sent twice, but its line may appear only once.
  app.emit('gpu-info-update');
  app.emit('gpu-info-update');
  expect(logger.lines.filter((line) => line.includes('compositing'))).toEqual([
    '[info] [Main] GPU compositing: on, webgl: on, rasterization: on, video decode: off',
  ]);
});
