import { join } from 'node:path';
import type { AddonType, DetectedAddon } from '@common/addons/detectedAddon';
import type { ArchiveEntry } from '@core/addons/archives/archiveEntries';
import { readFolderIfPossible } from '@core/addons/browser/folderContents';
import { PART_FOLDER } from '@core/addons/browser/innerAircraft';
import { OTHER_PARTS, sourceName } from './detectAddons';
import { checkInstalledMarkers } from './installedMarkers';
import { findInstalledAircraft, sanitizeFolderName } from './installTargets';

/** An add-on, installed or to be, that is called like an archive or a folder in it. */
export interface InstalledNamesake {
  type: AddonType;
  /** In small letters, as the systems of most pilots make no difference. */
  name: string;
}

/** What an archive can be an update of, when it holds no whole add-on. */
export async function findInstalledNamesakes(
  sourcePath: string,
  entries: readonly ArchiveEntry[],
  others: readonly DetectedAddon[],
  xplanePath: string,
): Promise<InstalledNamesake[]> {
  const folders = entries.flatMap(({ path }) => path.split('/').slice(0, -1));
  const names = new Set(
    [...new Set([sourceName(sourcePath), ...folders])]
      .filter((name) => !PART_FOLDER.test(name))
      .map((name) => sanitizeFolderName(name).toLowerCase()),
  );
  const aircraft = (await findInstalledAircraft(join(xplanePath, 'Aircraft'))).map(
    ({ name }): InstalledNamesake => ({ type: 'Aircraft', name: name.toLowerCase() }),
  );
  const wholes = others.map(({ addonType: type, displayName }): InstalledNamesake => {
    return { type, name: sanitizeFolderName(displayName).toLowerCase() };
  });
  const found = [...wholes, ...aircraft].filter(({ name }) => names.has(name));
  for (const [place, types] of PLACES) {
    const folder = join(xplanePath, place);
    for (const name of (await readFolderIfPossible(folder)).folders) {
      if (!names.has(name.toLowerCase())) continue;
      for (const type of types) {
        if ((await checkInstalledMarkers(join(folder, name), type)) !== null) continue;
        found.push({ type, name: name.toLowerCase() });
        break;
      }
    }
  }
  return found;
}

const PLACES: [folder: string, types: AddonType[]][] = [
  [join('Resources', 'plugins'), ['Plugin']],
  ['Custom Scenery', ['Scenery', 'SceneryLibrary']],
];

/** "Tern Sounds", with an add-on's usual folders, belongs to "Tern" if to no other one. */
export function findWholeName(
  sourcePath: string,
  entries: readonly ArchiveEntry[],
  others: readonly DetectedAddon[],
): string | null {
  const wordsOf = (name: string) => name.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? [];
  const words = wordsOf(sourceName(sourcePath));
  const isBegun = (name: string) => wordsOf(name).every((word, at) => word === words[at]);
  const [name = null, ...more] = new Set(others.map((one) => one.displayName).filter(isBegun));
  return more.length === 0 && entries.some(({ path }) => OTHER_PARTS.test(path)) ? name : null;
}
