/*
 * Finds the airports and mesh tiles that more than one scenery pack brings, and tells each of
 * those packs who the others are. Both searches group packs by a key, keep the keys with several
 * carriers, and write into one shared map by folder name. Packs that share nothing have no entry
 * in it.
 */
import { winnerAmong } from '@common/addons/packForAirport';
import {
  type SceneryConflicts,
  type SceneryPack,
  SceneryPriority,
} from '@common/addons/sceneryPack';

/**
 * `+50-120.dsf` gives the tile `+50-120`; a name of another form gives no key.
 */
const TILE_FILE = /^([+-]\d{2}[+-]\d{3})\.dsf$/i;
const MESH_PRIORITIES: SceneryPriority[] = [SceneryPriority.Mesh, SceneryPriority.AirportMesh];
/** Parts of one mesh, made to lie over each other. */
const LAYERED_MESH = /^XPME_/i;

/** What packs share, by folder name. The packs come in the order of X-Plane's list. */
export function findSceneryConflicts(packs: readonly SceneryPack[]): Map<string, SceneryConflicts> {
  const conflicts = new Map<string, SceneryConflicts>();
  const conflictsOf = ({ folderName }: SceneryPack): SceneryConflicts => {
    // Made on first need and then reused, so airports and tiles of one pack end up in the same
    // record.
    const known = conflicts.get(folderName) ?? { duplicateAirports: [], duplicateTiles: [] };
    conflicts.set(folderName, known);
    return known;
  };

  // X-Plane's own airports stay out, or a pack that replaces one of them would count as sharing
  // it.
  const airports = carriersBy(
    packs.filter(({ isGlobalAirports }) => !isGlobalAirports),
    ({ classification }) => classification.airportIcaos ?? [],
  );
  for (const [icao, carriers] of airports) {
    // Carriers keep the order of the packs given, which is that of X-Plane's list.
    const winner = winnerAmong(carriers);
    for (const pack of carriers) {
      const others = namesWithout(pack, carriers);
      conflictsOf(pack).duplicateAirports.push({ icao, winner, others });
    }
  }

  const tiles = carriersBy(packs.filter(isPlainMesh), ({ classification }) =>
    classification.dsfFilenames.flatMap((name) => TILE_FILE.exec(name)?.[1] ?? []),
  );
  for (const [tile, carriers] of tiles) {
    for (const pack of carriers) {
      conflictsOf(pack).duplicateTiles.push({ tile, others: namesWithout(pack, carriers) });
    }
  }
  return conflicts;
}

const isPlainMesh = ({ priority, folderName }: SceneryPack) =>
  MESH_PRIORITIES.includes(priority) && !LAYERED_MESH.test(folderName);

/** What at least two packs have, with those packs. */
function carriersBy(
  packs: readonly SceneryPack[],
  keysOf: (pack: SceneryPack) => string[],
): [key: string, carriers: SceneryPack[]][] {
  const carriers = new Map<string, SceneryPack[]>();
  for (const pack of packs) {
    // The set keeps a pack that holds the same key twice from being listed as its own rival.
    for (const key of new Set(keysOf(pack))) {
      const known = carriers.get(key);
      if (known) known.push(pack);
      else carriers.set(key, [pack]);
    }
  }
  return [...carriers].filter(([, { length }]) => length > 1);
}

/**
 * Compares the objects, not the names.
 */
const namesWithout = (pack: SceneryPack, carriers: SceneryPack[]) =>
  carriers.filter((other) => other !== pack).map(({ folderName }) => folderName);
