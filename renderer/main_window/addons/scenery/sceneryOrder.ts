import { winnerAmong } from '@common/addons/packForAirport';
import type { SceneryPack, SceneryPriority } from '@common/addons/sceneryPack';
import type { CategoryOverrides } from './useSceneryPrefsStore';

export const isCategoryByPilot = ({ folderName }: SceneryPack, overrides: CategoryOverrides) =>
  Object.hasOwn(overrides, folderName);

/** The pilot's own category of a pack, or else the one that was detected. */
export const effectivePriority = (
  pack: SceneryPack,
  overrides: CategoryOverrides,
): SceneryPriority =>
  (isCategoryByPilot(pack, overrides) ? overrides[pack.folderName] : null) ?? pack.priority;

/**
 * The packs as the pilot has put them in order. What has come into X-Plane's list since then stays
 * behind the pack that it follows there, so that saving the order drops nothing.
 */
export function arrangePacks(
  packs: readonly SceneryPack[],
  order: readonly string[] | null,
): readonly SceneryPack[] {
  if (!order) return packs;
  const byName = new Map(packs.map((pack) => [pack.folderName, pack]));
  const arranged = order.flatMap((name) => byName.get(name) ?? []);
  const known = new Set(order);
  packs.forEach((pack, index) => {
    if (known.has(pack.folderName)) return;
    const before = packs[index - 1];
    arranged.splice(before ? arranged.indexOf(before) + 1 : 0, 0, pack);
  });
  return arranged;
}

/** Which pack shows an airport that several have follows from their order and their switches. */
export function withWinners(packs: readonly SceneryPack[]): SceneryPack[] {
  const places = new Map(packs.map(({ folderName }, index) => [folderName, index]));
  return packs.map((pack) => {
    const airports = pack.conflicts?.duplicateAirports.map((airport) => {
      const carriers = [pack.folderName, ...airport.others]
        .flatMap((name) => places.get(name) ?? [])
        .sort((a, b) => a - b)
        .flatMap((place) => packs[place] ?? []);
      return { ...airport, winner: winnerAmong(carriers) };
    });
    return pack.conflicts && airports
      ? { ...pack, conflicts: { ...pack.conflicts, duplicateAirports: airports } }
      : pack;
  });
}

export interface MoveRule {
  overrides: CategoryOverrides;
  /** Also among packs of other categories. */
  isFree: boolean;
}

export const canTakePlaceOf = (
  pack: SceneryPack,
  other: SceneryPack,
  { overrides, isFree }: MoveRule,
): boolean => isFree || effectivePriority(pack, overrides) === effectivePriority(other, overrides);

/** The new order by folder name; null when the pack has to stay where it is. */
export function movePack(
  packs: readonly SceneryPack[],
  moved: string,
  target: string,
  rule: MoveRule,
): string[] | null {
  const from = packs.findIndex(({ folderName }) => folderName === moved);
  const to = packs.findIndex(({ folderName }) => folderName === target);
  const [pack, other] = [packs[from], packs[to]];
  if (!pack || !other || pack === other || !canTakePlaceOf(pack, other, rule)) return null;
  return packs
    .toSpliced(from, 1)
    .toSpliced(to, 0, pack)
    .map(({ folderName }) => folderName);
}
