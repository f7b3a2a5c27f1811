/*
 * Shows how an installation ended: a coloured box with a heading for the whole, then a line for
 * each result. summarizeOutcome gives the tone and the heading, and the tone selects icon and
 * colours from LOOKS. A result points to its task by id, so names and types are looked up among
 * the outcome's tasks. The card holds no state; its button tells the parent to move on.
 */
import { Button } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import type { InstallTaskResult } from '@common/addons/installTask';
import { CircleCheck, CircleX, TriangleAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { installErrorText } from './installErrorText';
import { type InstallOutcome, summarizeOutcome } from './installOutcome';

/**
 * The keys are the tones that summarizeOutcome can return. A tone added there needs an entry here,
 * or the lookup by tone no longer type-checks.
 */
const LOOKS = {
  success: { Icon: CircleCheck, box: 'border-success/40 bg-success/8', icon: 'text-success' },
  warning: { Icon: TriangleAlert, box: 'border-warning/40 bg-warning/8', icon: 'text-warning' },
  destructive: {
    Icon: CircleX,
    box: 'border-destructive/40 bg-destructive/8',
    icon: 'text-destructive',
  },
};

interface InstallResultCardProps {
  outcome: InstallOutcome;
  onInstallMore: () => void;
}

/** What became of each add-on, and why where one failed. */
export function InstallResultCard({ outcome, onInstallMore }: InstallResultCardProps) {
  const { t } = useTranslation();
  const { tone, heading } = summarizeOutcome(outcome);
  const { Icon, box, icon } = LOOKS[tone];
  // Undefined where no task has the id. The list then prints the bare id as the name, and the
  // scenery hint passes the result over.
  const taskOf = (result: InstallTaskResult) =>
    outcome.tasks.find(({ id }) => id === result.taskId);
  // The scenery itself must have been installed. With a failed airport and an installed aircraft
  // the tone is a warning, yet this stays false and the hint is left out.
  const hasScenery = outcome.results.some((result) => {
    const type = taskOf(result)?.addonType;
    return result.success && (type === 'Scenery' || type === 'SceneryLibrary');
  });

  return (
    <div className={cn('flex flex-col gap-3 rounded-md border p-4', box)}>
      <div className="flex items-start gap-3">
        <Icon aria-hidden className={cn('mt-0.5 size-5 shrink-0', icon)} />
        <div className="flex min-w-0 flex-col gap-1">
          <h3 className="text-base font-semibold">{heading}</h3>
          {tone !== 'destructive' && <p>{t('addonManager.installer.successHint')}</p>}
          {hasScenery && (
            <p className="text-pretty text-muted-foreground">
              {t('addonManager.installer.successSceneryHint')}
            </p>
          )}
        </div>
      </div>
      <ul className="flex flex-col gap-2 border-t pt-3">
        {outcome.results.map((result) => (
          <ResultLine
            key={result.taskId}
            name={taskOf(result)?.displayName ?? result.taskId}
            result={result}
          />
        ))}
      </ul>
      <Button size="sm" className="self-start" onClick={onInstallMore}>
        {t('addonManager.installer.installMore')}
      </Button>
    </div>
  );
}

/**
 * Error and backup path are tested apart from each other, so a failed add-on can show both its
 * reason and where the backup lies.
 */
function ResultLine({ name, result }: { name: string; result: InstallTaskResult }) {
  const { t } = useTranslation();
  const Mark = result.success ? CircleCheck : CircleX;
  return (
    <li className="flex items-start gap-2">
      <Mark
        aria-hidden
        className={cn(
          'mt-0.5 size-4 shrink-0',
          result.success ? 'text-success' : 'text-destructive',
        )}
      />
      <span className="min-w-0 break-words">
        <span className="font-medium">{name}</span>
        {!result.success && (
          <span className="block text-muted-foreground">
            {installErrorText(result.errorCode, result.error, result.errorParams)}
          </span>
        )}
        {result.backupPath !== null && (
          <span className="block text-muted-foreground">
            {t('addonManager.installer.review.backedUp', { path: result.backupPath })}
          </span>
        )}
      </span>
    </li>
  );
}
