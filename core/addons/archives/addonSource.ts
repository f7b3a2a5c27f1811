import { open, readdir, stat } from 'node:fs/promises';
import { dirname, extname, join } from 'node:path';
import type { AddonResult } from '@common/addons/addonResult';
import type { ArchiveFormat } from '@common/addons/detectedAddon';
import { parseVolumeName, type VolumeName, volumeFileName } from '@common/addons/volumeNames';
import { resultErr, resultOk } from '@core/addons/results';

/** A folder or archive that add-ons can be taken from. */
export interface AddonSource {
  format: ArchiveFormat;
  /** The folder, the archive, or the first part of a split one. */
  readPath: string;
  /** All parts of a split archive, in their order. */
  volumes: string[] | null;
}

const MAGIC: [ArchiveFormat, bytes: string][] = [
  ['zip', '504b0304'],
  ['zip', '504b0506'],
  ['zip', '504b0708'],
  ['7z', '377abcaf271c'],
  ['rar', '526172211a07'],
];
const FORMATS_BY_ENDING: Record<string, ArchiveFormat> = {
  '.zip': 'zip',
  '.7z': '7z',
  '.rar': 'rar',
};

/** Opens what the pilot chose. Any part of a split archive stands for all of it. */
export async function openAddonSource(path: string): Promise<AddonResult<AddonSource>> {
  const stats = await stat(path).catch(() => null);
  const notArchive = resultErr({ code: 'NOT_ARCHIVE', path, folder: false });
  if (!stats) return notArchive;
  if (stats.isDirectory()) return resultOk({ format: 'folder', readPath: path, volumes: null });

  const volume = parseVolumeName(path);
  if (!volume) {
    const format = await detectArchiveFormat(path);
    return format ? resultOk({ format, readPath: path, volumes: null }) : notArchive;
  }
  if (volume.kind === 'zip-z') return resultErr({ code: 'UNSUPPORTED_FORMAT', path });

  const found = await findVolumes(dirname(path), volume);
  if ('missing' in found) {
    return resultErr({ code: 'MISSING_VOLUME', path, missing: found.missing });
  }
  const [readPath = path] = found.volumes;
  const format = (await readMagic(readPath)) ?? formatByEnding(volume.prefix.replace(/\.$/, ''));
  return format ? resultOk({ format, readPath, volumes: found.volumes }) : notArchive;
}

/** What a file holds counts for more than what it is called. */
const detectArchiveFormat = async (path: string): Promise<ArchiveFormat | null> =>
  (await readMagic(path)) ?? formatByEnding(path);

const formatByEnding = (path: string) => FORMATS_BY_ENDING[extname(path).toLowerCase()] ?? null;

async function readMagic(path: string): Promise<ArchiveFormat | null> {
  try {
    await using file = await open(path);
    const { buffer, bytesRead } = await file.read(Buffer.alloc(8), 0, 8, 0);
    const start = buffer.toString('hex', 0, bytesRead);
    return MAGIC.find(([, magic]) => start.startsWith(magic))?.[0] ?? null;
  } catch {
    // Whoever reads the archive says why it can't be read.
    return null;
  }
}

/** The parts of a split archive in their order, or the name of the first that isn't there. */
async function findVolumes(
  folder: string,
  volume: VolumeName,
): Promise<{ volumes: string[] } | { missing: string }> {
  const names = await readdir(folder).catch((): string[] => []);
  const byIndex = new Map<number, string>();
  for (const name of names) {
    const other = parseVolumeName(name);
    const isSameSet =
      other?.kind === volume.kind && other.prefix.toLowerCase() === volume.prefix.toLowerCase();
    if (isSameSet && !byIndex.has(other.index)) byIndex.set(other.index, name);
  }

  const volumes: string[] = [];
  if (volume.kind === 'rar-r') {
    // The first part of these sets is called like a whole archive.
    const first = `${volume.prefix}.rar`;
    const found =
      names.find((name) => name === first) ??
      names.find((name) => name.toLowerCase() === first.toLowerCase());
    if (!found) return { missing: first };
    volumes.push(join(folder, found));
  }
  const last = Math.max(volume.index, ...byIndex.keys());
  for (let index = volume.kind === 'rar-r' ? 0 : 1; index <= last; index += 1) {
    const name = byIndex.get(index);
    if (!name) return { missing: volumeFileName(volume, index) };
    volumes.push(join(folder, name));
  }
  return { volumes };
}
