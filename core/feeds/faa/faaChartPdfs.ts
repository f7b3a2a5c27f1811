/*
 * Gives a chart as base64, from the cache folder if a whole copy is there and otherwise from the
 * FAA. The address is parsed first, and only its cycle and file name go into the path on disk. A
 * download is checked, then kept, then returned. What goes wrong on the way comes back as an error
 * code instead of an exception.
 */
import { readdir, readFile, rm } from 'node:fs/promises';
import { join } from 'node:path';
import type { FaaChartPdfResult } from '@common/nav/faaCharts';
import { errorText } from '@common/text/errors';
import { replaceFile } from '@core/files/replaceFile';
import type { ProxyDownload } from '@core/http/proxyFetch';
import type { Logger } from '@core/logging/logger';
import { parseFaaChartPdfUrl } from './faaAddresses';

interface ChartPdfDeps {
  cacheDir: string;
  proxyDownload: ProxyDownload;
  logger: Pick<Logger, 'data'>;
}

/** The largest charts have a few megabytes. */
const LIMITS = { timeoutMs: 60_000, maxBytes: 32 * 1024 * 1024 };

export type FaaChartPdfs = ReturnType<typeof createFaaChartPdfs>;

/** Downloads the charts that the pilot looks at, and keeps those of the newest cycle. */
export function createFaaChartPdfs({ cacheDir, proxyDownload, logger }: ChartPdfDeps) {
  // Downloads in progress by address. Entries are removed when they settle, so a failed one is
  // tried again at the next request.
  const running = new Map<string, Promise<FaaChartPdfResult>>();

  async function loadChart(
    url: string,
    { cycle, pdf }: { cycle: string; pdf: string },
  ): Promise<FaaChartPdfResult> {
    // Addresses are accepted with the file name in either case, so capitals give each chart one
    // file.
    const path = join(cacheDir, cycle, pdf.toUpperCase());
    const kept = await readFile(path).catch(() => null);
    // A file that is cut short or empty counts as absent, and is downloaded again and replaced.
    if (kept && isWholePdf(kept)) return { pdf: kept.toString('base64') };

    const startedAt = performance.now();
    const { data, statusCode } = await proxyDownload(url, LIMITS);
    if (!data) {
      return { error: statusCode === 403 || statusCode === 404 ? 'missing' : 'network' };
    }
    const chart = Buffer.from(data);
    if (!isWholePdf(chart)) {
      logger.data.warn(`FAA chart ${url} came back as something other than a whole PDF`);
      return { error: 'invalid' };
    }
    // A chart that can't be written is still shown; it just has to be downloaded again next time.
    await keep(path, cycle, chart).catch((error) =>
      logger.data.warn(`FAA chart ${pdf} could not be kept: ${errorText(error)}`),
    );
    const elapsedMs = Math.round(performance.now() - startedAt);
    logger.data.info(
      `FAA chart ${cycle}/${pdf} downloaded in ${elapsedMs} ms (${chart.length} bytes)`,
    );
    return { pdf: chart.toString('base64') };
  }

  async function keep(path: string, cycle: string, chart: Buffer): Promise<void> {
    // The folder may not exist before the first chart, and then there is nothing to clear.
    const cycles = await readdir(cacheDir).catch(() => []);
    const outdated = cycles.filter((name) => /^\d{4}$/.test(name) && name !== cycle);
    await Promise.all(outdated.map((name) => rm(join(cacheDir, name), { recursive: true })));
    await replaceFile(path, chart);
  }

  /** Whoever asks for a chart while it is being downloaded gets that one. */
  return async function getFaaChartPdf(url: string): Promise<FaaChartPdfResult> {
    const chart = parseFaaChartPdfUrl(url);
    if (!chart) return { error: 'invalidUrl' };
    // The removal runs after the current code has finished, even if the download settles at once,
    // so it can't come before the entry is set below.
    const download = running.get(url) ?? loadChart(url, chart).finally(() => running.delete(url));
    running.set(url, download);
    return download;
  };
}

/** Some files go on for a few bytes after their end. */
const MAX_TRAILER = 1024;

/**
 * The end marker is searched for in the last 1024 bytes, so 200 stray bytes after it do no harm,
 * while a file cut off in the middle fails.
 */
const isWholePdf = (content: Buffer): boolean =>
  content.subarray(0, 5).toString('latin1') === '%PDF-' &&
  content.subarray(-MAX_TRAILER).includes('%%EOF');
