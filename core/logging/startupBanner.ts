/*
 * Writes the first lines of a session's log: program, system, displays, locale, paths and whether
 * crash reporting is on. These are logged at once and in a fixed order. The GPU details come from
 * a promise and an event, so their lines follow later, possibly between those of other features.
 * The GPU's feature status also goes to the crash reporter, as a tag and a context.
 */
import { arch, cpus, platform, release, totalmem } from 'node:os';
import type { App, Display, Screen } from 'electron';
import type { CrashReporter } from './crashReporter';
import type { Logger } from './logger';

const RULE = '═'.repeat(64);
const BYTES_PER_GIB = 2 ** 30;

/** The part of the basic GPU information that is logged. */
interface GpuInfo {
  gpuDevice: {
    active: boolean;
    vendorId: number;
    deviceId: number;
    deviceString?: string;
    driverVersion?: string;
  }[];
}

interface BannerDeps {
  app: App;
  screen: Screen;
  logger: Logger;
  crashReporter: CrashReporter;
  logFilePath: string;
  isCrashReportingOn: boolean;
}

/** Begins the log of a session with the program and the machine it runs on. */
export function logStartupBanner(deps: BannerDeps): void {
  const { app, screen, logger, logFilePath, isCrashReportingOn } = deps;
  // These two can be called on their own because the logger's functions carry their scope with
  // them.
  const { info, debug } = logger.main;
  const { electron, chrome, node } = process.versions;

  info(RULE);
  info(`Corvane v${app.getVersion()} starting`);
  info(RULE);
  info(`OS: ${platform()} ${release()} (${arch()})`);
  // The system reports a little less than the installed memory, so rounding gives the usual
  // figure: 31.8 becomes 32.
  const memoryGib = Math.round(totalmem() / BYTES_PER_GIB);
  // `cpus()` can return an empty list, for which the fallback stands.
  info(`System: ${cpus()[0]?.model ?? 'Unknown CPU'}, ${memoryGib}GB RAM`);
  info(`Electron: ${electron}, Chromium: ${chrome}, Node: ${node}`);
  // This only starts the query and does not wait, so a slow or failing GPU query does not hold up
  // the lines below.
  logGpu(deps);
  screen.getAllDisplays().forEach((display, index) => {
    info(describeDisplay(display, index));
  });
  info(`Locale: ${app.getLocale()}`);
  info(`Paths: userData=${app.getPath('userData')}`);
  debug(`Log file: ${logFilePath}`);
  info(`Crash reporting: ${isCrashReportingOn ? 'enabled' : 'disabled'}`);
}

/** The shell finds out about the GPU while the start goes on. */
function logGpu({ app, logger, crashReporter }: BannerDeps): void {
  // The shell's typings leave the information open.
  (app.getGPUInfo('basic') as Promise<GpuInfo>)
    .then(({ gpuDevice }) => {
      // One line for each device, so a computer with two GPUs gets two; `(active)` marks the ones
      // in use.
      for (const device of gpuDevice) logger.main.info(describeGpu(device));
    })
    .catch((error: unknown) => logger.main.warn('GPU: failed to query gpu info', error));

  // The event can come several times during a session, but only the first is logged. The feature
  // status is read inside the handler, when the shell has news of it.
  app.once('gpu-info-update', () => {
    const status = app.getGPUFeatureStatus();
    logger.main.info(
      `GPU compositing: ${status.gpu_compositing}, webgl: ${status.webgl}, ` +
        `rasterization: ${status.rasterization}, video decode: ${status.video_decode}`,
    );
    crashReporter.setTag('webgl', status.webgl);
    crashReporter.setContext('gpu_features', { ...status });
  });
}

function describeGpu(device: GpuInfo['gpuDevice'][number]): string {
  const { active, vendorId, deviceId, deviceString, driverVersion } = device;
  // In hexadecimal, the usual form of such ids: 4318 becomes `0x10de`.
  const ids = `vendor=0x${vendorId.toString(16)} device=0x${deviceId.toString(16)}`;
  // `||` instead of `??`, so that an empty name also becomes `unknown`; the driver version is
  // treated alike.
  const name = deviceString || 'unknown';
  return `GPU: ${name} ${ids} driver=${driverVersion || 'unknown'}${active ? ' (active)' : ''}`;
}

function describeDisplay(display: Display, index: number): string {
  const { size, scaleFactor, rotation, colorDepth } = display;
  // The rank follows from the place in the list alone: index 0 gives `Display 1 (primary)`, index
  // 1 gives `Display 2 (secondary)`, and so does every later one with its own number.
  const rank = index === 0 ? 'primary' : 'secondary';
  return (
    `Display ${index + 1} (${rank}): ${size.width}x${size.height}, ` +
    `scale=${scaleFactor}, rotation=${rotation}, colorDepth=${colorDepth}`
  );
}
