import { join } from 'node:path';
import type { AddonType } from '@common/addons/detectedAddon';
import type { ArchiveEntry } from '@core/addons/archives/archiveEntries';
import { readFolderIfPossible } from '@core/addons/browser/folderContents';
import { PART_FOLDER } from '@core/addons/browser/innerAircraft';
import { sourceName } from './detectAddons';
import { checkInstalledMarkers } from './installedMarkers';
import { findInstalledAircraft, sanitizeFolderName } from './installTargets';

/** An installed add-on that is called like an archive or a folder in it. */
export interface InstalledNamesake {
  type: AddonType;
  /** In small letters, as the systems of most pilots make no difference. */
  name: string;
}

/** What an archive can be an update of, when it holds no whole add-on. */
export async function findInstalledNamesakes(
  sourcePath: string,
  entries: readonly ArchiveEntry[],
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
  const found = aircraft.filter(({ name }) => names.has(name));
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
