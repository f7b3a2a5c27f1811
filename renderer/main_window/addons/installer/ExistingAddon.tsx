/*
 * Tells the pilot that an add-on is already there, compares old and new where both are known, and
 * offers to overwrite it or install it clean. The facts are worked out from the task on each
 * render, and the choice goes up through onChange. A locked task gets an explanation in place of
 * the choice.
 */
import { useXPlanePath } from '@app/queries/useAppFacts';
import { ChoiceGroup } from '@app/ui/ChoiceGroup';
import { ToggleGroupItem } from '@app/ui/ToggleGroup';
import type { InstallTask } from '@common/addons/installTask';
import { useTranslation } from 'react-i18next';

interface ExistingAddonProps {
  task: InstallTask;
  onChange: (mode: 'overwrite' | 'clean') => void;
}

/** What is installed already, and what is to become of it. */
export function ExistingAddon({ task, onChange }: ExistingAddonProps) {
  const { t } = useTranslation();
  const { existingVersion, existingNavdata, versionInfo, navdataInfo } = task;
  // Any mode other than "clean", an unset one included, is shown as overwrite.
  const isClean = task.installMode === 'clean';
  const { data: xplanePath } = useXPlanePath();
  // The extra 1 drops the separator after the root. With "C:/XP" (5 characters),
  // "C:/XP/Aircraft/Extra/C172" is cut at 6 and gives "Aircraft/Extra/C172". This counts on a root
  // without a trailing slash. Until the root is known the folder is empty.
  const folder = xplanePath ? task.targetPath.slice(xplanePath.length + 1) : '';
  // Leaves out the first part, here "Aircraft", and keeps ["Extra", "C172"]. An empty folder gives
  // an empty list.
  const [, ...place] = folder.split(/[/\\]/);
  // The place is worth telling only if it differs from the name: "Extra/C172" is shown for "C172",
  // but plain "C172" is not.
  const hasOtherPlace =
    task.addonType === 'Aircraft' && place.length > 0 && place.join('/') !== task.displayName;
  const hint = isClean ? 'cleanHint' : 'overwriteHint';
  // A new version is named only beside an installed one. The new cycle needs existingNavdata but
  // not its cycle, so it can appear alone.
  const facts = [
    hasOtherPlace ? t('addonManager.installer.review.installedIn', { folder }) : null,
    existingVersion &&
      t('addonManager.installer.review.installedVersion', { version: existingVersion }),
    existingVersion &&
      versionInfo &&
      t('addonManager.installer.review.newVersion', { version: versionInfo.version }),
    existingNavdata?.cycle &&
      t('addonManager.installer.review.installedCycle', { cycle: existingNavdata.cycle }),
    existingNavdata &&
      navdataInfo?.cycle &&
      t('addonManager.installer.review.newCycle', { cycle: navdataInfo.cycle }),
  ];
  return (
    <div className="flex items-center gap-4 rounded-md bg-muted/50 px-3 py-2">
      <div className="min-w-0 flex-1 text-xs">
        <p>
          <span className="font-medium text-warning">
            {t('addonManager.installer.review.alreadyInstalled')}
          </span>
          {facts.filter(Boolean).map((fact) => (
            <span key={fact} className="text-muted-foreground">
              {' · '}
              {fact}
            </span>
          ))}
        </p>
        <p className="text-pretty text-muted-foreground">
          {t(`addonManager.installer.review.${task.isLocked ? 'locked' : hint}`)}
        </p>
      </div>
      {!task.isLocked && (
        <ChoiceGroup size="xs" value={isClean ? 'clean' : 'overwrite'} onChoose={onChange}>
          <ToggleGroupItem value="overwrite">
            {t('addonManager.installer.review.overwrite')}
          </ToggleGroupItem>
          <ToggleGroupItem value="clean">
            {t('addonManager.installer.review.clean')}
          </ToggleGroupItem>
        </ChoiceGroup>
      )}
    </div>
  );
}
