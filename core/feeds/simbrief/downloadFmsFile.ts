/*
 * Checks a request, makes the folder, downloads the file and puts it in place, in that order, so
 * that a refused request touches neither disk nor network. The failures it foresees come back as
 * `success: false` with a text for the pilot and don't throw.
 */
import { mkdir } from 'node:fs/promises';
import { basename, isAbsolute, join } from 'node:path';
import type { SimbriefFmsDownloadRequest, SimbriefFmsDownloadResult } from '@common/feeds/simbrief';
import { errorText } from '@common/text/errors';
import { parseUrl } from '@common/text/parseUrl';
import { replaceFile } from '@core/files/replaceFile';
import type { ProxyDownload } from '@core/http/proxyFetch';
import { SERVICES } from '@core/http/services';
import type { Logger } from '@core/logging/logger';

interface FmsDownloadDeps {
  proxyDownload: ProxyDownload;
  logger: Pick<Logger, 'main'>;
}

const SIMBRIEF_DOMAIN = new URL(SERVICES.simbrief).hostname.replace(/^www\./, '');

/** Saves one of a briefing's flight plan files in a folder that the pilot chose for it. */
export async function downloadFmsFile(
  request: SimbriefFmsDownloadRequest,
  { proxyDownload, logger }: FmsDownloadDeps,
): Promise<SimbriefFmsDownloadResult> {
  const startedAt = performance.now();
  const { url, targetDir, filename } = request;
  const problem = findProblem(request);
  if (problem) {
    const name = JSON.stringify(filename);
    logger.main.warn(`downloadFmsFile rejected args: ${problem} (filename=${name})`);
    return { success: false, error: problem };
  }

  try {
    // With `recursive`, missing parents are made as well, and a folder that already exists is no
    // error.
    await mkdir(targetDir, { recursive: true });
  } catch (error) {
    logger.main.warn(`downloadFmsFile mkdir failed for ${targetDir}: ${errorText(error)}`);
    return { success: false, error: `Couldn't create folder: ${errorText(error)}` };
  }

  const { data, error } = await proxyDownload(url);
  // An empty file would take the place of a plan that can still be flown.
  if (!data?.length) return { success: false, error: error ?? 'Download failed' };

  // Joined only after the checks below have made sure that `filename` is a bare name; otherwise
  // the path could lead out of `targetDir`.
  const path = join(targetDir, filename);
  try {
    // Reached only with the whole download in hand, so a failed one leaves an earlier plan as it
    // was.
    await replaceFile(path, data);
  } catch (error) {
    logger.main.warn(`downloadFmsFile write failed for ${path}: ${errorText(error)}`);
    return { success: false, error: `Couldn't write file: ${errorText(error)}` };
  }
  const elapsedMs = Math.round(performance.now() - startedAt);
  logger.main.info(
    `downloadFmsFile wrote ${filename} to ${targetDir} (${data.length} bytes) in ${elapsedMs}ms`,
  );
  return { success: true, path };
}

/** What is wrong with a request; null for nothing. */
function findProblem({ url, targetDir, filename }: SimbriefFmsDownloadRequest): string | null {
  if (!url.startsWith('https://')) return 'Invalid URL';
  const host = parseUrl(url)?.hostname;
  if (host === undefined) return 'Malformed URL';
  // The dot before the domain matters: without it notsimbrief.com would pass as a host of
  // simbrief.com.
  if (host !== SIMBRIEF_DOMAIN && !host.endsWith(`.${SIMBRIEF_DOMAIN}`)) {
    return `Refusing to download from ${host}`;
  }
  // A relative folder would depend on the directory in which the process happens to run.
  if (!isAbsolute(targetDir)) return 'targetDir must be an absolute path';
  if (filename === '') return 'Invalid filename: empty';
  // These two need a check of their own: `basename('..')` is '..' again, so the comparison below
  // would let them through.
  if (filename === '.' || filename === '..') return `Invalid filename: ${filename}`;
  // A name with a folder in it loses that part and no longer matches: '../a.fms' becomes 'a.fms'.
  if (basename(filename) !== filename) return `Invalid filename: ${JSON.stringify(filename)}`;
  return null;
}
