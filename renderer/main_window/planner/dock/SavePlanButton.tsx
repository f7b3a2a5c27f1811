/*
 * Offers saving as a split button: the main half saves in the default format from the settings,
 * and the menu saves in a chosen format or opens the naming dialog. All ways end in the same save
 * function from useSavePlan, with a name only when it comes from the dialog. Both halves are
 * disabled together while the plan is not ready or a save is running.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { Button } from '@app/ui/Button';
import {
  DropdownMenu,
  DropdownMenuContent,
  DropdownMenuItem,
  DropdownMenuSeparator,
  DropdownMenuShortcut,
  DropdownMenuTrigger,
} from '@app/ui/DropdownMenu';
import { EXPORT_TARGETS, getExportTarget } from '@common/plan/exportTargets';
import { ChevronDown, Save } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { planFileBaseName } from '../export/renderExport';
import type { MarkVisit } from '../useBuilderVisitTracking';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { SaveAsDialog } from './SaveAsDialog';
import { useSavePlan } from './useSavePlan';

interface SavePlanButtonProps {
  ready: boolean;
  markVisit: MarkVisit;
}

/** Saves the plan for the simulator, or with its other half for an add-on. */
export function SavePlanButton({ ready, markVisit }: SavePlanButtonProps) {
  const { t } = useTranslation();
  // With askFileName set, the main button opens the dialog instead of saving. The format entries
  // of the menu do not look at it and save at once.
  const { exportFormat, askFileName } = useSettingsStore((state) => state.planner);
  // Also decides when the default name is worked out: only while the dialog is open, so the closed
  // one gets an empty string.
  const [isNaming, setIsNaming] = useState(false);
  const { isSaving, save } = useSavePlan(markVisit);
  const target = getExportTarget(exportFormat);
  // Covers the main button and the menu trigger, so neither can start a second save during the
  // first.
  const disabled = !ready || isSaving;

  return (
    <div className="flex min-w-0">
      <Button
        size="xs"
        className="max-w-44 min-w-0 shrink rounded-r-none transition-[background-color,opacity] disabled:delay-300"
        disabled={disabled}
        onClick={() => (askFileName ? setIsNaming(true) : void save(exportFormat))}
      >
        <Save className="size-3.5" />
        <span className="truncate">
          {exportFormat === 'xplane'
            ? t('planBuilder.save')
            : t('planBuilder.saveTo', { target: target.label })}
        </span>
      </Button>
      <DropdownMenu>
        <DropdownMenuTrigger asChild>
          <Button
            size="icon-xs"
            className="w-6 rounded-l-none border-l-primary-foreground/25 transition-[background-color,opacity] disabled:delay-300"
            tooltip={t('planBuilder.saveFor')}
            disabled={disabled}
          >
            <ChevronDown />
          </Button>
        </DropdownMenuTrigger>
        <DropdownMenuContent align="end">
          <DropdownMenuItem onSelect={() => void save(exportFormat)}>
            {target.label}
            <DropdownMenuShortcut>{t('planBuilder.defaultFormat')}</DropdownMenuShortcut>
          </DropdownMenuItem>
          <DropdownMenuSeparator />
          {EXPORT_TARGETS.filter(({ id }) => id !== exportFormat).map(({ id, label }) => (
            <DropdownMenuItem key={id} onSelect={() => void save(id)}>
              {label}
            </DropdownMenuItem>
          ))}
          <DropdownMenuSeparator />
          <DropdownMenuItem onSelect={() => setIsNaming(true)}>
            {t('planBuilder.saveAs.menu')}
          </DropdownMenuItem>
        </DropdownMenuContent>
      </DropdownMenu>
      <SaveAsDialog
        open={isNaming}
        onOpenChange={setIsNaming}
        defaultName={isNaming ? defaultFileName() : ''}
        defaultFormat={exportFormat}
        onSave={(format, name) => void save(format, name)}
      />
    </div>
  );
}

/**
 * Reads the store once without subscribing. That is enough, as the form takes the name only when
 * it mounts, and opening the dialog renders this button again and so fetches the current airports.
 * With one of them missing the field starts empty.
 */
function defaultFileName(): string {
  const { departure, arrival } = usePlanBuilderStore.getState();
  return departure && arrival ? planFileBaseName(departure.icao, arrival.icao) : '';
}
