import { type SceneryClassification, SceneryPriority } from '@common/addons/sceneryPack';

/** The kind of a pack by what it holds; the first rule that fits decides. */
export function classifySceneryPack(
  folderName: string,
  { hasAptDat, hasLibraryTxt, hasEarthNavData, hasPlugins, dsfInfo }: SceneryClassification,
): SceneryPriority {
  if (hasAptDat) return SceneryPriority.Airport;
  if (dsfInfo.parsed && dsfInfo.isOverlay) return SceneryPriority.Overlay;
  if (dsfInfo.parsed && dsfInfo.creationAgent.toLowerCase().includes('worldeditor')) {
    return SceneryPriority.Airport;
  }
  if (hasLibraryTxt) {
    return isSamLibraryName(folderName)
      ? SceneryPriority.FixedHighPriority
      : SceneryPriority.Library;
  }
  if (hasEarthNavData || (dsfInfo.parsed && dsfInfo.hasTerrainRefs)) return SceneryPriority.Mesh;
  if (hasPlugins) return SceneryPriority.Other;
  return SceneryPriority.Unrecognized;
}

/** Libraries of animated jetways, which have to stand above the airports that use them. */
export const isSamLibraryName = (folderName: string) =>
  /(?<![a-z0-9])(?:open|my|custom|new)?sam(?![a-z0-9])/.test(folderName.toLowerCase());
