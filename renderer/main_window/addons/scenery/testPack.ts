/*
 * Fills in a whole scenery pack, so that a test states only the fields it is about.
 */
import { type SceneryPack, SceneryPriority } from '@common/addons/sceneryPack';

interface TestPack extends Partial<SceneryPack> {
  /**
   * A shortcut to classification.airportIcaos. It is taken out before the rest is spread, so it
   * never lands on the pack itself.
   */
  airportIcaos?: string[];
}

/** An enabled airport pack in which nothing was found, for tests. */
export function testPack(
  folderName: string,
  { airportIcaos, ...rest }: TestPack = {},
): SceneryPack {
  // The rest comes last and wins; a classification given there replaces this one whole,
  // airportIcaos included.
  return {
    folderName,
    fullPath: `/X-Plane 12/Custom Scenery/${folderName}`,
    enabled: true,
    priority: SceneryPriority.Airport,
    originalIndex: 0,
    sceneryPath: null,
    missingLibraries: [],
    conflicts: null,
    isGlobalAirports: false,
    classification: {
      hasLibraryTxt: false,
      hasEarthNavData: false,
      hasAptDat: false,
      hasPlugins: false,
      dsfInfo: { parsed: false },
      dsfFilenames: [],
      dsfPaths: [],
      airportIcaos: airportIcaos ?? null,
    },
    ...rest,
  };
}
