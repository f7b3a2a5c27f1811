/*
 * Lists and unpacks RAR archives through worker threads, one run for each step. Both ways read the
 * headers first, so an encrypted listing without a password ends them before anything is written.
 * To unpack, the headers are filtered into names and targets, a second run writes those files and
 * reports each by name, and the reported ones are then looked for on the disk. Failures come back
 * as error results, but a full disk reported while unpacking is thrown.
 */
import { stat } from 'node:fs/promises';
import { join } from 'node:path';
import type { AddonError, AddonResult } from '@common/addons/addonResult';
import { resultErr, resultOk } from '@core/addons/results';
import { isDiskFullError } from '@core/logging/diskFull';
import type { AddonSource } from './addonSource';
import {
  type ArchiveEntry,
  type Extraction,
  type ExtractRequest,
  newExtraction,
} from './archiveEntries';
import { createEntryFilter, withSlashes } from './entryPaths';
import { type RarHeader, type RarReply, runRarWorker, type StartThread } from './rarThread';
import { diskFullError } from './writeFiles';

export async function listRar(
  startThread: StartThread,
  source: AddonSource,
  password: string | null,
): Promise<AddonResult<ArchiveEntry[]>> {
  const headers = await readHeaders(startThread, source, password);
  if (!headers.ok) return headers;
  return resultOk(
    headers.value.map(({ name, directory, unpSize, packSize, encrypted }) => ({
      path: withSlashes(name),
      isDirectory: directory,
      isLink: false,
      uncompressedSize: unpSize,
      compressedSize: packSize,
      crc32: null,
      encrypted,
    })),
  );
}

export async function extractRar(
  startThread: StartThread,
  source: AddonSource,
  request: ExtractRequest,
): Promise<AddonResult<Extraction>> {
  const { targetDir, password = null, onProgress } = request;
  const headers = await readHeaders(startThread, source, password);
  if (!headers.ok) return headers;
  const extraction = newExtraction();
  const { stats, extractedFiles } = extraction;

  const targetOf = createEntryFilter(request);
  // The keys differ on purpose: "Mod\a.txt" is a key of `targets` as "Mod/a.txt", the form that
  // the worker looks up, but stays as it is in `wanted`, which has to match the decoder's own
  // names.
  const targets = new Map<string, string>();
  const wanted = new Map<string, number>();
  for (const { name, directory, unpSize } of headers.value) {
    if (directory) continue;
    const target = targetOf(name);
    if (target) {
      targets.set(withSlashes(name), target);
      wanted.set(name, unpSize);
    } else {
      stats.skippedFiles += 1;
    }
  }
  // Nothing to take is no error: the result carries just the skipped count, and no second run is
  // started.
  if (wanted.size === 0) return resultOk(extraction);

  const archive = { archivePath: source.readPath, password };
  const written: string[] = [];
  const last = await runRarWorker(
    startThread,
    { ...archive, mode: 'extract', targetDir, wanted: [...wanted.keys()], targets },
    (reply) => {
      if (reply.type !== 'file') return;
      const target = targets.get(withSlashes(reply.name));
      if (!target) return;
      written.push(target);
      onProgress?.(wanted.get(reply.name) ?? 0, target);
    },
  );
  // Has to come before `explain`, which would turn a full disk into an ordinary EXTRACTION_FAILED.
  if (last.type === 'error' && isDiskFullError(last.message)) throw diskFullError();
  if (last.type === 'error') return resultErr(explain(last, source, password));

  // Verified means here that something lies at the target; size and content aren't compared. With
  // 10 files reported and 9 found, 9 are verified and 1 has failed.
  stats.totalFiles = written.length;
  for (const target of written) {
    const isThere = await stat(join(targetDir, target)).catch(() => null);
    if (isThere) extractedFiles.push(target);
  }
  stats.verifiedFiles = extractedFiles.length;
  stats.failedFiles = written.length - extractedFiles.length;
  return resultOk(extraction);
}

async function readHeaders(
  startThread: StartThread,
  source: AddonSource,
  password: string | null,
): Promise<AddonResult<RarHeader[]>> {
  const request = { mode: 'list', archivePath: source.readPath, password } as const;
  const reply = await runRarWorker(startThread, request);
  if (reply.type === 'error') return resultErr(explain(reply, source, password));
  // In list mode the worker sends a list or an error, so this mainly narrows the type for the
  // lines below.
  if (reply.type !== 'list') {
    const message = 'RAR worker returned no listing';
    return resultErr(explain({ type: 'error', message }, source, password));
  }
  // Concerns archives that hide even their names. Where only the contents are encrypted, the
  // listing still succeeds and marks the entries.
  if (reply.headerEncrypted && !password) {
    return resultErr({ code: 'PASSWORD_REQUIRED', path: source.readPath });
  }
  return resultOk(reply.headers);
}

function explain(
  { reason, message }: Extract<RarReply, { type: 'error' }>,
  { readPath: path }: AddonSource,
  password: string | null,
): AddonError {
  // With a wrong password, older archives unpack to something that looks damaged.
  const isWrong = reason === 'ERAR_BAD_PASSWORD' || (reason === 'ERAR_BAD_DATA' && password);
  // The message is searched too, because `reason` is optional. Being asked for a password after
  // giving one counts as a wrong one, hence the order of the two checks below.
  const isAskedFor = reason === 'ERAR_MISSING_PASSWORD' || /password/i.test(message);
  if (isWrong || (isAskedFor && password)) return { code: 'INVALID_PASSWORD', path };
  if (isAskedFor) return { code: 'PASSWORD_REQUIRED', path };
  return { code: 'EXTRACTION_FAILED', path, reason: message };
}
