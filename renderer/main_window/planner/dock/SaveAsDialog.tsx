/*
 * Asks for a file name and a format in a dialog and passes both to the caller, which does the
 * saving. The outer component owns the frame and closes it; the inner form holds the typed name
 * and the chosen format as its own state. The defaults are only starting values: once the form is
 * mounted, a change to them does not reach its fields.
 */
import { Button } from '@app/ui/Button';
import {
  Dialog,
  DialogClose,
  DialogContent,
  DialogDescription,
  DialogFooter,
  DialogHeader,
  DialogTitle,
} from '@app/ui/Dialog';
import { Input } from '@app/ui/Input';
import { Label } from '@app/ui/Label';
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from '@app/ui/Select';
import { EXPORT_TARGETS, type ExportFormat, isExportFormat } from '@common/plan/exportTargets';
import { useId, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { sanitizeExportName } from '../export/renderExport';

interface SaveAsFormProps {
  defaultName: string;
  defaultFormat: ExportFormat;
  onSave: (format: ExportFormat, name: string) => void;
}

/**
 * The caller controls whether the dialog is open, so it has to act on onOpenChange, or the dialog
 * would neither close on cancel nor after saving.
 */
interface SaveAsDialogProps extends SaveAsFormProps {
  open: boolean;
  onOpenChange: (open: boolean) => void;
}

/** Asks under which name and in which format the plan is to be saved. */
export function SaveAsDialog({ open, onOpenChange, onSave, ...defaults }: SaveAsDialogProps) {
  const { t } = useTranslation();
  return (
    <Dialog open={open} onOpenChange={onOpenChange}>
      <DialogContent className="max-w-sm">
        <DialogHeader>
          <DialogTitle>{t('planBuilder.saveAs.title')}</DialogTitle>
          <DialogDescription>{t('planBuilder.saveAs.description')}</DialogDescription>
        </DialogHeader>
        <SaveAsForm
          {...defaults}
          onSave={(format, name) => {
            // Closes before saving starts, so the dialog does not wait for the result and a
            // failure has to be reported elsewhere.
            onOpenChange(false);
            onSave(format, name);
          }}
        />
      </DialogContent>
    </Dialog>
  );
}

/** There only while the dialog is open, so that it begins with the defaults each time. */
function SaveAsForm({ defaultName, defaultFormat, onSave }: SaveAsFormProps) {
  const { t } = useTranslation();
  // A prefix for the ids that tie the labels and the hint to their fields, unique even if the form
  // is on the page twice.
  const id = useId();
  const [typedName, setTypedName] = useState(defaultName);
  const [format, setFormat] = useState(defaultFormat);
  // Worked out anew on each render. The field keeps showing the text as typed, while this cleaned
  // name decides whether saving is possible and is the one handed on.
  const name = sanitizeExportName(typedName);

  return (
    <form
      className="flex flex-col gap-4"
      onSubmit={(event) => {
        // Without this the browser would submit the form itself and load the page anew.
        event.preventDefault();
        // Backs up the disabled submit button: an empty name is not handed on, whichever way the
        // submit event came about.
        if (name) onSave(format, name);
      }}
    >
      <div className="flex flex-col gap-1.5">
        <Label htmlFor={`${id}name`}>{t('planBuilder.saveAs.name')}</Label>
        <Input
          id={`${id}name`}
          size="sm"
          className="identifier uppercase"
          autoFocus
          maxLength={32}
          spellCheck={false}
          aria-describedby={`${id}hint`}
          value={typedName}
          onChange={({ target }) => setTypedName(target.value)}
        />
        <p id={`${id}hint`} className="text-xs text-muted-foreground">
          {t('planBuilder.saveAs.nameHint')}
        </p>
      </div>
      <div className="flex flex-col gap-1.5">
        <Label htmlFor={`${id}format`}>{t('planBuilder.saveAs.format')}</Label>
        <Select
          value={format}
          onValueChange={(value) => {
            // The select reports a plain string; the check narrows it to an export format, and any
            // other value leaves the choice as it was.
            if (isExportFormat(value)) setFormat(value);
          }}
        >
          <SelectTrigger id={`${id}format`} size="sm">
            <SelectValue />
          </SelectTrigger>
          <SelectContent>
            {EXPORT_TARGETS.map(({ id: target, label }) => (
              <SelectItem key={target} value={target}>
                {label}
              </SelectItem>
            ))}
          </SelectContent>
        </Select>
      </div>
      <DialogFooter>
        <DialogClose asChild>
          <Button variant="secondary" size="sm">
            {t('common.cancel')}
          </Button>
        </DialogClose>
        <Button type="submit" size="sm" disabled={name === ''}>
          {t('common.save')}
        </Button>
      </DialogFooter>
    </form>
  );
}
