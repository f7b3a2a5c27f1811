/*
 * Hands each request for an add-on source to the reader of its format: ZIP has its own, 7z and RAR
 * share one, and folders are read as they are. Reading or probing a single entry of an archive
 * builds on the same unpacking, limited to that entry and done in a temporary folder that the
 * journal provides.
 */
import { readFile, stat } from 'node:fs/promises';
import { join } from 'node:path';
import type { AddonResult } from '@common/addons/addonResult';
import { errorText } from '@common/text/errors';
import { resultErr, resultOk } from '@core/addons/results';
import type { WorkJournal } from '@core/addons/workJournal';
import type { AddonSource } from './addonSource';
import type { ArchiveEntry, Extraction, ExtractRequest } from './archiveEntries';
import { safeRelativePath } from './entryPaths';
import { copyFromFolder, listFolder } from './folderSource';
import { extractWithSevenZip, listSevenZip } from './sevenZipArchive';
import { extractZip, listZip } from './zipArchive';

const DEFAULT_MAX_ENTRY_BYTES = 256 * 1024;

export type Archives = ReturnType<typeof createArchives>;

/** Reads add-on sources of every format in one way. */
export function createArchives(journal: Pick<WorkJournal, 'inTemporary'>) {
  async function list(
    source: AddonSource,
    password: string | null = null,
  ): Promise<AddonResult<ArchiveEntry[]>> {
    switch (source.format) {
      case 'zip':
        // No password goes along: it is 7z and RAR archives that can lock their list of names too.
        return listZip(source);
      case '7z':
      case 'rar':
        return listSevenZip(source, password);
      case 'folder':
        return listFolder(source);
    }
  }

  async function extract(
    source: AddonSource,
    request: ExtractRequest,
  ): Promise<AddonResult<Extraction>> {
    switch (source.format) {
      case 'zip':
        return extractZip(source, request);
      case '7z':
      case 'rar':
        return extractWithSevenZip(source, request);
      case 'folder':
        return copyFromFolder(source, request);
    }
  }

  /** Unpacks one entry into a folder that is gone when `use` is done with the file. */
  async function withEntry<Value>(
    purpose: string,
    source: AddonSource,
    entryPath: string,
    password: string | null,
    use: (path: string) => Promise<AddonResult<Value>>,
  ): Promise<AddonResult<Value>> {
    // `use` has to be finished with the file when its promise settles, and must not hand out the
    // path.
    return journal.inTemporary(purpose, async (targetDir) => {
      const extracted = await extract(source, { targetDir, password, only: [entryPath] });
      if (!extracted.ok) return extracted;
      // Unpacking can succeed without writing anything, such as when no entry has this path. The
      // list is then empty, and that becomes an error below.
      const [file] = extracted.value.extractedFiles;
      if (file) return use(join(targetDir, file));
      const reason = `${entryPath} not found`;
      return resultErr({ code: 'EXTRACTION_FAILED', path: source.readPath, reason });
    });
  }

  return {
    list,
    extract,

    /** The content of a small file. */
    async readEntry(
      source: AddonSource,
      entryPath: string,
      password: string | null = null,
      limit = DEFAULT_MAX_ENTRY_BYTES,
    ): Promise<AddonResult<Buffer>> {
      if (source.format !== 'folder') {
        return withEntry('read', source, entryPath, password, (path) => readSmall(path, limit));
      }
      // Nothing is unpacked here, so the path is checked before it is joined: `../work.json` would
      // otherwise name a file beside the source.
      const path = safeRelativePath(entryPath);
      if (!path) return resultErr({ code: 'PATH_TRAVERSAL', path: entryPath });
      // A missing file makes `stat` reject; callers get that as a result like other failures.
      return readSmall(join(source.readPath, path), limit).catch((error: unknown) =>
        resultErr({ code: 'EXTRACTION_FAILED', path: source.readPath, reason: errorText(error) }),
      );
    },

    /** Tells whether a password opens a locked entry. */
    probeEncryptedEntry: (source: AddonSource, entryPath: string, password: string) =>
      withEntry('probe', source, entryPath, password, async () => resultOk()),
  };
}

async function readSmall(path: string, limit: number): Promise<AddonResult<Buffer>> {
  // Asked first, so a file above the limit is not loaded into memory. One of exactly the limit is
  // still read.
  const { size } = await stat(path);
  return size > limit
    ? resultErr({ code: 'SIZE_EXCEEDED', size, limit })
    : resultOk(await readFile(path));
}
