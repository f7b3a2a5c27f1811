/*
 * Reads and writes performance profiles at places chosen in a dialog. Both functions ask for a
 * path first and return null when there is none; failures are logged and returned as error codes,
 * so callers need not catch them.
 */
import { basename } from 'node:path';
import type { FileReading, FileWriting, PlanFile } from '@common/plan/planFiles';
import { replaceFile } from '@core/files/replaceFile';
import type { Logger } from '@core/logging/logger';
import { createFileDialogs, type DialogDeps } from '@core/system/fileDialogs';
import { readSmallFile } from './readSmallFile';

interface PerformanceFileDeps extends DialogDeps {
  logger: Logger;
}

const FILE_TYPE = { name: 'Aircraft Performance', extensions: ['lnmperf'] };

export type PerformanceFiles = ReturnType<typeof createPerformanceFiles>;

/** Opens and saves the profiles of aircraft performance that the pilot shares with others. */
export function createPerformanceFiles(deps: PerformanceFileDeps) {
  const { logger } = deps;
  const { pickFile, pickNewFile } = createFileDialogs(deps);

  return {
    async openPerformanceFile(): Promise<FileReading | null> {
      try {
        const path = await pickFile({
          title: 'Import Aircraft Performance',
          filters: [FILE_TYPE, { name: 'All Files', extensions: ['*'] }],
          properties: ['openFile'],
        });
        if (!path) return null;
        const fileName = basename(path);
        const content = await readSmallFile(path);
        // Null from the reader means too large, so an empty file still counts as content.
        if (content !== null) return { content, fileName, error: null };
        logger.main.warn(`performance:openFile refused ${fileName}: too large`);
        return { content, fileName, error: 'too_large' };
      } catch (error) {
        logger.main.error('Failed to open performance file', error);
        // Names no file, since the failure may have come before one was picked.
        return { content: null, fileName: null, error: 'read_failed' };
      }
    },

    async savePerformanceFile({ fileName, content }: PlanFile): Promise<FileWriting> {
      try {
        // The suggested name loses its folders and unusual characters: "x/My plane:1.lnmperf"
        // becomes "My plane_1.lnmperf". The pilot can still change it.
        const path = await pickNewFile({
          title: 'Export Aircraft Performance',
          defaultPath: basename(fileName).replace(/[^\w .-]/g, '_'),
          filters: [FILE_TYPE],
        });
        // Without a path nothing is written, and the null is returned as it is.
        if (path) await replaceFile(path, content);
        return path;
      } catch (error) {
        logger.main.error('Failed to save performance file', error);
        return { error: 'write_failed' };
      }
    },
  };
}
