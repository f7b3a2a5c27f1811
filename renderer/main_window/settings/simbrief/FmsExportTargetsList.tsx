/*
 * Lists the export targets of the settings store, with buttons to add, edit and delete them. One
 * dialog serves both adding and editing: `edited` says whether it is open and for what, and on
 * saving it decides between adding to the store and updating there. Deleting stays within the row,
 * behind a confirmation. The rows are drawn from the store's list, so no copy of it is kept here.
 */
import { fmsExportTargetLabel } from '@app/planner/simbrief/fmsDownloads';
import type { FmsExportTarget } from '@app/stores/settings/simbriefSettings';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { Button } from '@app/ui/Button';
import { ConfirmDialog } from '@app/ui/ConfirmDialog';
import { IconButton } from '@app/ui/IconButton';
import { EmptyNotice } from '@app/ui/settings/EmptyNotice';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { Pencil, Plus, Trash2 } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { FmsExportTargetDialog } from './FmsExportTargetDialog';

/** The folders that get a file of each SimBrief plan. */
export function FmsExportTargetsList() {
  const { t } = useTranslation();
  const targets = useSettingsStore((state) => state.simbrief.fmsExportTargets);
  const add = useSettingsStore((state) => state.addFmsExportTarget);
  const update = useSettingsStore((state) => state.updateFmsExportTarget);
  // Holds the target as it was when its edit button was pressed, for the form to start from.
  // Saving uses its `id` alone and takes the rest from the form. The save handler also adds for
  // `null`, but the dialog is closed then.
  const [edited, setEdited] = useState<FmsExportTarget | 'new' | null>(null);
  return (
    <SettingGroup
      title={t('settings.simbrief.fmsExportTargets.heading')}
      description={t('settings.simbrief.fmsExportTargets.description')}
    >
      {targets.length === 0 ? (
        <EmptyNotice message={t('settings.simbrief.fmsExportTargets.empty')} />
      ) : (
        <ul className="divide-y rounded-md border">
          {targets.map((target) => (
            <TargetRow key={target.id} target={target} onEdit={() => setEdited(target)} />
          ))}
        </ul>
      )}
      <Button variant="outline" size="sm" className="self-start" onClick={() => setEdited('new')}>
        <Plus />
        {t('settings.simbrief.fmsExportTargets.add')}
      </Button>
      <FmsExportTargetDialog
        edited={edited}
        onClose={() => setEdited(null)}
        onSave={(fields) =>
          edited === 'new' || edited === null ? add(fields) : update(edited.id, fields)
        }
      />
    </SettingGroup>
  );
}

/**
 * Editing is passed up, because the list owns the one shared dialog, while each row has a
 * confirmation of its own for deleting.
 */
function TargetRow({ target, onEdit }: { target: FmsExportTarget; onEdit: () => void }) {
  const { t } = useTranslation();
  // Goes by `id`, so of two targets with the same label, format and folder only the chosen one is
  // meant.
  const remove = useSettingsStore((state) => state.removeFmsExportTarget);
  // Kept in the row, so the confirmation can only concern this target, whose label it shows as a
  // hint.
  const [isDeleting, setDeleting] = useState(false);
  const { id, label, formatKey, folderPath } = target;
  return (
    <li className="flex items-center gap-1 py-1.5 pr-1 pl-3">
      <div className="min-w-0 flex-1">
        <p className="truncate">
          <span className="font-medium">{label}</span>
          <span className="ml-2 text-xs text-muted-foreground">
            {fmsExportTargetLabel(formatKey)}
          </span>
        </p>
        <p title={folderPath} className="truncate font-mono text-xs text-muted-foreground">
          {folderPath}
        </p>
      </div>
      <IconButton label={t('common.edit')} onClick={onEdit}>
        <Pencil />
      </IconButton>
      <IconButton label={t('common.delete')} onClick={() => setDeleting(true)}>
        <Trash2 />
      </IconButton>
      <ConfirmDialog
        isOpen={isDeleting}
        title={t('settings.simbrief.fmsExportTargets.deleteTitle')}
        hint={label}
        onClose={() => setDeleting(false)}
        onConfirm={() => remove(id)}
      />
    </li>
  );
}
