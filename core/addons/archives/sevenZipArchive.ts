import { spawn } from 'node:child_process';
import { randomUUID } from 'node:crypto';
import { mkdir, rename, statfs, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { AddonError, AddonResult } from '@common/addons/addonResult';
import { mapWithConcurrency } from '@common/async/mapWithConcurrency';
import { toError } from '@common/text/errors';
import { removeFolder } from '@core/addons/addonFiles';
import { resultErr, resultOk } from '@core/addons/results';
import { whenReleased } from '@core/files/whenReleased';
import type { AddonSource } from './addonSource';
import {
  type ArchiveEntry,
  type Extraction,
  type ExtractRequest,
  newExtraction,
} from './archiveEntries';
import { makeLinks, removeStrayLinks } from './archiveLinks';
import { createEntryFilter, safeRelativePath, withSlashes } from './entryPaths';
import { sevenZipEnv, sevenZipPath } from './sevenZip';
import { createFolders, diskFullError, FILES_AT_ONCE, isFatalWriteError } from './writeFiles';

/** Asked for a password and given none, the program would wait for somebody to type it. */
const NO_PASSWORD = 'mute-archive-probe-key';
/** Exit codes from here on are failures; 1 is a warning. */
const FIRST_FAILURE = 2;

/** Lists what the 7-Zip program finds, in its order. */
export async function listSevenZip(
  source: AddonSource,
  password: string | null,
): Promise<AddonResult<ArchiveEntry[]>> {
  let listing = '';
  const args = ['l', '-slt', '-spd', source.readPath];
  const problem = await runSevenZip(args, password, { onText: (text) => (listing += text) });
  if (problem !== null) return resultErr(explain(problem, source, password));
  const [, ...records] = listing.split(/^-{10}\r?$/m);
  return resultOk(
    records
      .join('')
      .split(/\r?\n\r?\n/)
      .flatMap(readRecord),
  );
}

const IS_WINDOWS = process.platform === 'win32';
/** Elsewhere a name can end in the first of these two. */
const LINE_END = IS_WINDOWS ? /\r?\n/ : '\n';

/** Lines such as "Packed Size = 512". */
function readRecord(record: string): ArchiveEntry[] {
  const fields = new Map(
    record.split(LINE_END).map((line) => {
      const [name = '', ...value] = line.split(' = ');
      return [name, value.join(' = ')] as const;
    }),
  );
  const shownPath = fields.get('Path');
  const attributes = fields.get('Attributes') ?? '';
  const uncompressedSize = Number(fields.get('Size')) || 0;
  if (!shownPath) return [];
  // The program can't be asked for a name with a line break, and on Windows shows "_" in its place.
  const isMacIcon = IS_WINDOWS && uncompressedSize === 0 && /(^|[\\/])Icon_$/.test(shownPath);
  const path = isMacIcon ? shownPath.replace(/_$/, '\r') : shownPath;
  return [
    {
      path: withSlashes(path),
      // Marks such as "read-only" can stand before that of a folder.
      isDirectory: /^[RHS]*D/.test(attributes) || fields.get('Folder') === '+',
      isLink: /\bl[rwxst-]{9}$/i.test(attributes),
      uncompressedSize,
      compressedSize: Number(fields.get('Packed Size')) || 0,
      crc32: null,
      encrypted: fields.get('Encrypted') === '+',
    },
  ];
}

/**
 * Lets the program unpack only what was accepted, and that into an empty folder from which the files
 * then go to their places: whatever else it may write stays in there and goes with it.
 *
 * `names` are those that the caller knows the entries by, in the archive's order, where another
 * reader has listed them: the two can decode old names differently.
 */
export async function extractWithSevenZip(
  source: AddonSource,
  request: ExtractRequest,
  names: readonly string[] = [],
): Promise<AddonResult<Extraction>> {
  const { targetDir, password = null } = request;
  const listed = await listSevenZip(source, password);
  if (!listed.ok) return listed;
  const hasSameEntries = names.length === listed.value.length;
  const extraction = newExtraction();
  const { stats, extractedFiles } = extraction;
  const targetOf = createEntryFilter(request);

  const accepted: Accepted[] = [];
  for (const [index, entry] of listed.value.entries()) {
    if (entry.isDirectory) continue;
    const name = safeRelativePath(entry.path);
    const target = targetOf((hasSameEntries && names[index]) || entry.path);
    // A line break would make two names of it in the list for the program.
    const isUsable = name && target && !/[\r\n]/.test(entry.path);
    if (isUsable) accepted.push({ ...entry, name, target });
    else stats.skippedFiles += 1;
  }
  if (accepted.length === 0) return resultOk(extraction);

  const workFolder = join(targetDir, `.corvane-unpack-${randomUUID()}`);
  const unpacked = join(workFolder, 'files');
  /** Answers what the program wrote about a problem. It makes no links, through which it could write. */
  async function unpack(
    entries: readonly Accepted[],
    args: string[],
    onText: RunOptions['onText'],
  ): Promise<string | null> {
    const names = entries.map(({ path }) => path).join('\n');
    await writeFile(join(workFolder, 'names.txt'), names);
    const command = ['x', '-y', '-spd', '-snl-', ...args, source.readPath, '@../names.txt'];
    return runSevenZip(command, password, { folder: unpacked, onText });
  }
  try {
    await mkdir(unpacked, { recursive: true });
    const onText = createProgressReader(accepted, request);
    const links = accepted.filter(({ isLink }) => isLink);
    let linkTexts = '';
    const readLinks = () => unpack(links, ['-so'], (text) => (linkTexts += text));
    const problem =
      (await unpack(accepted, ['-bb1', '-bsp1'], onText)) ??
      (links.length > 0 ? await readLinks() : null);
    if (problem !== null) {
      await throwIfDiskFull(targetDir, accepted);
      return resultErr(explain(problem, source, password));
    }
    await writeLinkTexts(unpacked, links, Buffer.from(linkTexts));
    await createFolders(
      targetDir,
      accepted.map(({ target }) => target),
    );
    await mapWithConcurrency(accepted, FILES_AT_ONCE, async ({ name, target }) => {
      stats.totalFiles += 1;
      try {
        await whenReleased(() => rename(join(unpacked, name), join(targetDir, target)));
        stats.verifiedFiles += 1;
        extractedFiles.push(target);
      } catch (error) {
        if (isFatalWriteError(error)) throw error;
        stats.failedFiles += 1;
      }
    });
    const linkTargets = links.map(({ target }) => target);
    await makeLinks(targetDir, linkTargets);
    await removeStrayLinks(targetDir, linkTargets, extraction);
    return resultOk(extraction);
  } finally {
    await removeFolder(workFolder);
  }
}

interface Accepted extends ArchiveEntry {
  /** Where the program puts it, relative to its folder. */
  name: string;
  target: string;
}

/** Writes what each link leads to, as it lies in the archive: one after the other. */
async function writeLinkTexts(
  folder: string,
  links: readonly Accepted[],
  texts: Buffer,
): Promise<void> {
  let start = 0;
  for (const { name, uncompressedSize } of links) {
    const text = texts.subarray(start, start + uncompressedSize);
    start += uncompressedSize;
    // One that can't be written is missed when the files go to their places.
    await writeFile(join(folder, name), text).catch(() => undefined);
  }
}

/** Follows the program's lines, "- " and a file or " 12% 3", and passes on how many bytes are new. */
function createProgressReader(accepted: readonly Accepted[], { onProgress }: ExtractRequest) {
  const targets = new Map(accepted.map(({ path, target }) => [path, target]));
  const total = accepted.reduce((sum, { uncompressedSize }) => sum + uncompressedSize, 0);
  let current = accepted[0]?.target ?? '';
  let done = 0;
  let rest = '';

  return (text: string): void => {
    const lines = (rest + text).split(/[\r\n\b]+/);
    rest = lines.pop() ?? '';
    for (const line of lines) {
      if (line.startsWith('- ')) current = targets.get(withSlashes(line.slice(2))) ?? current;
      const percent = line === 'Everything is Ok' ? 100 : Number(/^ *(\d+)%/.exec(line)?.[1] ?? 0);
      const bytes = Math.round((total * percent) / 100) - done;
      if (bytes <= 0) continue;
      done += bytes;
      onProgress?.(bytes, current);
    }
  };
}

interface RunOptions {
  folder?: string;
  onText: (text: string) => void;
}

/** Answers null when all went well, else what the program wrote about it. */
function runSevenZip(
  args: string[],
  password: string | null,
  { folder, onText }: RunOptions,
): Promise<string | null> {
  const { promise, resolve } = Promise.withResolvers<string | null>();
  const isTyped = password && canBeTyped(password);
  const key = isTyped ? [] : [`-p${password || NO_PASSWORD}`];
  const tool = spawn(sevenZipPath, [...args, '-sccUTF-8', '-scsUTF-8', ...key], {
    cwd: folder,
    env: sevenZipEnv,
    stdio: 'pipe',
    windowsHide: true,
    // Where we were started from a terminal, the program would ask there and not read what it is sent.
    detached: process.platform !== 'win32',
  });
  // It can end without having asked.
  tool.stdin.on('error', () => undefined).end(isTyped ? `${password}\n` : '');
  let errors = '';
  tool.stdout.setEncoding('utf8').on('data', onText);
  tool.stderr.setEncoding('utf8').on('data', (text: string) => {
    errors += text;
  });
  tool.once('error', (error) => resolve(toError(error).message));
  tool.once('close', (code) => {
    const isFine = code !== null && code < FIRST_FAILURE;
    resolve(isFine ? null : errors.replace(/\s+/g, ' ').trim() || 'unknown error');
  });
  return promise;
}

/**
 * Other programs can read our arguments, so a password is sent as if somebody typed it. On Windows,
 * other characters than these would be taken for those of an older character set.
 */
const canBeTyped = (password: string) => process.platform !== 'win32' || /^[ -~]+$/.test(password);

/** The program only says that something failed when a file does not fit on the disk. */
async function throwIfDiskFull(folder: string, accepted: readonly Accepted[]): Promise<void> {
  const { bavail, bsize } = await statfs(folder);
  const largest = Math.max(...accepted.map(({ uncompressedSize }) => uncompressedSize));
  if (bavail * bsize < largest) throw diskFullError();
}

function explain(problem: string, { readPath }: AddonSource, password: string | null): AddonError {
  if (!/wrong password|encrypted/i.test(problem)) {
    return { code: 'EXTRACTION_FAILED', path: readPath, reason: problem };
  }
  return { code: password ? 'INVALID_PASSWORD' : 'PASSWORD_REQUIRED', path: readPath };
}
