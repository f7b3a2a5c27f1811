import { isUtf8 } from 'node:buffer';
import type { FileHandle } from 'node:fs/promises';
import { join } from 'node:path';
import { pipeline } from 'node:stream/promises';
import { promisify } from 'node:util';
import { crc32, createInflateRaw, inflateRaw, type ZlibOptions } from 'node:zlib';
import type { AddonResult } from '@common/addons/addonResult';
import { mapWithConcurrency } from '@common/async/mapWithConcurrency';
import { errorText, toError } from '@common/text/errors';
import { resultErr, resultOk } from '@core/addons/results';
import {
  type Entry,
  fromRandomAccessReaderPromise,
  getFileNameLowLevel,
  RandomAccessReader,
  type ZipFile,
} from 'yauzl';
import type { AddonSource } from './addonSource';
import {
  type ArchiveEntry,
  type Extraction,
  type ExtractRequest,
  newExtraction,
} from './archiveEntries';
import { makeLinks, removeStrayLinks } from './archiveLinks';
import { type ArchiveParts, openParts } from './archiveParts';
import { createEntryFilter } from './entryPaths';
import { extractWithSevenZip } from './sevenZipArchive';
import {
  createFolders,
  createNewFile,
  FILES_AT_ONCE,
  isFatalWriteError,
  writeAll,
} from './writeFiles';

/** Names are decoded here, since one that leads out of the archive would end the whole reading. */
const OPTIONS = { decodeStrings: false, autoClose: false };
const CHUNK_BYTES = 1024 ** 2;
/** The least that the unpacking takes. */
const MIN_ROOM_BYTES = 64;
const unpack = promisify<Buffer, ZlibOptions, Buffer>(inflateRaw);
const [FILE_TYPE, LINK] = [0o170000, 0o120000];
const MAY_RUN = 0o111;
const MAX_LINK_LENGTH = 4096;
/** Marks a name as UTF-8. */
const UTF8_NAME = 0x800;

export async function listZip(source: AddonSource): Promise<AddonResult<ArchiveEntry[]>> {
  try {
    return await withZip(source, async ({ zip }) => {
      const entries: ArchiveEntry[] = [];
      for await (const entry of zip.eachEntry()) entries.push(describeEntry(entry));
      return resultOk(entries);
    });
  } catch (error) {
    return failure(source, error);
  }
}

function describeEntry(entry: Entry): ArchiveEntry {
  const { uncompressedSize, compressedSize, crc32 } = entry;
  const path = nameOf(entry);
  const isDirectory = path.endsWith('/');
  const isLink = isLinkEntry(entry);
  return {
    path,
    isDirectory,
    isLink,
    uncompressedSize,
    compressedSize,
    crc32,
    encrypted: entry.isEncrypted(),
  };
}

/** A file that can't be written leaves the others alone; one that is damaged fails all of it. */
export async function extractZip(
  source: AddonSource,
  request: ExtractRequest,
): Promise<AddonResult<Extraction>> {
  try {
    return await withZip(source, (zip) => extractFrom(zip, source, request));
  } catch (error) {
    if (isFatalWriteError(error)) throw error;
    return failure(source, error);
  }
}

async function extractFrom(
  { zip, parts }: OpenZip,
  source: AddonSource,
  request: ExtractRequest,
): Promise<AddonResult<Extraction>> {
  const extraction = newExtraction();
  const { stats, extractedFiles } = extraction;
  const targetOf = createEntryFilter(request);
  /** By where they go: of two with one name, the last counts. */
  const accepted = new Map<string, Entry>();
  const names: string[] = [];
  for await (const entry of zip.eachEntry()) {
    const path = nameOf(entry);
    names.push(path);
    if (path.endsWith('/')) continue;
    const target = targetOf(path);
    if (target) accepted.set(target, entry);
    else stats.skippedFiles += 1;
  }
  const entries = [...accepted.values()];
  if (!request.password && entries.some((entry) => entry.isEncrypted())) {
    return resultErr({ code: 'PASSWORD_REQUIRED', path: source.readPath });
  }
  // Locked ones, and the way in which Windows packs large files.
  if (entries.some((entry) => !entry.canDecodeFileData())) {
    return extractWithSevenZip(source, request, names);
  }

  await createFolders(request.targetDir, [...accepted.keys()]);
  let fatalError: unknown = null;
  await mapWithConcurrency([...accepted], FILES_AT_ONCE, async ([target, entry]) => {
    if (fatalError) return;
    stats.totalFiles += 1;
    try {
      const { fileDataStart } = await zip.readLocalFileHeaderPromise(entry, { minimal: true });
      const packed = readPacked(parts, fileDataStart, entry.compressedSize);
      await writeEntry(entry, packed, target, request);
      stats.verifiedFiles += 1;
      extractedFiles.push(target);
    } catch (error) {
      const isOfDisk = error instanceof Error && 'syscall' in error;
      if (isFatalWriteError(error)) fatalError = error;
      else if (isOfDisk) stats.failedFiles += 1;
      else fatalError = new Error(`Damaged in the archive: ${target} (${errorText(error)})`);
    }
  });
  // Not before the last file is closed: the caller takes away what was written.
  if (fatalError) throw fatalError;
  const links = [...accepted].flatMap(([target, entry]) => (isLinkEntry(entry) ? target : []));
  await makeLinks(request.targetDir, links);
  await removeStrayLinks(request.targetDir, links, extraction);
  return resultOk(extraction);
}

async function writeEntry(
  entry: Entry,
  packed: AsyncIterable<Buffer>,
  target: string,
  { targetDir, onProgress }: ExtractRequest,
): Promise<void> {
  const writeContent = async (file: FileHandle) => {
    let [size, checksum] = [0, 0];
    const write = async (content: AsyncIterable<Buffer>) => {
      for await (const chunk of content) {
        size += chunk.length;
        // What an archive says of its size has been held against the limits.
        if (size > entry.uncompressedSize) break;
        checksum = crc32(chunk, checksum);
        await writeAll(file, chunk);
        onProgress?.(chunk.length, target);
      }
    };
    if (entry.compressionMethod === 0) await write(packed);
    else if (Math.max(entry.compressedSize, entry.uncompressedSize) > CHUNK_BYTES) {
      await pipeline(packed, createInflateRaw({ chunkSize: CHUNK_BYTES }), write);
    } else await write(unpackWhole(packed, entry.uncompressedSize));
    if (size !== entry.uncompressedSize || checksum !== entry.crc32) {
      throw new Error('wrong size or checksum');
    }
  };
  await createNewFile(join(targetDir, target), writeContent, isProgramEntry(entry) ? 0o777 : 0o666);
}

/** Of small files in one call, with no more room than they take. */
async function* unpackWhole(packed: AsyncIterable<Buffer>, size: number) {
  const maxOutputLength = Math.max(size, MIN_ROOM_BYTES);
  for await (const content of packed) {
    yield await unpack(content, { maxOutputLength, chunkSize: maxOutputLength });
  }
}

/** Unix systems keep a link as a file that holds its target, and mark it in the upper half here. */
const isLinkEntry = ({ externalFileAttributes, uncompressedSize }: Entry) =>
  ((externalFileAttributes >>> 16) & FILE_TYPE) === LINK && uncompressedSize <= MAX_LINK_LENGTH;

/** Some plugins bring programs of their own, which Linux and Macs only start with this right. */
const isProgramEntry = ({ externalFileAttributes }: Entry) =>
  ((externalFileAttributes >>> 16) & MAY_RUN) !== 0;

/** Macs write names in UTF-8 without saying so. Older character sets hardly ever look like it. */
const nameOf = ({ generalPurposeBitFlag, fileNameRaw, extraFields }: Entry) =>
  getFileNameLowLevel(
    isUtf8(fileNameRaw) ? generalPurposeBitFlag | UTF8_NAME : generalPurposeBitFlag,
    fileNameRaw,
    extraFields,
    false,
  );

function failure({ readPath: path }: AddonSource, error: unknown) {
  const reason = errorText(error) || 'Failed to open ZIP file';
  // The last part of a set whose others end in .z01 and the like.
  if (reason.startsWith('multi-disk')) return resultErr({ code: 'UNSUPPORTED_FORMAT', path });
  return resultErr({ code: 'EXTRACTION_FAILED', path, reason });
}

interface OpenZip {
  zip: ZipFile;
  parts: ArchiveParts;
}

async function withZip<Answer>(
  { readPath, volumes }: AddonSource,
  use: (open: OpenZip) => Promise<Answer>,
): Promise<Answer> {
  await using parts = await openParts(volumes ?? [readPath]);
  const zip = await fromRandomAccessReaderPromise(new PartsReader(parts), parts.size, OPTIONS);
  return await use({ zip, parts });
}

/** The reader asks for the list of entries in this way; their contents are read without it. */
class PartsReader extends RandomAccessReader {
  readonly #parts: ArchiveParts;

  constructor(parts: ArchiveParts) {
    super();
    this.#parts = parts;
  }

  override read(
    buffer: Buffer,
    offset: number,
    length: number,
    position: number,
    callback: (error: Error | null) => void,
  ): void {
    this.#parts.read(buffer.subarray(offset, offset + length), position).then(
      () => callback(null),
      (error: unknown) => callback(toError(error)),
    );
  }
}

async function* readPacked(parts: ArchiveParts, start: number, length: number) {
  for (let done = 0; done < length; done += CHUNK_BYTES) {
    const chunk = Buffer.allocUnsafe(Math.min(CHUNK_BYTES, length - done));
    await parts.read(chunk, start + done);
    yield chunk;
  }
}
