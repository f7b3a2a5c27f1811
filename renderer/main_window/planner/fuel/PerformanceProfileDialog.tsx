/*
 * Shows the form in which a performance profile is typed, imported, exported, saved or removed.
 * The outer dialog only decides whether something is shown and for which target, while the inner
 * editor holds the form through useProfileEditor, so the state begins anew whenever the editor is
 * mounted. Each control hands its change up as a partial form and gets its text back from the
 * hook. Save and export first look for text that cannot be read, and go on to the hook only when
 * there is none.
 */
import { Badge } from '@app/ui/Badge';
import { Button } from '@app/ui/Button';
import { ChoiceGroup } from '@app/ui/ChoiceGroup';
import { cn } from '@app/ui/cn';
import { DesktopOnly } from '@app/ui/DesktopOnly';
import {
  Dialog,
  DialogClose,
  DialogContent,
  DialogDescription,
  DialogHeader,
  DialogTitle,
} from '@app/ui/Dialog';
import { focusUnreadable } from '@app/ui/focusUnreadable';
import { Input } from '@app/ui/Input';
import { ToggleGroupItem } from '@app/ui/ToggleGroup';
import { FileDown, FileUp } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { FUEL_TYPES } from '../performance/performanceProfile';
import { ProfileField, ProfileNumberField, ProfileStageRow } from './profileEditor/ProfileFields';
import { NoticeLine } from './profileEditor/ProfileNotice';
import { PROFILE_STAGES, type ProfileEditorTarget } from './profileEditor/profileForm';
import { useProfileEditor } from './profileEditor/useProfileEditor';

interface PerformanceProfileDialogProps {
  /** Null while the dialog is closed. */
  target: ProfileEditorTarget | null;
  /**
   * Called when the dialog is dismissed and after a save or a removal. The dialog is open as long
   * as the target is not null, so the owner has to clear the target here for it to close.
   */
  onClose: () => void;
}

/** Where the pilot says how an own aircraft flies. */
export function PerformanceProfileDialog({ target, onClose }: PerformanceProfileDialogProps) {
  // What was edited stays in sight while the dialog vanishes.
  const [shown, setShown] = useState(target);
  // Setting state while rendering makes React render again at once with the new target, before the
  // old one reaches the screen. A null target is skipped, which keeps the last one in shown, and
  // the comparison ends the repetition after one round.
  if (target && target !== shown) setShown(target);
  return (
    <Dialog open={target !== null} onOpenChange={(open) => !open && onClose()}>
      <DialogContent
        className="max-w-xl"
        // A press beside it would drop what was typed.
        onInteractOutside={(event) => event.preventDefault()}
      >
        {shown && <ProfileEditor key={shown.aircraftType} target={shown} onClose={onClose} />}
      </DialogContent>
    </Dialog>
  );
}

/**
 * Lays out the form and keeps no state of its own. The title speaks of editing as soon as there is
 * an own or a built-in profile for the type, and of a new profile otherwise.
 */
function ProfileEditor({ target, onClose }: { target: ProfileEditorTarget; onClose: () => void }) {
  const { t } = useTranslation();
  const editor = useProfileEditor(target, onClose);
  const { units, form, change, hasOwn, hasBuiltin } = editor;
  const weightUnit = t(`units.${units.weight}`);
  // Serves twice: as the column heads of the grid and, through ProfileStageRow, as part of the
  // accessible name of each figure. The order of the keys is the order of the columns, so it has
  // to match the order of the cells in that row.
  const headings = {
    speed: t('profileEditor.speed', { unit: t(`units.${units.speed}`) }),
    verticalSpeed: t('profileEditor.verticalSpeed', { unit: t(`units.${units.verticalSpeed}`) }),
    fuelFlow: t('profileEditor.fuelFlow', { unit: weightUnit }),
  };

  return (
    <form
      className="flex flex-col gap-4"
      onSubmit={(event) => {
        // Without this the browser would submit the form itself and load the page anew.
        event.preventDefault();
        // Text such as "500 kg" gets the focus and stops the save. The check has to come before
        // save, because profileFromForm does not report the two fuel amounts and would take such a
        // text for 0.
        if (!focusUnreadable(event.currentTarget)) editor.save();
      }}
    >
      <DialogHeader>
        <DialogTitle className="flex items-center gap-2">
          {t(hasOwn || hasBuiltin ? 'profileEditor.titleEdit' : 'profileEditor.titleNew')}
        </DialogTitle>
        <DialogDescription>{t('profileEditor.description')}</DialogDescription>
      </DialogHeader>

      <AircraftFields {...editor} />

      <div className="grid grid-cols-2 gap-3">
        {(['usableFuel', 'taxiFuel'] as const).map((field) => (
          <ProfileField key={field} label={t(`profileEditor.${field}`)}>
            {(id) => (
              <ProfileNumberField
                id={id}
                value={form[field]}
                endIcon={<span className="text-xs">{weightUnit}</span>}
                onChange={(text) => change({ [field]: text })}
              />
            )}
          </ProfileField>
        ))}
      </div>

      <div className="grid grid-cols-[5rem_1fr_1fr_1fr] items-center gap-x-3 gap-y-2">
        <span />
        {Object.values(headings).map((heading) => (
          <span key={heading} className="text-right text-xs text-muted-foreground">
            {heading}
          </span>
        ))}
        {PROFILE_STAGES.map((stage) => (
          <ProfileStageRow
            key={stage}
            stage={stage}
            texts={form[stage]}
            headings={headings}
            onChange={(changes) => change({ [stage]: { ...form[stage], ...changes } })}
          />
        ))}
      </div>

      {/* The line is there without a notice too, so that the buttons stay where they are. */}
      <NoticeLine notice={editor.notice} />

      <div className="flex flex-wrap items-center gap-2">
        <DesktopOnly>
          <Button
            variant="ghost"
            size="sm"
            disabled={editor.isImporting}
            onClick={() => void editor.importProfile()}
          >
            <FileUp />
            {t('profileEditor.import')}
          </Button>
        </DesktopOnly>
        <DesktopOnly>
          <Button
            variant="ghost"
            size="sm"
            disabled={editor.isExporting}
            onClick={({ currentTarget: { form } }) => {
              // The export reads the same form as the save, so it makes the same check first. The
              // form is null for a button that stands in none, and then nothing happens.
              if (form && !focusUnreadable(form)) void editor.exportProfile();
            }}
          >
            <FileDown />
            {t('profileEditor.export')}
          </Button>
        </DesktopOnly>
        {hasOwn && (
          <Button
            variant="ghost"
            size="sm"
            className={cn(!hasBuiltin && 'text-destructive hover:text-destructive')}
            onClick={editor.removeOwn}
          >
            {t(hasBuiltin ? 'profileEditor.useBuiltin' : 'profileEditor.delete')}
          </Button>
        )}
        <div className="ml-auto flex gap-2">
          <DialogClose asChild>
            <Button variant="secondary" size="sm">
              {t('common.cancel')}
            </Button>
          </DialogClose>
          <Button type="submit" size="sm">
            {t('common.save')}
          </Button>
        </div>
      </div>
    </form>
  );
}

/**
 * Taken from what the hook returns, so that spreading the whole editor into AircraftFields keeps
 * fitting when the hook changes.
 */
type AircraftFieldsProps = Pick<
  ReturnType<typeof useProfileEditor>,
  'fixedType' | 'form' | 'change'
>;

/**
 * Shows the type as a badge when the target already names one, because own profiles are stored
 * under their type and this one must stay under its key. Otherwise the pilot types it. The
 * uppercase class changes only the look: the form keeps "c172" as typed, and profileFromForm turns
 * it into "C172".
 */
function AircraftFields({ fixedType, form, change }: AircraftFieldsProps) {
  const { t } = useTranslation();
  return (
    <div className="grid grid-cols-[5rem_1fr_auto] gap-3">
      <ProfileField label={t('profileEditor.type')}>
        {(id) =>
          fixedType ? (
            <Badge id={id} variant="secondary" className="identifier h-8 px-2.5 text-sm">
              {fixedType}
            </Badge>
          ) : (
            <Input
              id={id}
              size="sm"
              autoFocus
              autoComplete="off"
              spellCheck={false}
              maxLength={4}
              className="identifier uppercase"
              value={form.aircraftType}
              onChange={({ target: field }) => change({ aircraftType: field.value })}
            />
          )
        }
      </ProfileField>
      <ProfileField label={t('profileEditor.name')}>
        {(id) => (
          <Input
            id={id}
            size="sm"
            autoComplete="off"
            maxLength={64}
            value={form.name}
            onChange={({ target: field }) => change({ name: field.value })}
          />
        )}
      </ProfileField>
      <ProfileField label={t('profileEditor.fuelType')}>
        {(id) => (
          <ChoiceGroup
            id={id}
            size="xs"
            className="h-8"
            aria-label={t('profileEditor.fuelType')}
            value={form.fuelType}
            onChoose={(fuelType) => change({ fuelType })}
          >
            {FUEL_TYPES.map((fuelType) => (
              <ToggleGroupItem key={fuelType} value={fuelType} className="h-8">
                {t(`profileEditor.${fuelType}`)}
              </ToggleGroupItem>
            ))}
          </ChoiceGroup>
        )}
      </ProfileField>
    </div>
  );
}
