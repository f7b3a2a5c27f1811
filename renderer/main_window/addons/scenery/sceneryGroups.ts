import { type SceneryPack, SceneryPriority } from '@common/addons/sceneryPack';
import type { SceneryGroup } from './useSceneryPrefsStore';

interface GroupName {
  kind: 'simheaven' | 'ortho' | 'airport' | 'product';
  key: string;
  label: string;
}

/** Packs that belong together by their names or their airport. */
export interface SceneryAutoGroup extends GroupName {
  members: SceneryPack[];
}

const TILE = /[+-]\d{2}[+-]\d{3}/g;
const REGIONS = new Set([
  'africa',
  'america',
  'americas',
  'antarctica',
  'asia',
  'australia',
  'europe',
  'oceania',
]);
/** Words that tell of a pack's version or kind, and not of its maker or name. */
const WEAK_WORD = /^(\d+|v\d+|xp\d*|mesh|overlay|hd|uhd|library|lib)$/;

/** The packs that the pilot put into a group, by name or by how their names begin. */
export function customGroupMembers(
  { members, rule }: Pick<SceneryGroup, 'members' | 'rule'>,
  packs: readonly SceneryPack[],
): SceneryPack[] {
  const named = new Set(members);
  const prefix = rule?.pattern.trim().toLowerCase();
  return packs.filter(
    ({ folderName, isGlobalAirports }) =>
      !isGlobalAirports &&
      (named.has(folderName) || (prefix && folderName.toLowerCase().startsWith(prefix))),
  );
}

/** The groups that the packs form by themselves. A pack is in the first that it finds company in. */
export function buildAutoGroups(packs: readonly SceneryPack[]): SceneryAutoGroup[] {
  const grouped = new Set<SceneryPack>();
  return [simHeavenGroup, orthoGroup, airportGroup, productGroup].flatMap((groupOf) => {
    const groups = new Map<string, SceneryAutoGroup>();
    for (const pack of packs) {
      const name = pack.isGlobalAirports || grouped.has(pack) ? null : groupOf(pack);
      if (!name) continue;
      const group = groups.get(name.key) ?? { ...name, members: [] };
      group.members.push(pack);
      groups.set(name.key, group);
    }
    const found = [...groups.values()].filter(({ members }) => members.length >= 2);
    for (const pack of found.flatMap(({ members }) => members)) grouped.add(pack);
    return found;
  });
}

function simHeavenGroup({ folderName }: SceneryPack): GroupName | null {
  const name = normalizeFolderName(folderName);
  if (!/simheaven|x-world/.test(name)) return null;
  const [, direct] = /x-?world-+([a-z][a-z0-9]*)/.exec(name) ?? [];
  const [, indirect = ''] = /simheaven-+x-+([a-z][a-z0-9]*)/.exec(name) ?? [];
  const region = direct ?? (REGIONS.has(indirect) ? indirect : 'global');
  return {
    kind: 'simheaven',
    key: `simheaven:${region}`,
    label: `SimHeaven ${titleCaseWords(region)}`,
  };
}

function orthoGroup({ folderName }: SceneryPack): GroupName | null {
  const isOrtho =
    folderName.search(TILE) !== -1 || /ortho|photo/.test(normalizeFolderName(folderName));
  if (!isOrtho) return null;
  const product = productKey(folderName) || 'ortho';
  return { kind: 'ortho', key: `ortho:${product}`, label: `Ortho ${titleCaseWords(product)}` };
}

function airportGroup({ priority, classification }: SceneryPack): GroupName | null {
  const isAirport =
    priority === SceneryPriority.Airport || priority === SceneryPriority.AirportMesh;
  const icao = classification.airportIcaos?.[0];
  return isAirport && icao ? { kind: 'airport', key: `airport:${icao}`, label: icao } : null;
}

function productGroup({ folderName }: SceneryPack): GroupName | null {
  const product = productKey(folderName);
  if (!product.includes('-')) return null;
  return { kind: 'product', key: `product:${product}`, label: titleCaseWords(product) };
}

const normalizeFolderName = (folderName: string): string =>
  folderName.toLowerCase().replace(/[._]+/g, '-').replace(/\s+/g, '-');

/** The first two words that name a maker or product, whatever tile or version the pack is of. */
function productKey(folderName: string): string {
  const words = folderName
    .replace(TILE, '')
    .toLowerCase()
    .split(/[^\p{L}\p{N}]+/u);
  return words
    .filter((word) => word && !WEAK_WORD.test(word))
    .slice(0, 2)
    .join('-');
}

const titleCaseWords = (key: string): string =>
  key
    .split('-')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');
