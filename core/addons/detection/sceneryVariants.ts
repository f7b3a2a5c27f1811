/*
 * Compares the scenery files that lie outside the pack's own navigation folder with those in it,
 * and offers folders of them as replacements. Folder names with a keyword mark the candidates;
 * each file in them is then given the place in the pack that it would take. Folders that would
 * change nothing are left out. Paths are handled from the pack's folder on, and the root is put
 * back only in the result.
 */
import type { SceneryVariant } from '@common/addons/detectedAddon';
import { fileBaseName } from '@common/text/fileBaseName';
import type { ArchiveEntry } from '@core/addons/archives/archiveEntries';
import { isJunkPath } from '@core/addons/archives/entryPaths';

/**
 * Parts of names in small letters, so 'option' also finds "Options" and "My optional files".
 */
const VARIANT_KEYWORDS = [
  'option',
  'optional',
  'selectable',
  'selection',
  'variant',
  'alternative',
  'preset',
  'config',
  'replacement',
  'choice',
  'extras',
  '可选',
  '选择',
  '配置',
  '替换',
  '备选',
  '备用',
  '预设',
  '版本',
];
const EARTH_NAV_DATA = 'earth nav data';

interface PackFile {
  entry: ArchiveEntry;
  /** From the pack's folder. */
  path: string;
}

/** Finds the folders of a scenery pack that hold other versions of its scenery files. */
export function findSceneryVariants(
  entries: readonly ArchiveEntry[],
  packRoot: string | null,
): SceneryVariant[] {
  const root = packRoot ?? '';
  const files: PackFile[] = entries
    .filter(({ path, isDirectory }) => !isDirectory && path.startsWith(root) && !isJunkPath(path))
    .map((entry) => ({ entry, path: entry.path.slice(root.length) }));
  const isShipped = ({ path }: PackFile) => path.toLowerCase().startsWith(`${EARTH_NAV_DATA}/`);
  const shipped = files.filter(isShipped);
  const others = files.filter((file) => !isShipped(file) && isSceneryFile(file.path));

  const folders = new Set(others.flatMap(({ path }) => variantFolderOf(path) ?? []));
  // A folder's path ends with a slash, so "Options/A/" doesn't take in the files of "Options/AB/".
  return [...folders].sort().flatMap((folder) => {
    const replacements = others
      .filter(({ path }) => path.startsWith(folder))
      .flatMap((file) => {
        const destination = destinationOf(file.path, shipped);
        return destination ? [{ entry: file.entry, destination }] : [];
      });
    // Also true when no file has a destination, so such a folder is left out too.
    const isSameAsShipped = replacements.every(({ entry, destination }) =>
      shipped.some((file) => file.path === destination && hasSameContent(file.entry, entry)),
    );
    if (isSameAsShipped) return [];
    return {
      root: root + folder,
      name: fileBaseName(folder.slice(0, -1)),
      files: replacements.map(({ entry, destination }) => ({
        source: entry.path,
        destination,
        size: entry.uncompressedSize,
      })),
    };
  });
}

const isSceneryFile = (path: string) => /(^|\/)apt\.dat$|\.dsf$/i.test(path);

/** A folder such as "Options", or the one below it where it holds a folder for each option. */
function variantFolderOf(path: string): string | null {
  const folders = path.split('/').slice(0, -1);
  const keywordAt = folders.findIndex((folder) => {
    const name = folder.toLowerCase();
    return VARIANT_KEYWORDS.some((keyword) => name.includes(keyword));
  });
  if (keywordAt < 0) return null;
  const option = folders[keywordAt + 1];
  const hasOptions = option !== undefined && option.toLowerCase() !== EARTH_NAV_DATA;
  // "Options/Summer/Earth nav data/x.dsf" gives "Options/Summer/", but "Optional/Earth nav
  // data/x.dsf" gives "Optional/", since there the next folder is already scenery.
  return `${folders.slice(0, keywordAt + (hasOptions ? 2 : 1)).join('/')}/`;
}

/** Where in the pack the file belongs; null for one that the pack has nowhere. */
function destinationOf(path: string, shipped: readonly PackFile[]): string | null {
  const parts = path.split('/');
  const at = parts.findIndex((part) => part.toLowerCase() === EARTH_NAV_DATA);
  // The path within the option tells the place, even for a tile that the pack itself doesn't ship.
  // Loose files are matched by name below, and the first shipped one of that name counts.
  if (at >= 0) return parts.slice(at).join('/');
  const name = fileBaseName(path);
  return shipped.find((file) => fileBaseName(file.path) === name)?.path ?? null;
}

/**
 * Where the shipped entry has no checksum, the same size is enough.
 */
const hasSameContent = (shipped: ArchiveEntry, other: ArchiveEntry) =>
  shipped.uncompressedSize === other.uncompressedSize &&
  (shipped.crc32 === null || shipped.crc32 === other.crc32);
