/*
 * Lays out the scenery page and joins its parts to one hook. `useSceneryManager` takes the packs
 * as they were listed and gives back the state and the commands; the bars, the list and the
 * dialogs get these as props and report back through callbacks. What a pilot does in one part
 * therefore reaches the others by way of the hook and a new render. Commands that run on are
 * started with `void`, since the handlers don't wait for them.
 */
import { EmptyState } from '@app/ui/EmptyState';
import { Input } from '@app/ui/Input';
import { Label } from '@app/ui/Label';
import { Switch } from '@app/ui/Switch';
import type { SceneryPack } from '@common/addons/sceneryPack';
import { Search } from 'lucide-react';
import { useId } from 'react';
import { useTranslation } from 'react-i18next';
import { DeleteSceneryDialog } from './DeleteSceneryDialog';
import { NewGroupDialog } from './NewGroupDialog';
import { SceneryBackupsDialog } from './SceneryBackupsDialog';
import { SceneryBar } from './SceneryBar';
import { SceneryGroupBar } from './SceneryGroupBar';
import { SceneryList } from './SceneryList';
import { SelectionActions } from './SelectionActions';
import { useSceneryManager } from './useSceneryManager';

/** Puts the packs in order, and switches, groups and deletes them. */
export function SceneryManager({ packs: listed }: { packs: readonly SceneryPack[] }) {
  const { t } = useTranslation();
  // Ties the label to its switch, so that pressing the text works too. `useId` keeps the id unique
  // in the page.
  const freeId = useId();
  // Called once here and passed down. A second call in a child would not be sure to share this
  // state.
  const manager = useSceneryManager(listed);
  // `packs` is the list before filtering, which feeds the top bar and the total, while `shown` is
  // what the list draws. `selected` is asked by folder name for single rows; `selectedPacks` holds
  // the packs themselves, as `changes.setEnabled` takes them.
  const { packs, shown, groups, overrides, changes, selected, selectedPacks } = manager;
  // `openDialog` holds one value, so the dialogs for backups and for a new group can't be open
  // together. Deleting has a state of its own, because its dialog needs the folder name: the
  // list's `onDelete` merely sets it, and the pack is removed after the pilot confirms. Cancelling
  // sets it back to null.
  const { openDialog, setOpenDialog, deleting, setDeleting } = manager;

  // The actions for a selection and for groups are locked by `isBusy` and by `isSwitchingMany`, so
  // that a second bulk switch can't start during the first. The rows heed `isBusy` alone. The
  // group bar is drawn when there is at least one group, and an empty `shown` puts a notice in
  // place of the list.
  return (
    <>
      <SceneryBar
        packs={packs}
        changes={changes}
        isUnsaved={manager.isUnsaved}
        onlyOverlaps={manager.onlyOverlaps}
        onOnlyOverlapsChange={manager.setOnlyOverlaps}
        onDiscard={manager.discard}
        onSave={() => void manager.save()}
        onSort={() => void manager.sort()}
        onOpenBackups={() => setOpenDialog('backups')}
      />
      {/* The selection has its place here, so that the first tick moves no row. */}
      <div className="flex shrink-0 items-center gap-4 px-3 pb-2">
        <Input
          size="xs"
          className="max-w-72 min-w-32"
          startIcon={<Search aria-hidden />}
          placeholder={t('common.search')}
          aria-label={t('common.search')}
          value={manager.search}
          onChange={(event) => manager.setSearch(event.target.value)}
        />
        {selectedPacks.length > 0 && (
          <SelectionActions
            count={selectedPacks.length}
            isBusy={changes.isBusy || changes.isSwitchingMany}
            onSetEnabled={(enabled) => void changes.setEnabled(selectedPacks, enabled)}
            onGroup={manager.canGroup ? () => setOpenDialog('newGroup') : null}
            onClear={manager.clearSelection}
          />
        )}
        <div className="ml-auto flex shrink-0 items-center gap-1">
          <Label htmlFor={freeId} className="text-xs font-normal text-muted-foreground">
            {t('addonManager.scenery.freeReorder')}
          </Label>
          <Switch
            id={freeId}
            className="scale-80"
            checked={manager.isFree}
            onCheckedChange={manager.setFree}
          />
        </div>
      </div>
      {groups.length > 0 && (
        <SceneryGroupBar
          groups={groups}
          chosenKey={manager.chosenGroup}
          isBusy={changes.isBusy || changes.isSwitchingMany}
          onChoose={manager.chooseGroup}
          onSwitch={(one, enabled) => void changes.setEnabled(one.members, enabled)}
          onRemove={manager.removeGroup}
        />
      )}
      {shown.length > 0 ? (
        <SceneryList
          packs={shown}
          total={packs.length}
          overrides={overrides}
          selected={selected}
          isBusy={changes.isBusy}
          isFree={manager.isFree}
          onMove={manager.move}
          onToggle={changes.toggle}
          onSelect={manager.select}
          onDelete={setDeleting}
          onSetCategory={manager.setCategory}
        />
      ) : (
        <EmptyState icon={Search} className="m-auto" title={t('common.noResults')} />
      )}

      <SceneryBackupsDialog
        isOpen={openDialog === 'backups'}
        isRestoring={changes.isRestoring}
        onClose={() => setOpenDialog(null)}
        onRestore={(backupPath) => void manager.restore(backupPath)}
      />
      <NewGroupDialog
        isOpen={openDialog === 'newGroup'}
        onClose={() => setOpenDialog(null)}
        onCreate={manager.createGroup}
      />
      <DeleteSceneryDialog
        folderName={deleting}
        isDeleting={changes.isDeleting}
        onCancel={() => setDeleting(null)}
        onConfirm={(folderName) => void manager.remove(folderName)}
      />
    </>
  );
}
