import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { AddonResult } from '@common/addons/addonResult';
import type { SceneryBackup, SceneryPack, SceneryPriority } from '@common/addons/sceneryPack';
import { errorCodeOf, errorText } from '@common/text/errors';
import { isPathInside } from '@core/addons/addonFiles';
import { followLinks } from '@core/addons/followLinks';
import { resultErr, resultOk, toFileInUseError } from '@core/addons/results';
import type { TakeAway } from '@core/addons/takeAway';
import { replaceFile } from '@core/files/replaceFile';
import { analyzeSceneryPacks, unseenPack } from './analyzeSceneryPacks';
import { packsOf } from './findSceneryPacks';
import type { ReadPackFolders } from './packContentsThreads';
import type { AddonLog } from './packFolders';
import { backupSceneryPacksIni, listSceneryBackups } from './sceneryBackups';
import {
  GLOBAL_AIRPORTS,
  hasSceneryHeader,
  placeOnDisk,
  readSceneryList,
  writeSceneryPacksIni,
  writtenPath,
} from './sceneryPacksIni';
import {
  findSceneryRows,
  isPack,
  linesOf,
  type PackRow,
  reorderRows,
  type SceneryLine,
  type SceneryRow,
} from './sceneryRows';
import { takeSceneryPack } from './takeSceneryPack';

interface SceneryManagerDeps {
  xplanePath: string;
  takeAway: TakeAway;
  /** Changes of the list wait for each other, whoever asks for them. */
  inTurn: <Value>(change: () => Promise<Value>) => Promise<Value>;
  readPackFolders: ReadPackFolders;
  logger: AddonLog;
}

/** The pilot's own kinds of packs, by folder name. */
export type PriorityOverrides = ReadonlyMap<string, SceneryPriority>;
type Saved = AddonResult<{ backupPath: string }>;

/** X-Plane writes the list when it starts, and then leaves it alone. */
const MAX_TRIES = 5;

export type SceneryManager = ReturnType<typeof createSceneryManager>;

/**
 * X-Plane's list of scenery packs. It is read anew for each question, written only when the pilot
 * asks for a change, and backed up before.
 */
export function createSceneryManager(deps: SceneryManagerDeps) {
  const { xplanePath, takeAway, inTurn, readPackFolders, logger } = deps;
  const iniPath = join(xplanePath, 'Custom Scenery', 'scenery_packs.ini');
  const backupFolder = join(xplanePath, 'Output', 'scenery_backups');

  const backUp = () => backupSceneryPacksIni(iniPath, backupFolder);

  async function readRows(): Promise<AddonResult<{ text: string; rows: SceneryRow[] }>> {
    const ini = await readSceneryList(iniPath, xplanePath);
    if (!ini.ok) return ini;
    const { text, rows } = ini.value;
    return resultOk({ text, rows: await findSceneryRows(rows, xplanePath, logger) });
  }

  /** All packs in the list's order, with what a look into their folders told. */
  async function analyze(): Promise<AddonResult<SceneryPack[]>> {
    const list = await readRows();
    if (!list.ok) return list;
    return resultOk(
      await analyzeSceneryPacks(packsOf(list.value.rows), xplanePath, readPackFolders),
    );
  }

  /**
   * Changes the list as the disk has it. Where X-Plane or another program writes it meanwhile, the
   * change is made again, for what stands there now.
   */
  async function change(edit: (rows: SceneryRow[]) => SceneryLine[]): Promise<Saved> {
    for (let tries = 0; tries < MAX_TRIES; tries += 1) {
      const backup = await backUp();
      if (!backup.ok) return backup;
      const list = await readRows();
      if (!list.ok) return list;
      const { rows, text } = list.value;
      const written = await writeSceneryPacksIni(iniPath, edit(rows), text);
      if (!written.ok) return written;
      if (written.value) return resultOk({ backupPath: backup.value });
    }
    const reason = 'Another program keeps changing it';
    return resultErr({ code: 'WRITE_FAILED', path: iniPath, reason });
  }

  async function sort(overrides: PriorityOverrides): Promise<Saved> {
    const packs = await analyze();
    return packs.ok ? saveOrder(namesOf(sortSceneryPacks(packs.value, overrides))) : packs;
  }

  const saveOrder = (folderNames: readonly string[]): Promise<Saved> =>
    change((rows) => linesOf(reorderRows(rows, folderNames)));

  /** Answers the packs that changed. Names that no pack has leave everything as it was. */
  async function setEnabled(
    folderNames: readonly string[],
    enabled: boolean,
  ): Promise<AddonResult<SceneryPack[]>> {
    const list = await readRows();
    if (!list.ok) return list;
    const packs = packsOf(list.value.rows);
    const names = new Set(namesOf(packs));
    const unknown = folderNames.find((name) => !names.has(name));
    if (unknown !== undefined) return packNotFound(unknown);

    const asked = new Set(folderNames);
    const isAsked = (row: SceneryRow): row is PackRow =>
      isPack(row) && asked.has(row.pack.folderName);
    const changed = packs.filter((pack) => asked.has(pack.folderName) && pack.enabled !== enabled);
    if (changed.length === 0) return resultOk([]);
    const saved = await change((rows) =>
      linesOf(rows.map((row) => (isAsked(row) ? switchRow(row, enabled) : row))),
    );
    return saved.ok ? resultOk(changed.map((pack) => unseenPack({ ...pack, enabled }))) : saved;
  }

  async function toggle(folderName: string): Promise<AddonResult<SceneryPack>> {
    const list = await readRows();
    if (!list.ok) return list;
    const pack = packsOf(list.value.rows).find((each) => each.folderName === folderName);
    if (!pack) return packNotFound(folderName);
    const changed = await setEnabled([folderName], !pack.enabled);
    if (!changed.ok) return changed;
    return resultOk(changed.value[0] ?? unseenPack(pack));
  }

  async function deletePack(folderName: string): Promise<AddonResult<{ wasSymlink: boolean }>> {
    const list = await readRows();
    if (!list.ok) return list;
    const packs = list.value.rows.filter(isPack);
    const row = packs.find(({ pack }) => pack.folderName === folderName);
    const [line] = row?.lines ?? [];
    if (!row || !line || folderName === GLOBAL_AIRPORTS) return packNotFound(folderName);

    const otherPacks = packs.flatMap((one) => (one === row ? [] : one.pack.fullPath || []));
    const place = placeOnDisk(line, xplanePath);
    const taken = await takeSceneryPack(place, { xplanePath, otherPacks, takeAway });
    if (!taken.ok) return taken;
    // Of a link only that goes, and the folder can have a line of its own.
    const gone = new Set((taken.value.wasSymlink ? [line] : row.lines).map(writtenPath));
    const saved = await change((rows) =>
      linesOf(rows).filter((one) => 'text' in one || !gone.has(writtenPath(one))),
    );
    // X-Plane passes over lines without a pack.
    if (!saved.ok) logger.addon.warn(`${folderName} is gone, but not from the list`, saved.error);
    return taken;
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
    const saved = await saveOrder(namesOf(moved));
    return saved.ok ? resultOk(moved) : saved;
  }

  /** Puts a backup in the list's place, which is backed up before. */
  async function restore(backupPath: string): Promise<AddonResult> {
    const refuse = (path: string, reason: string) =>
      resultErr({ code: 'WRITE_FAILED', path, reason });
    if (!isPathInside(backupFolder, backupPath)) return refuse(backupPath, 'Invalid backup path');
    try {
      // Read first: making room for the new backup can remove this one.
      const content = await readFile(backupPath);
      if (!hasSceneryHeader(content.toString('utf8'))) {
        return refuse(backupPath, 'This backup is damaged');
      }
      const backup = await backUp();
      if (!backup.ok && backup.error.code !== 'INI_NOT_FOUND') return backup;
      await replaceFile(await followLinks(iniPath), content);
      return resultOk();
    } catch (error) {
      if (errorCodeOf(error) === 'ENOENT') {
        return resultErr({ code: 'INI_NOT_FOUND', path: backupPath });
      }
      return resultErr(toFileInUseError(error) ?? refuse(iniPath, errorText(error)).error);
    }
  }

  return {
    analyze,
    /** Orders the packs by their kinds, or by those that the pilot gave them. */
    sort: (overrides: PriorityOverrides) => inTurn(() => sort(overrides)),
    /** Packs that are not named keep their places. */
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

const namesOf = (packs: readonly { folderName: string }[]) =>
  packs.map(({ folderName }) => folderName);

const switchRow = ({ pack, lines }: PackRow, enabled: boolean): PackRow => ({
  pack: { ...pack, enabled },
  lines: lines.map((line) => ({ ...line, enabled })),
});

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
