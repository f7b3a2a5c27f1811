import type { SceneryClassification } from '@common/addons/sceneryPack';
import { readExportsOf } from '@core/addons/dsf/libraryExports';
import { findWantedResources, packFileExists } from '@core/addons/dsf/missingLibraries';
import { scanSceneryPack } from './scanSceneryPack';

/** What there is to know of a pack without the others. */
export interface PackContents {
  classification: SceneryClassification;
  /** What it offers as a library, in lower case. */
  exports: string[];
  /** What it needs and does not have itself, as paths in libraries. */
  wanted: string[];
}

export async function readPackContents(folder: string): Promise<PackContents> {
  const classification = await scanSceneryPack(folder);
  return {
    classification,
    exports: classification.hasLibraryTxt ? await readExportsOf(folder) : [],
    wanted: await findWantedResources(classification.dsfPaths, packFileExists(folder)),
  };
}
