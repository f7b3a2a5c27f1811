/*
 * Shows one install task as a row with its icon, name, type and a line of facts, and adds further
 * parts only where the task calls for them. An existing copy brings in ExistingAddon, variants
 * bring in VariantChoice, and warnings get a button that folds them out. Choices are not kept
 * here: selection goes up through onSelect and the rest through onChange, and the task comes back
 * down with the new values. Only whether the warnings are open is local state.
 */
import { MissingLibrariesList } from '@app/addons/scenery/MissingLibrariesList';
import { Badge } from '@app/ui/Badge';
import { Button } from '@app/ui/Button';
import { Checkbox } from '@app/ui/Checkbox';
import { cn } from '@app/ui/cn';
import { formatGrouped } from '@app/units/formatNumber';
import type { AddonWarning } from '@common/addons/detectedAddon';
import type { InstallTask } from '@common/addons/installTask';
import { TriangleAlert } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ADDON_TYPE_LOOKS } from './addonTypeLooks';
import { ExistingAddon } from './ExistingAddon';
import { formatAddonSize } from './formatAddonSize';
import { VariantChoice } from './VariantChoice';

interface DetectedAddonRowProps {
  task: InstallTask;
  /** Its folder in the archive, where another one could look the same. */
  origin?: string;
  isSelected: boolean;
  /** Left out where there is nothing to choose from. */
  onSelect?: (isSelected: boolean) => void;
  /**
   * Carries just the field that changed, either installMode or variant, so the receiver has to
   * merge it into the task and not replace the task with it.
   */
  onChange: (change: Partial<Pick<InstallTask, 'installMode' | 'variant'>>) => void;
}

/** An add-on that was found, with the choices that matter before it is installed. */
export function DetectedAddonRow({
  task,
  origin,
  isSelected,
  onSelect,
  onChange,
}: DetectedAddonRowProps) {
  const { t } = useTranslation();
  const [showsWarnings, setShowsWarnings] = useState(false);
  const { addonType, displayName, versionInfo, liveryInfo, warnings } = task;
  const { Icon, color } = ADDON_TYPE_LOOKS[addonType];
  // Governs the faded look only. A locked task is not faded even when isSelected is false,
  // although its checkbox can't be used.
  const isLeftOut = !isSelected && !task.isLocked;
  // Entries that don't apply are undefined or empty and are filtered out before joining, so no
  // stray dots appear. A task without origin and livery shows only its size and, where known, its
  // version.
  const facts = [
    origin,
    formatAddonSize(task.estimatedSize),
    versionInfo && t('addonManager.installer.version', { version: versionInfo.version }),
    liveryInfo && t('addonManager.installer.forAircraft', { aircraft: liveryInfo.aircraftName }),
  ];

  // The checkbox can report "indeterminate" as well as a boolean, hence the comparison with true.
  // Warnings are keyed by their whole content, so two with the same code but different params stay
  // apart.
  return (
    <li
      className={cn('flex flex-col gap-2.5 rounded-md border px-3 py-2.5', !isLeftOut && 'bg-card')}
    >
      <div className="flex items-center gap-3">
        {onSelect && (
          <Checkbox
            aria-label={origin || displayName}
            checked={isSelected}
            disabled={task.isLocked}
            onCheckedChange={(checked) => onSelect(checked === true)}
          />
        )}
        <Icon
          aria-hidden
          className={cn('size-5 shrink-0', color, isLeftOut && 'opacity-50')}
          strokeWidth={1.5}
        />
        <div className="min-w-0 flex-1">
          <div className="flex items-center gap-2">
            <h3
              title={displayName}
              className={cn('truncate font-medium', isLeftOut && 'text-muted-foreground')}
            >
              {displayName}
            </h3>
            <Badge variant="secondary">{t(`addonManager.addonTypes.${addonType}`)}</Badge>
          </div>
          <p className="truncate text-xs text-muted-foreground">
            {facts.filter(Boolean).join(' · ')}
          </p>
        </div>
        {warnings.length > 0 && (
          <Button
            variant="ghost"
            size="xs"
            aria-expanded={showsWarnings}
            className="text-warning hover:text-warning"
            onClick={() => setShowsWarnings(!showsWarnings)}
          >
            <TriangleAlert aria-hidden className="size-3.5" />
            {warnings.length}
          </Button>
        )}
      </div>
      {task.conflictExists && (
        <ExistingAddon task={task} onChange={(installMode) => onChange({ installMode })} />
      )}
      {task.variants.length > 0 && (
        <VariantChoice task={task} onChange={(variant) => onChange({ variant })} />
      )}
      {showsWarnings && (
        <ul className="flex flex-col gap-1.5 border-t pt-2.5">
          {warnings.map((warning) => (
            <Warning key={JSON.stringify(warning)} warning={warning} />
          ))}
        </ul>
      )}
    </li>
  );
}

/**
 * Some warnings come without params, so an empty object stands in and the lines below can read
 * from it.
 */
function Warning({ warning: { code, params = {} } }: { warning: AddonWarning }) {
  const { t } = useTranslation();
  // The order matters. The blanks come first, so a value missing from params leaves an empty spot
  // in the text, and params then override them. gb comes last, so its formatted form replaces the
  // raw number from params.
  const values = {
    aircraft: '',
    name: '',
    names: '',
    libraries: '',
    ...params,
    gb: formatGrouped(Number(params.gb), 1),
  };
  // Libraries arrive as one string and are split at comma and space: "LibA, LibB" gives two names.
  // Whatever builds that string has to use the same separator.
  return (
    <li className="text-pretty">
      {t(`addonManager.installer.warnings.${code}`, values)}
      {code === 'MISSING_LIBRARIES' && (
        <MissingLibrariesList compact names={String(values.libraries).split(', ')} />
      )}
    </li>
  );
}
