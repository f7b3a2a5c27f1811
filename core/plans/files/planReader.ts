/*
 * Turns a flight plan from a dialog, from the system or from a link into a FileReading that holds
 * either the content or an error code. Both kinds of disk path end in read, which turns a thrown
 * error into a result; a link goes through sanitizeImportUrl and proxyFetch. The plan's text is
 * passed on as it is, and one byte limit holds for files and downloads.
 */
import { basename, join } from 'node:path';
import { sanitizeImportUrl } from '@common/plan/importUrl';
import type { FileReading, PlanFileError } from '@common/plan/planFiles';
import { errorText } from '@common/text/errors';
import type { HttpClient } from '@core/http/proxyFetch';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import { createFileDialogs, type DialogDeps } from '@core/system/fileDialogs';
import type { App } from 'electron';
import { FMS_PLANS_FOLDER } from './exportFolders';
import { MAX_FILE_BYTES, readSmallFile } from './readSmallFile';

interface PlanReaderDeps extends DialogDeps {
  electron: DialogDeps['electron'] & { app: Pick<App, 'addRecentDocument'> };
  dataManager: Pick<XPlaneDataManager, 'getXPlanePath'>;
  /** The files that the system asked the program to open. */
  osOpenedPlanFiles: ReadonlySet<string>;
  http: Pick<HttpClient, 'proxyFetch'>;
  logger: Logger;
}

const DOWNLOAD_TIMEOUT_MS = 10_000;
const DEFAULT_NAME = 'flightplan.fms';

export type PlanReader = ReturnType<typeof createPlanReader>;

/** Reads flight plans: those that the pilot picks, that the system hands over, or behind a link. */
export function createPlanReader(deps: PlanReaderDeps) {
  const { electron, dataManager, osOpenedPlanFiles, http, logger } = deps;
  const { pickFile } = createFileDialogs(deps);

  async function read(path: string): Promise<FileReading> {
    const fileName = basename(path);
    try {
      const content = await readSmallFile(path);
      // The name comes after the spread because failed sets fileName to null, which would win
      // otherwise. An empty file gives '', not null, and so counts as read.
      if (content === null) return { ...failed('too_large'), fileName };
      return { content, fileName, error: null };
    } catch (error) {
      logger.main.warn(`Could not read flight plan file: ${errorText(error)}`);
      return { ...failed('read_failed'), fileName };
    }
  }

  return {
    /** Null when the pilot picks none. */
    async openFile(): Promise<FileReading | null> {
      // When the path is unknown, the spread below adds nothing and the dialog gets no
      // defaultPath.
      const xplanePath = dataManager.getXPlanePath();
      const path = await pickFile({
        title: 'Open Flight Plan',
        ...(xplanePath && { defaultPath: join(xplanePath, FMS_PLANS_FOLDER) }),
        filters: [
          { name: 'X-Plane Flight Plans', extensions: ['fms'] },
          { name: 'All Files', extensions: ['*'] },
        ],
        properties: ['openFile'],
      });
      if (!path) return null;
      electron.app.addRecentDocument(path);
      return read(path);
    },

    /** Reads no file but those that the system handed over, whoever asks. */
    readFile: async (path: string): Promise<FileReading> =>
      osOpenedPlanFiles.has(path) ? read(path) : failed('not_allowed'),

    async fetchRemote(address: string): Promise<FileReading> {
      const url = sanitizeImportUrl(address);
      if (!url) return failed('invalid_url');
      const { data, error } = await http.proxyFetch(url, {
        timeoutMs: DOWNLOAD_TIMEOUT_MS,
        maxBytes: MAX_FILE_BYTES,
      });
      // An empty body is falsy too, so it ends here as 'empty' when the client reports no error.
      if (error || !data) return { content: null, fileName: null, error: error ?? 'empty' };
      // A path that ends in a slash has '' as its last segment, which || replaces but ?? would
      // not: /plans/a.fms gives a.fms, /plans/ gives flightplan.fms.
      const fileName = new URL(url).pathname.split('/').at(-1) || DEFAULT_NAME;
      return { content: data, fileName, error: null };
    },
  };
}

const failed = (error: PlanFileError) => ({ content: null, fileName: null, error });
