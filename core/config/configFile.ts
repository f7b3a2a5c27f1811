import { randomUUID } from 'node:crypto';
import { existsSync, renameSync } from 'node:fs';
import { join } from 'node:path';
import type { Logger } from '@core/logging/logger';
import { type JsonReading, readJson, setAside } from '../files/readJson';
import { replaceFileSync } from '../files/replaceFile';
import { whenReleasedSync } from '../files/whenReleased';
import { type AppConfig, appConfig } from './appConfig';

export const DEFAULT_INSTALLATION_NAME = 'Main';

/** Until it is known what the pilot has answered, nothing is sent. */
const UNKNOWN_ANSWERS: AppConfig = { sendCrashReports: false };

export type ConfigFile = ReturnType<typeof createConfigFile>;

/** `config.json`: read afresh each time, and rewritten whole with each change. */
export function createConfigFile({ folder, logger }: { folder: string; logger: Logger }) {
  const path = configFilePath(folder);
  /** Holds while the file can't be read. */
  let lastRead: AppConfig | null = null;
  /** What stands there may be whole, and must not be written over. */
  let isUnreadable = false;

  /** Null without a file. */
  function readAppConfig(): AppConfig | null {
    adoptFormerFile(folder);
    const reading = readConfig(path);
    if (reading.state === 'unreadable') {
      if (!isUnreadable) logger.main.warn('Config file can not be read', reading.error);
      isUnreadable = true;
      return lastRead ?? UNKNOWN_ANSWERS;
    }
    isUnreadable = reading.state === 'damaged' && !replaceDamaged();
    if (reading.state === 'damaged') lastRead = UNKNOWN_ANSWERS;
    else lastRead = reading.state === 'read' ? withActiveInstallation(reading.config) : null;
    return lastRead;
  }

  function updateAppConfig(change: AppConfig): boolean {
    try {
      const stored = readAppConfig();
      if (isUnreadable) throw new Error('The stored settings would be lost');
      writeAppConfigAtomic(mergeConfig(stored ?? {}, change));
      return true;
    } catch (error) {
      logger.main.error('Failed to save config', error);
      return false;
    }
  }

  function writeAppConfigAtomic(config: AppConfig): void {
    replaceFileSync(path, JSON.stringify(config, null, 2), 0o600);
  }

  /** The folder in use may lack its entry: before there was a list, the file named it alone. */
  function withActiveInstallation(config: AppConfig): AppConfig {
    const { xplanePath, installations = [], activeInstallationId } = config;
    if (!xplanePath || installations.some(({ id }) => id === activeInstallationId)) return config;
    const listed = installations.find(({ path }) => path === xplanePath);
    const active = listed ?? {
      id: randomUUID(),
      name: DEFAULT_INSTALLATION_NAME,
      path: xplanePath,
    };
    const migrated = {
      ...config,
      installations: listed ? installations : [active, ...installations],
      activeInstallationId: active.id,
    };
    try {
      writeAppConfigAtomic(migrated);
    } catch {
      // The next read tries again.
    }
    return migrated;
  }

  /** Answers whether the damaged file was moved aside. */
  function replaceDamaged(): boolean {
    try {
      logger.main.warn(`Config file unreadable, moved to ${setAside(path)}`);
    } catch (error) {
      logger.main.error('Config file unreadable and could not be backed up', error);
      return false;
    }
    try {
      writeAppConfigAtomic(mergeConfig({}, UNKNOWN_ANSWERS));
    } catch (error) {
      logger.main.warn('Could not begin a new config file', error);
    }
    return true;
  }

  return { readAppConfig, updateAppConfig, writeAppConfigAtomic };
}

/**
 * Whether crash reports are allowed, for the time before the store is in use: reads the file and
 * touches nothing. While the pilot's answer can't be read, nothing is sent.
 */
export function readCrashReportConsent(folder: string): boolean {
  const reading = readConfig(configFilePath(folder));
  if (reading.state === 'read') return reading.config.sendCrashReports ?? true;
  return reading.state === 'absent';
}

function configFilePath(folder: string): string {
  return join(folder, 'config.json');
}

function adoptFormerFile(folder: string): void {
  const formerPath = join(folder, 'xplane-config.json');
  if (!existsSync(formerPath) || existsSync(configFilePath(folder))) return;
  try {
    whenReleasedSync(() => renameSync(formerPath, configFilePath(folder)));
  } catch {
    // The next read tries again.
  }
}

type ConfigReading = { state: 'read'; config: AppConfig } | Exclude<JsonReading, { state: 'read' }>;

/** What is no record of settings is damaged, whatever else it may be. */
function readConfig(path: string): ConfigReading {
  const reading = readJson(path);
  if (reading.state !== 'read') return reading;
  const { data: config } = appConfig.safeParse(reading.content);
  return config ? { state: 'read', config } : { state: 'damaged' };
}

/** A change replaces what it names; what it names without a value is cleared. */
function mergeConfig(stored: AppConfig, change: AppConfig): AppConfig {
  const { xplanePath = '', sendCrashReports = true, ...others } = { ...stored, ...change };
  const lastUpdated = new Date().toISOString();
  return { ...others, xplanePath, sendCrashReports, version: 1, lastUpdated };
}
