/*
 * Edits one companion app in a dialog, whether it is new, suggested or already saved. The caller's
 * edited value opens the dialog and seeds a form of plain text. Each keystroke merges into that
 * form, and readForm derives the savable fields from it on every render. Nothing reaches the store
 * until submit, which adds or updates by the id and then closes. Cancelling therefore needs no
 * undo.
 */
import { useCompanionAppsStore } from '@app/stores/useCompanionAppsStore';
import { Button } from '@app/ui/Button';
import {
  DialogClose,
  DialogDescription,
  DialogFooter,
  DialogHeader,
  DialogTitle,
} from '@app/ui/Dialog';
import { FormDialog } from '@app/ui/FormDialog';
import { focusUnreadable } from '@app/ui/focusUnreadable';
import { IconButton } from '@app/ui/IconButton';
import { Input } from '@app/ui/Input';
import { Label } from '@app/ui/Label';
import { SwitchSetting } from '@app/ui/settings/SwitchSetting';
import { FolderOpen } from 'lucide-react';
import { type ComponentProps, type FormEvent, useId, useState } from 'react';
import { useTranslation } from 'react-i18next';
import {
  type CompanionAppFields,
  type CompanionAppForm,
  formOf,
  isDelayUnreadable,
  readForm,
} from './companionAppForm';

/** A program of the list, or one to come, with what is known of it. */
export type EditedCompanionApp = { id: string | null } & Partial<CompanionAppFields>;

interface CompanionAppDialogProps {
  /**
   * Null keeps the dialog closed. An id of null inside the object means a program that is not
   * saved yet.
   */
  edited: EditedCompanionApp | null;
  onClose: () => void;
}

export function CompanionAppDialog({ edited, onClose }: CompanionAppDialogProps) {
  return (
    <FormDialog isOpen={edited !== null} onClose={onClose}>
      {edited && <AppForm edited={edited} onClose={onClose} />}
    </FormDialog>
  );
}

/**
 * Mounted only while something is edited, so closing drops the typed text and the next opening
 * starts from its own program.
 */
function AppForm({ edited, onClose }: { edited: EditedCompanionApp; onClose: () => void }) {
  const { t } = useTranslation();
  // The initialiser runs at mount alone. Going from one program straight to another, without null
  // in between, would keep the first one's text.
  const [form, setForm] = useState(() => formOf(edited));
  const add = useCompanionAppsStore((state) => state.addTool);
  const update = useCompanionAppsStore((state) => state.updateTool);
  // Merges into the latest state rather than the rendered one, so text typed while the file
  // browser is open is not lost when its answer arrives.
  const change = (changes: Partial<CompanionAppForm>) => setForm((now) => ({ ...now, ...changes }));
  // Null while the name or program is missing, which also disables the save button.
  const fields = readForm(form);

  const browse = async () => {
    // An empty path is passed as undefined, so no starting place is given.
    const exePath = await companionAppsAPI.browseForExe(form.exePath || undefined);
    // An empty answer leaves the path as it was.
    if (exePath) change({ exePath });
  };
  const submit = (event: FormEvent<HTMLFormElement>) => {
    event.preventDefault();
    // An unreadable delay does not make the fields null, so it needs its own check. Without it,
    // "30 s" would get through to the store; instead the field takes the focus and the dialog
    // stays open.
    if (!fields || focusUnreadable(event.currentTarget)) return;
    // Suggested programs arrive with a null id too, so they are added and never overwrite a saved
    // one.
    if (edited.id === null) add(fields);
    else update(edited.id, fields);
    onClose();
  };
  return (
    <form noValidate className="grid gap-4" onSubmit={submit}>
      <DialogHeader>
        <DialogTitle>
          {t(
            edited.id === null ? 'settings.companionApps.addButton' : 'settings.companionApps.edit',
          )}
        </DialogTitle>
        <DialogDescription>{t('settings.companionApps.description')}</DialogDescription>
      </DialogHeader>
      <TextField
        label={t('settings.companionApps.fields.name')}
        value={form.name}
        onType={(name) => change({ name })}
      />
      <div className="flex items-end gap-2">
        <TextField
          label={t('settings.companionApps.fields.exePath')}
          className="font-mono"
          value={form.exePath}
          onType={(exePath) => change({ exePath })}
        />
        <IconButton variant="outline" label={t('common.browse')} onClick={() => void browse()}>
          <FolderOpen />
        </IconButton>
      </div>
      <TextField
        label={t('settings.companionApps.fields.args')}
        className="font-mono"
        value={form.args}
        onType={(args) => change({ args })}
      />
      <TextField
        label={t('settings.companionApps.fields.cwd')}
        className="font-mono"
        value={form.cwd}
        onType={(cwd) => change({ cwd })}
      />
      <SwitchSetting
        className="border-b-0 py-0"
        title={t('settings.companionApps.autoLaunch')}
        checked={form.autoLaunch}
        onCheckedChange={(autoLaunch) => change({ autoLaunch })}
      />
      <TextField
        label={t('settings.companionApps.delayLabel')}
        inputMode="numeric"
        aria-invalid={isDelayUnreadable(form.delay)}
        className="w-28"
        value={form.delay}
        onType={(delay) => change({ delay })}
      />
      <DialogFooter>
        <DialogClose asChild>
          <Button variant="outline" size="sm">
            {t('settings.companionApps.cancel')}
          </Button>
        </DialogClose>
        <Button type="submit" size="sm" disabled={!fields}>
          {t('settings.companionApps.save')}
        </Button>
      </DialogFooter>
    </form>
  );
}

interface TextFieldProps extends ComponentProps<typeof Input> {
  label: string;
  onType: (text: string) => void;
}

/**
 * The remaining props go to the input, after its own id and onChange. Passing either of those here
 * would replace it and cut the link to the label or to onType.
 */
function TextField({ label, onType, ...input }: TextFieldProps) {
  const id = useId();
  return (
    <div className="grid min-w-0 flex-1 gap-1.5">
      <Label htmlFor={id}>{label}</Label>
      <Input id={id} size="sm" onChange={({ target }) => onType(target.value)} {...input} />
    </div>
  );
}
