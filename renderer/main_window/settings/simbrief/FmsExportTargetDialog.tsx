/*
 * Lets the pilot add or edit one target for SimBrief's plan files, made of a format, a label and a
 * folder. The caller's `edited` value opens the dialog and chooses between a new target and an
 * existing one. The form keeps a draft of its own and hands it out on a valid submit, after which
 * the dialog asks to be closed. Storing the result, and giving a new target its id, is left to the
 * caller.
 */
import { SIMBRIEF_FMS_EXPORT_TARGETS } from '@app/planner/simbrief/fmsDownloads';
import type { FmsExportTarget } from '@app/stores/settings/simbriefSettings';
import { Button } from '@app/ui/Button';
import {
  DialogClose,
  DialogDescription,
  DialogFooter,
  DialogHeader,
  DialogTitle,
} from '@app/ui/Dialog';
import { FormDialog } from '@app/ui/FormDialog';
import { Input } from '@app/ui/Input';
import { Label } from '@app/ui/Label';
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from '@app/ui/Select';
import { typedPath } from '@common/text/typedPath';
import { type FormEvent, type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';

/**
 * A new target has no id yet, and an edited one keeps its own, so the form never hands one out.
 */
type TargetFields = Omit<FmsExportTarget, 'id'>;

interface FmsExportTargetDialogProps {
  /**
   * `null` keeps the dialog closed, 'new' opens it with the defaults, and a target opens it with
   * that target's values.
   */
  edited: FmsExportTarget | 'new' | null;
  onClose: () => void;
  onSave: (fields: TargetFields) => void;
}

/**
 * The first format in the list is the default for a new target, so reordering the list changes it.
 */
const [FIRST_FORMAT] = SIMBRIEF_FMS_EXPORT_TARGETS;
const NEW_TARGET: TargetFields = {
  formatKey: FIRST_FORMAT.key,
  label: FIRST_FORMAT.label,
  folderPath: '',
};

export function FmsExportTargetDialog({ edited, onClose, onSave }: FmsExportTargetDialogProps) {
  return (
    <FormDialog isOpen={edited !== null} onClose={onClose}>
      <TargetForm
        target={edited === 'new' ? null : edited}
        onSave={(fields) => {
          onSave(fields);
          onClose();
        }}
      />
    </FormDialog>
  );
}

interface TargetFormProps {
  target: FmsExportTarget | null;
  onSave: (fields: TargetFields) => void;
}

function TargetForm({ target, onSave }: TargetFormProps) {
  const { t } = useTranslation();
  // Read once, as the form mounts: a later change of `target` doesn't reach the draft, so the form
  // has to mount afresh for another target.
  const [fields, setFields] = useState<TargetFields>(target ?? NEW_TARGET);
  // Until the pilot writes another, a new target is called after its format.
  const [hasOwnLabel, setHasOwnLabel] = useState(target !== null);
  const { formatKey, label, folderPath } = fields;
  // Builds on the fields of this render, so a second call in the same handler would undo the
  // first. Changes that belong together go into one call, as the key and label do below.
  const change = (changes: Partial<TargetFields>) => setFields({ ...fields, ...changes });

  // For a new target with an untouched label, the format brings its own label along. Once the
  // pilot has typed one, or when a saved target is edited, only the key changes. A key that isn't
  // in the list changes nothing.
  const chooseFormat = (key: string) => {
    const format = SIMBRIEF_FMS_EXPORT_TARGETS.find((one) => one.key === key);
    if (format) change({ formatKey: key, label: hasOwnLabel ? label : format.label });
  };
  const browse = async () => {
    const picked = await appAPI.pickDirectory({
      title: t('settings.simbrief.fmsExportTargets.pickFolderTitle'),
      defaultPath: folderPath || undefined,
    });
    // The draft may have changed while the picker was open, so this starts from the latest state
    // instead of the one at the click. Without a picked folder the old path stays.
    if (picked) setFields((now) => ({ ...now, folderPath: picked }));
  };
  // The field goes on showing the text as typed; what `typedPath` makes of it is what gets checked
  // and saved.
  const folder = typedPath(folderPath);
  const canSave = folder !== '' && label.trim() !== '';
  const submit = (event: FormEvent) => {
    // Otherwise the browser would submit the form itself and load the page anew.
    event.preventDefault();
    // Names the three fields one by one, because the draft of an edited target still carries its
    // `id` at run time, though the type hides it.
    if (canSave) onSave({ formatKey, folderPath: folder, label: label.trim() });
  };
  return (
    <form className="grid gap-4" onSubmit={submit}>
      <DialogHeader>
        <DialogTitle>
          {t(
            target
              ? 'settings.simbrief.fmsExportTargets.editTitle'
              : 'settings.simbrief.fmsExportTargets.addTitle',
          )}
        </DialogTitle>
        <DialogDescription>
          {t('settings.simbrief.fmsExportTargets.dialogDescription')}
        </DialogDescription>
      </DialogHeader>
      <Field id="fms-format" label={t('settings.simbrief.fmsExportTargets.format')}>
        <Select value={formatKey} onValueChange={chooseFormat}>
          <SelectTrigger id="fms-format" size="sm">
            <SelectValue />
          </SelectTrigger>
          <SelectContent>
            {SIMBRIEF_FMS_EXPORT_TARGETS.map((format) => (
              <SelectItem key={format.key} value={format.key}>
                {format.label}
              </SelectItem>
            ))}
          </SelectContent>
        </Select>
      </Field>
      <Field id="fms-label" label={t('settings.simbrief.fmsExportTargets.label')}>
        <Input
          id="fms-label"
          size="sm"
          value={label}
          onChange={({ target: input }) => {
            // Any typing ends the link to the format, even clearing the field; a blank label then
            // blocks saving.
            setHasOwnLabel(true);
            change({ label: input.value });
          }}
        />
      </Field>
      <Field id="fms-folder" label={t('settings.simbrief.fmsExportTargets.folder')}>
        <div className="flex gap-2">
          <Input
            id="fms-folder"
            size="sm"
            className="flex-1 font-mono"
            placeholder={t('settings.simbrief.fmsExportTargets.folderPlaceholder')}
            value={folderPath}
            onChange={({ target: input }) => change({ folderPath: input.value })}
          />
          <Button variant="outline" size="sm" onClick={() => void browse()}>
            {t('common.browse')}
          </Button>
        </div>
      </Field>
      <DialogFooter>
        <DialogClose asChild>
          <Button variant="outline" size="sm">
            {t('common.cancel')}
          </Button>
        </DialogClose>
        <Button type="submit" size="sm" disabled={!canSave}>
          {t('common.save')}
        </Button>
      </DialogFooter>
    </form>
  );
}

/**
 * `id` must be the same as that of the control among the children, or the label neither names nor
 * focuses it.
 */
function Field({ id, label, children }: { id: string; label: string; children: ReactNode }) {
  return (
    <div className="grid gap-1.5">
      <Label htmlFor={id}>{label}</Label>
      {children}
    </div>
  );
}
