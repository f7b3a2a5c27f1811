/*
 * Holds the state of the scenery manager and derives what it shows. The listed packs are put into
 * the unsaved order, given their winners, grouped and then filtered; each step builds on the one
 * before. Moves only change the unsaved order in the store, while other changes go through
 * useSceneryChanges or the preferences. Search, selection and dialogs are local and end with the
 * component.
 */
import { useAddonManagerStore } from '@app/addons/useAddonManagerStore';
import { useXPlanePath } from '@app/queries/useAppFacts';
import type { SceneryPack, SceneryPriority } from '@common/addons/sceneryPack';
import { useCallback, useMemo, useState } from 'react';
import { filterPacks } from './filterPacks';
import { arrangePacks, movePack, withWinners } from './sceneryOrder';
import { useSceneryChanges } from './useSceneryChanges';
import { customGroupKey, useSceneryGroups } from './useSceneryGroups';
import { type SceneryGroup, sceneryPrefsFor, useSceneryPrefsStore } from './useSceneryPrefsStore';

/**
 * One shared empty set, so clearing a selection that is already empty causes no new render.
 */
const NONE: ReadonlySet<string> = new Set();
const setOrder = (unsavedOrder: string[] | null) => useAddonManagerStore.setState({ unsavedOrder });

/** Which packs are shown, in what order, and what the pilot does with them. */
export function useSceneryManager(listed: readonly SceneryPack[]) {
  // Null until the path is known; the preferences can't be written before that.
  const { data: xplanePath = null } = useXPlanePath();
  const prefs = useSceneryPrefsStore((state) => sceneryPrefsFor(state.byXPlanePath, xplanePath));
  // Actions are read once from the store without subscribing to it.
  const { setCategoryOverride, addCustomGroup, removeCustomGroup } =
    useSceneryPrefsStore.getState();
  const { categoryOverrides: overrides, customGroups } = prefs;
  const changes = useSceneryChanges();

  // Moves wait until they are saved, also while the manager is closed. All else is written at once.
  const order = useAddonManagerStore((state) => state.unsavedOrder);
  // Winners come after the arranging, because they depend on each pack's place. A move therefore
  // shows its effect on airports before it is saved.
  const packs = useMemo(() => withWinners(arrangePacks(listed, order)), [listed, order]);
  const [isFree, setFree] = useState(false);
  const [search, setSearch] = useState('');
  const [onlyOverlaps, setOnlyOverlaps] = useState(false);
  // The key is kept and not the group, so the members stay current when the packs change.
  const [groupKey, setGroupKey] = useState<string | null>(null);
  const [selected, setSelected] = useState(NONE);
  const [openDialog, setOpenDialog] = useState<'backups' | 'newGroup' | null>(null);
  const [deleting, setDeleting] = useState<string | null>(null);

  const groups = useSceneryGroups(packs, customGroups);
  // A key whose group no longer exists, such as an automatic group down to one pack, finds nothing
  // and counts as no choice.
  const group = groups.find(({ key }) => key === groupKey) ?? null;
  const members = group?.members ?? null;
  const shown = useMemo(
    () => filterPacks(packs, { search, onlyOverlaps, members }),
    [packs, search, onlyOverlaps, members],
  );
  // A pack that has gone can't be switched any more.
  const selectedPacks = packs.filter(({ folderName }) => selected.has(folderName));

  const select = useCallback((folderName: string, isSelected: boolean) => {
    setSelected((former) => {
      // A copy is needed: React would take the same, altered set for unchanged and not render.
      const names = new Set(former);
      if (isSelected) names.add(folderName);
      else names.delete(folderName);
      return names;
    });
  }, []);
  const move = (moved: string, target: string) => {
    // Works on all packs and not on the shown ones, so hidden packs keep their places in the new
    // order.
    const moveTo = movePack(packs, moved, target, { overrides, isFree });
    // Null means that the pack may not go there, and the order stays as it was.
    if (moveTo) setOrder(moveTo);
  };
  const restore = async (backupPath: string) => {
    // After a failure the dialog stays open, so another backup can be tried.
    if (await changes.restore(backupPath)) setOpenDialog(null);
  };
  const remove = async (folderName: string) => {
    await changes.remove(folderName);
    // Runs after a failed deletion too, since remove doesn't report the outcome.
    setDeleting(null);
  };
  const setCategory = (folderName: string, priority: SceneryPriority | null) => {
    if (xplanePath) setCategoryOverride(xplanePath, folderName, priority);
  };
  const createGroup = (named: Pick<SceneryGroup, 'name' | 'rule'>) => {
    if (!xplanePath) return;
    // Taken from selectedPacks and not from the raw selection, which may still name packs that are
    // gone.
    const names = selectedPacks.map(({ folderName }) => folderName);
    // addCustomGroup hands back the new group's id, from which the same key is built as in
    // useSceneryGroups, so the group is chosen at once.
    setGroupKey(customGroupKey(addCustomGroup(xplanePath, { ...named, members: names })));
    setSelected(NONE);
    setOpenDialog(null);
  };

  return {
    packs,
    shown,
    groups,
    chosenGroup: group?.key ?? null,
    chooseGroup: setGroupKey,
    overrides,
    changes,
    isUnsaved: order !== null,
    // Without an unsaved order the packs appear as X-Plane lists them.
    discard: () => setOrder(null),
    // Saves every pack in its present order, even while a search or group hides some.
    save: () => changes.save(packs),
    sort: () => changes.sort(overrides),
    isFree,
    setFree,
    search,
    setSearch,
    onlyOverlaps,
    setOnlyOverlaps,
    selected,
    selectedPacks,
    select,
    clearSelection: () => setSelected(NONE),
    openDialog,
    setOpenDialog,
    deleting,
    setDeleting,
    move,
    restore,
    remove,
    setCategory,
    /** Groups are kept for an X-Plane folder, so there are none without. */
    canGroup: xplanePath !== null,
    createGroup,
    // The choice needs no reset: the removed group's key no longer finds a group.
    removeGroup: (id: string) => {
      if (xplanePath) removeCustomGroup(xplanePath, id);
    },
  };
}
