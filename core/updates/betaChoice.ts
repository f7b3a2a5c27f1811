import { readFileSync } from 'node:fs';
import { isPreRelease } from '@common/app/isNewerVersion';
import { replaceFileSync } from '@core/files/replaceFile';
import type { Logger } from '@core/logging/logger';

/** Whether the pilot wants betas. Who runs one already does, until they say otherwise. */
export function readBetaChoice(file: string, installedVersion: string): boolean {
  try {
    const { beta } = JSON.parse(readFileSync(file, 'utf8'));
    if (typeof beta === 'boolean') return beta;
  } catch {
    // Nothing was chosen yet, or the file says nothing of use.
  }
  return isPreRelease(installedVersion);
}

export function saveBetaChoice(file: string, beta: boolean, logger: Logger): void {
  try {
    replaceFileSync(file, JSON.stringify({ beta }));
  } catch (error) {
    logger.main.warn('Could not save the update channel', error);
  }
}
