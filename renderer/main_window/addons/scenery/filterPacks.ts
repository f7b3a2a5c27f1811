import type { SceneryPack } from '@common/addons/sceneryPack';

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
  const text = search.normalize('NFKC').trim().toLowerCase();
  if (!text && !onlyOverlaps && !members) return packs;
  const group = members && new Set(members);
  return packs.filter(
    (pack) =>
      pack.isGlobalAirports ||
      (pack.folderName.toLowerCase().includes(text) &&
        (!onlyOverlaps || pack.conflicts !== null) &&
        (!group || group.has(pack))),
  );
}
