import type { SceneryPack } from '@common/addons/sceneryPack';
import { typedCode } from '@common/text/typedCode';

interface PackFilters {
  search: string;
  onlyOverlaps: boolean;
  /** The packs of the chosen group; null for all. */
  members: readonly SceneryPack[] | null;
}

/** X-Plane's own airports always show, to mark the place that packs stand above or below. */
export function filterPacks(
  packs: readonly SceneryPack[],
  { search, onlyOverlaps, members }: PackFilters,
): readonly SceneryPack[] {
  const text = typedCode(search);
  if (!text && !onlyOverlaps && !members) return packs;
  const group = members && new Set(members);
  return packs.filter(
    (pack) =>
      pack.isGlobalAirports ||
      (typedCode(pack.folderName).includes(text) &&
        (!onlyOverlaps || pack.conflicts !== null) &&
        (!group || group.has(pack))),
  );
}
