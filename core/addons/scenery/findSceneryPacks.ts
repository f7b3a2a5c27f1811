import type { AddonLog } from './packFolders';
import type { SceneryIniEntry, SceneryIniRow } from './sceneryPacksIni';
import { findSceneryRows, isPack, type SceneryRow } from './sceneryRows';

/** A pack that is there, with its place in the list. */
export interface FoundPack extends SceneryIniEntry {
  originalIndex: number;
}

/** The packs of X-Plane's list that are there, below those that it has yet to hear of. */
export const findSceneryPacks = async (
  rows: readonly SceneryIniRow[],
  xplanePath: string,
  logger: AddonLog,
): Promise<FoundPack[]> => packsOf(await findSceneryRows(rows, xplanePath, logger));

export const packsOf = (rows: readonly SceneryRow[]): FoundPack[] =>
  rows.filter(isPack).map(({ pack }, originalIndex) => ({ ...pack, originalIndex }));
