/*
 * Turns the packs found on disk into full records in two passes. The first reads each folder and
 * judges each pack by its own contents and an index of library exports. The second compares the
 * finished packs with each other, so it can't start before the first is done.
 */
import { type SceneryPack, SceneryPriority } from '@common/addons/sceneryPack';
import { buildLibraryIndex } from '@core/addons/dsf/libraryExports';
import { missingLibrariesOf } from '@core/addons/dsf/missingLibraries';
import { classifySceneryPack } from './classifySceneryPack';
import type { FoundPack } from './findSceneryPacks';
import type { ReadPackFolders } from './packContentsThreads';
import { emptySceneryClassification } from './scanSceneryPack';
import { findSceneryConflicts } from './sceneryConflicts';
import { GLOBAL_AIRPORTS } from './sceneryPacksIni';

/** Looks into every pack: its kind, the libraries that it lacks, and what it shares with others. */
export async function analyzeSceneryPacks(
  found: readonly FoundPack[],
  xplanePath: string,
  readPackFolders: ReadPackFolders,
): Promise<SceneryPack[]> {
  // An empty path drops out here, and a folder that two entries lead to is read once.
  const folders = [...new Set(found.flatMap(({ fullPath }) => fullPath || []))];
  const read = await readPackFolders(folders);
  // Pairs by position, so the reader must answer in the order of the folders it was given.
  const contents = new Map(folders.map((folder, index) => [folder, read[index]]));
  // Built from the exports of all packs before any is judged, as a pack may need a library that
  // stands later in the list.
  const libraryIndex = await buildLibraryIndex(
    xplanePath,
    read.flatMap(({ exports }) => exports),
  );

  const packs = found.map((pack) => {
    const unseen = unseenPack(pack);
    const content = contents.get(pack.fullPath);
    if (!content) return unseen;
    const { classification, wanted } = content;
    return {
      ...unseen,
      classification,
      priority: classifySceneryPack(pack.folderName, classification),
      missingLibraries: missingLibrariesOf(wanted, libraryIndex),
    };
  });
  // Needs the priorities set above, because only meshes are compared by tile.
  const conflicts = findSceneryConflicts(packs);
  // Matched by folder name; a pack that shares nothing gets null.
  return packs.map((pack) => ({ ...pack, conflicts: conflicts.get(pack.folderName) ?? null }));
}

/** A pack as the list alone tells of it. */
export function unseenPack(pack: FoundPack): SceneryPack {
  const isGlobalAirports = pack.folderName === GLOBAL_AIRPORTS;
  return {
    ...pack,
    priority: isGlobalAirports ? SceneryPriority.DefaultAirport : SceneryPriority.Unrecognized,
    classification: emptySceneryClassification(),
    missingLibraries: [],
    conflicts: null,
    isGlobalAirports,
  };
}
