import { randomUUID } from 'node:crypto';
import { existsSync, readFileSync, renameSync } from 'node:fs';
import { join } from 'node:path';
import { parseJson } from '@common/text/parseJson';
import type { Logger } from '@core/logging/logger';
import { replaceFileSync } from '../files/replaceFile';
import { type AppConfig, appConfig } from './appConfig';

export const DEFAULT_INSTALLATION_NAME = 'Main';

export type ConfigFile = ReturnType<typeof createConfigFile>;

/** `config.json`: read afresh each time, and rewritten whole with each change. */
export function createConfigFile({ folder, logger }: { folder: string; logger: Logger }) {
  const path = configFilePath(folder);

  /** Null without a file, and while the file can't be read. */
  function readAppConfig(): AppConfig | null {
    adoptFormerFile(folder);
    if (!existsSync(path)) return null;
    try {
      return withActiveInstallation(parseConfigFile(path));
    } catch (error) {
      moveAside(error);
      return null;
    }
  }

  function updateAppConfig(change: AppConfig): boolean {
    try {
      const stored = readAppConfig();
      if (!stored && existsSync(path)) throw new Error('The stored settings would be lost');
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

  function moveAside(cause: unknown): void {
    const backupPath = `${path}.corrupt-${Date.now()}`;
    try {
      renameSync(path, backupPath);
      logger.main.warn(`Config file unreadable, moved to ${backupPath}`, cause);
    } catch (error) {
      logger.main.error('Config file unreadable and could not be backed up', error);
    }
  }

  return { readAppConfig, updateAppConfig, writeAppConfigAtomic };
}

/**
 * Whether crash reports are allowed, for the time before the store is in use: reads the file and
 * touches nothing.
 */
export function readCrashReportConsent(folder: string): boolean {
  try {
    return parseConfigFile(configFilePath(folder)).sendCrashReports ?? true;
  } catch {
    return true;
  }
}

function configFilePath(folder: string): string {
  return join(folder, 'config.json');
}

function adoptFormerFile(folder: string): void {
  const formerPath = join(folder, 'xplane-config.json');
  if (!existsSync(formerPath) || existsSync(configFilePath(folder))) return;
  try {
    renameSync(formerPath, configFilePath(folder));
  } catch {
    // The next read tries again.
  }
}

function parseConfigFile(path: string): AppConfig {
  const content = parseJson(readFileSync(path, 'utf8'));
  // The parser's own message would quote the text, which can hold access tokens.
  if (content === undefined) throw new Error('Not valid JSON');
  return appConfig.parse(content);
}

/** A change replaces what it names; what it names without a value is cleared. */
function mergeConfig(stored: AppConfig, change: AppConfig): AppConfig {
  const { xplanePath = '', sendCrashReports = true, ...others } = { ...stored, ...change };
  const lastUpdated = new Date().toISOString();
  return { ...others, xplanePath, sendCrashReports, version: 1, lastUpdated };
}
