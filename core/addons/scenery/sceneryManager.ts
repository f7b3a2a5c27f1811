import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { AddonResult } from '@common/addons/addonResult';
import type { SceneryBackup, SceneryPack, SceneryPriority } from '@common/addons/sceneryPack';
import { errorText } from '@common/text/errors';
import { isPathInside } from '@core/addons/addonFiles';
import { errorCodeOf, resultErr, resultOk, toFileInUseError } from '@core/addons/results';
import { replaceFile } from '@core/files/replaceFile';
import { analyzeSceneryPacks, unseenPack } from './analyzeSceneryPacks';
import { findAwayEntries, withOtherRows } from './awayPacks';
import { type AddonLog, findSceneryPacks } from './findSceneryPacks';
import type { ReadPackFolders } from './packContentsThreads';
import { removeSceneryPack } from './removeSceneryPack';
import { backupSceneryPacksIni, listSceneryBackups } from './sceneryBackups';
import {
  isPackRow,
  placeOnDisk,
  readSceneryPacksIni,
  writeSceneryPacksIni,
} from './sceneryPacksIni';

interface SceneryManagerDeps {
  xplanePath: string;
  /** Changes of the list wait for each other, whoever asks for them. */
  inTurn: <Value>(change: () => Promise<Value>) => Promise<Value>;
  readPackFolders: ReadPackFolders;
  logger: AddonLog;
}

/** The pilot's own kinds of packs, by folder name. */
export type PriorityOverrides = ReadonlyMap<string, SceneryPriority>;
type Saved = AddonResult<{ backupPath: string }>;

export type SceneryManager = ReturnType<typeof createSceneryManager>;

/**
 * X-Plane's list of scenery packs. It is read anew for each question, written only when the pilot
 * asks for a change, and backed up before.
 */
export function createSceneryManager(deps: SceneryManagerDeps) {
  const { xplanePath, inTurn, readPackFolders, logger } = deps;
  const iniPath = join(xplanePath, 'Custom Scenery', 'scenery_packs.ini');
  const backupFolder = join(xplanePath, 'Output', 'scenery_backups');

  const readIni = () => readSceneryPacksIni(iniPath, xplanePath);
  const backUp = () => backupSceneryPacksIni(iniPath, backupFolder);

  async function findPacks() {
    const rows = await readIni();
    if (!rows.ok) return rows;
    return resultOk(await findSceneryPacks(rows.value.filter(isPackRow), xplanePath, logger));
  }

  /** All packs in the list's order, with what a look into their folders told. */
  async function analyze(): Promise<AddonResult<SceneryPack[]>> {
    const found = await findPacks();
    if (!found.ok) return found;
    return resultOk(await analyzeSceneryPacks(found.value, xplanePath, readPackFolders));
  }

  /** The same packs as the list alone tells of them. */
  async function list(): Promise<AddonResult<SceneryPack[]>> {
    const found = await findPacks();
    return found.ok ? resultOk(found.value.map(unseenPack)) : found;
  }

  async function save(packs: readonly SceneryPack[]): Promise<Saved> {
    const backup = await backUp();
    if (!backup.ok) return backup;
    const rows = await readIni();
    if (!rows.ok) return rows;
    const away = await findAwayEntries(rows.value.filter(isPackRow), xplanePath, logger);
    const lines = withOtherRows(packs, rows.value, away, xplanePath);
    const written = await writeSceneryPacksIni(iniPath, lines);
    return written.ok ? resultOk({ backupPath: backup.value }) : written;
  }

  async function sort(overrides: PriorityOverrides): Promise<Saved> {
    const packs = await analyze();
    return packs.ok ? save(sortSceneryPacks(packs.value, overrides)) : packs;
  }

  async function saveOrder(folderNames: readonly string[]): Promise<Saved> {
    const packs = await list();
    if (!packs.ok) return packs;
    const byName = new Map(packs.value.map((pack) => [pack.folderName, pack]));
    return save([...new Set(folderNames)].flatMap((name) => byName.get(name) ?? []));
  }

  /** Answers the packs that changed. Names that no pack has leave everything as it was. */
  async function setEnabled(
    folderNames: readonly string[],
    enabled: boolean,
  ): Promise<AddonResult<SceneryPack[]>> {
    const packs = await list();
    if (!packs.ok) return packs;
    const names = new Set(packs.value.map(({ folderName }) => folderName));
    const unknown = folderNames.find((name) => !names.has(name));
    if (unknown !== undefined) return packNotFound(unknown);

    const asked = new Set(folderNames);
    const isChanged = (pack: SceneryPack) => asked.has(pack.folderName) && pack.enabled !== enabled;
    const changed = packs.value.filter(isChanged).map((pack) => ({ ...pack, enabled }));
    if (changed.length === 0) return resultOk([]);
    const saved = await save(
      packs.value.map((pack) => (isChanged(pack) ? { ...pack, enabled } : pack)),
    );
    return saved.ok ? resultOk(changed) : saved;
  }

  async function toggle(folderName: string): Promise<AddonResult<SceneryPack>> {
    const packs = await list();
    if (!packs.ok) return packs;
    const pack = packs.value.find((each) => each.folderName === folderName);
    if (!pack) return packNotFound(folderName);
    const toggled = { ...pack, enabled: !pack.enabled };
    const saved = await save(packs.value.map((each) => (each === pack ? toggled : each)));
    return saved.ok ? resultOk(toggled) : saved;
  }

  async function deletePack(folderName: string): Promise<AddonResult<{ wasSymlink: boolean }>> {
    const packs = await list();
    if (!packs.ok) return packs;
    const pack = packs.value.find((each) => each.folderName === folderName);
    if (!pack || pack.isGlobalAirports) return packNotFound(folderName);
    const removed = await removeSceneryPack(placeOnDisk(pack, xplanePath), xplanePath);
    if (!removed.ok) return removed;
    const saved = await save(packs.value.filter((each) => each !== pack));
    return saved.ok ? removed : saved;
  }

  /** Lets a pack change places with its neighbour, where both are of one kind. */
  async function move(
    folderName: string,
    direction: 'up' | 'down',
  ): Promise<AddonResult<SceneryPack[]>> {
    const packs = await analyze();
    if (!packs.ok) return packs;
    const from = packs.value.findIndex((each) => each.folderName === folderName);
    const pack = packs.value[from];
    if (!pack) return packNotFound(folderName);
    const to = direction === 'up' ? from - 1 : from + 1;
    const neighbour = packs.value[to];
    if (neighbour?.priority !== pack.priority) return packs;

    const moved = packs.value
      .with(from, { ...neighbour, originalIndex: from })
      .with(to, { ...pack, originalIndex: to });
    const saved = await save(moved);
    return saved.ok ? resultOk(moved) : saved;
  }

  /** Puts a backup in the list's place, which is backed up before. */
  async function restore(backupPath: string): Promise<AddonResult> {
    if (!isPathInside(backupFolder, backupPath)) {
      return resultErr({ code: 'WRITE_FAILED', path: backupPath, reason: 'Invalid backup path' });
    }
    try {
      // Read first: making room for the new backup can remove this one.
      const content = await readFile(backupPath);
      const backup = await backUp();
      if (!backup.ok && backup.error.code !== 'INI_NOT_FOUND') return backup;
      await replaceFile(iniPath, content);
      return resultOk();
    } catch (error) {
      if (errorCodeOf(error) === 'ENOENT') {
        return resultErr({ code: 'INI_NOT_FOUND', path: backupPath });
      }
      return resultErr(
        toFileInUseError(error) ?? {
          code: 'WRITE_FAILED',
          path: iniPath,
          reason: errorText(error),
        },
      );
    }
  }

  return {
    analyze,
    /** Orders the packs by their kinds, or by those that the pilot gave them. */
    sort: (overrides: PriorityOverrides) => inTurn(() => sort(overrides)),
    /** Packs that are not named leave the list. */
    saveOrder: (folderNames: readonly string[]) => inTurn(() => saveOrder(folderNames)),
    setEnabled: (folderNames: readonly string[], enabled: boolean) =>
      inTurn(() => setEnabled(folderNames, enabled)),
    toggle: (folderName: string) => inTurn(() => toggle(folderName)),
    deletePack: (folderName: string) => inTurn(() => deletePack(folderName)),
    move: (folderName: string, direction: 'up' | 'down') =>
      inTurn(() => move(folderName, direction)),
    backup: () => inTurn(backUp),
    listBackups: (): Promise<SceneryBackup[]> => listSceneryBackups(backupFolder),
    restore: (backupPath: string) => inTurn(() => restore(backupPath)),
  };
}

/** The highest first; packs of one kind keep their order. */
function sortSceneryPacks(
  packs: readonly SceneryPack[],
  overrides: PriorityOverrides,
): SceneryPack[] {
  const priorityOf = ({ folderName, priority }: SceneryPack) =>
    overrides.get(folderName) ?? priority;
  return packs.toSorted(
    (a, b) => priorityOf(a) - priorityOf(b) || a.originalIndex - b.originalIndex,
  );
}

const packNotFound = (folderName: string) => resultErr({ code: 'FOLDER_NOT_FOUND', folderName });
