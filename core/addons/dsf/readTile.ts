import { spawn } from 'node:child_process';
import { closeSync, openSync, readSync } from 'node:fs';
import type { DsfInfo } from '@common/addons/sceneryPack';
import { sevenZipEnv, sevenZipPath } from '@core/addons/archives/sevenZip';
import { isDsf } from './dsfAtoms';
import { type DsfDefinitions, parseDsfDefinitions } from './dsfDefinitions';
import { parseDsfHeader } from './dsfHeader';
import { libraryReferencesIn } from './libraryReferences';
import { onceForFile } from './onceForFile';
import { unpackTileStart } from './unpackTile';

const MAX_SEARCHED_BYTES = 8 * 1024 * 1024;
/** The first holds what we want of most tiles. */
const READ_SIZES = [16 * 1024, 512 * 1024, MAX_SEARCHED_BYTES];
/** Of packed tiles. Those that need more are left to the 7-Zip program. */
const UNPACKED_SIZES = [8 * 1024, 64 * 1024];
const DECOMPRESSION_TIMEOUT_MS = 20_000;
const MAX_REMEMBERED_TILES = 4000;

/** What a tile says of itself. Nothing is known of one that can't be read. */
export const readDsfHeader = (path: string): Promise<DsfInfo> =>
  readTile(path).then(
    ({ info }) => info,
    () => ({ parsed: false }),
  );

/** What a tile takes from libraries. Nothing is known of one that can't be read. */
export const readLibraryReferences = (path: string): Promise<string[]> =>
  readTile(path).then(
    ({ references }) => references,
    () => [],
  );

const readTile = onceForFile(async (path) => {
  const { info, definitions } = await readStart(path);
  // All that a tile defines is too much to remember.
  return { info, references: definitions ? libraryReferencesIn(definitions) : [] };
}, MAX_REMEMBERED_TILES);

interface TileStart {
  info: DsfInfo;
  definitions: DsfDefinitions | null;
}

async function readStart(path: string): Promise<TileStart> {
  let info: DsfInfo = { parsed: false };
  for (const size of READ_SIZES) {
    const start = readBeginning(path, size);
    const isPacked = start.toString('latin1', 0, 2) === '7z';
    if (isPacked) return readPacked(start, path);

    const parsed = parseDsfDefinitions(start);
    info = parseDsfHeader(start);
    if (parsed.complete) return { info, definitions: parsed.definitions };
    if (start.length < size) break;
  }
  return { info, definitions: null };
}

/** At once: a thousand small reads take far longer when each is waited for. */
function readBeginning(path: string, size: number): Buffer {
  const file = openSync(path, 'r');
  try {
    const bytes = Buffer.allocUnsafe(size);
    return bytes.subarray(0, readSync(file, bytes, 0, size, 0));
  } finally {
    closeSync(file);
  }
}

async function readPacked(start: Buffer, path: string): Promise<TileStart> {
  for (const size of UNPACKED_SIZES) {
    const unpacked = unpackTileStart(start, size);
    const parsed = isDsf(unpacked) ? parseDsfDefinitions(unpacked) : null;
    if (parsed?.complete) {
      return { info: parseDsfHeader(unpacked), definitions: parsed.definitions };
    }
  }
  return readWithSevenZip(path);
}

/** Has the 7-Zip program unpack a tile, only as far as its definitions go. */
async function readWithSevenZip(path: string): Promise<TileStart> {
  const unknown: TileStart = { info: { parsed: false }, definitions: null };
  const tool = spawn(sevenZipPath, ['x', '-so', '-y', path], {
    env: sevenZipEnv,
    stdio: ['ignore', 'pipe', 'ignore'],
    windowsHide: true,
    signal: AbortSignal.timeout(DECOMPRESSION_TIMEOUT_MS),
  });
  tool.once('error', () => tool.stdout.destroy());

  const chunks: Buffer[] = [];
  let size = 0;
  try {
    for await (const chunk of tool.stdout) {
      chunks.push(chunk);
      size += chunk.length;
      const unpacked = Buffer.concat(chunks);
      const parsed = parseDsfDefinitions(unpacked);
      if (parsed.complete) {
        return { info: parseDsfHeader(unpacked), definitions: parsed.definitions };
      }
      if (size > MAX_SEARCHED_BYTES) break;
    }
    return unknown;
  } catch {
    // The tool did not start, or was ended.
    return unknown;
  } finally {
    tool.kill();
  }
}
