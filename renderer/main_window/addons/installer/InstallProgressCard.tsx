/*
 * Draws a running installation as a ring, a bar and a few lines of text, all fed by the one value
 * that useInstallProgress returns. Until there is such a value, a spinner stands in for the whole
 * card. The overall percentage drives the ring, the number inside it and the bar, while the task
 * index and count drive the text below.
 */
import { Progress } from '@app/ui/Progress';
import { Spinner } from '@app/ui/Spinner';
import { useTranslation } from 'react-i18next';
import { useInstallProgress } from './useInstallProgress';

/**
 * Given to both circles as pathLength, so a dash can be stated in percent whatever the radius: a
 * length of 42 draws 42 % of the ring.
 */
const RING_LENGTH = 100;

/** How far the installation is. */
export function InstallProgressCard() {
  const { t } = useTranslation();
  const progress = useInstallProgress();
  if (!progress) {
    return (
      <div className="m-auto flex items-center gap-2 text-muted-foreground">
        <Spinner />
        {t('addonManager.installer.installing')}
      </div>
    );
  }
  const { currentTaskIndex, totalTasks: total, currentTaskName, currentFile } = progress;
  const percent = Math.round(progress.overallPercent);
  // The index counts from zero, and the cap keeps the text from running past the total: of 3
  // tasks, index 2 reads as 3, and index 3 would read as 3 too, not 4.
  const current = Math.min(currentTaskIndex + 1, total);
  return (
    <div className="m-auto flex w-full max-w-md flex-col items-center gap-1 text-center">
      <div className="relative mb-3 grid size-20 place-items-center">
        <svg aria-hidden viewBox="0 0 36 36" className="absolute inset-0 -rotate-90">
          {[RING_LENGTH, progress.overallPercent].map((length, index) => (
            <circle
              key={index === 0 ? 'track' : 'done'}
              cx="18"
              cy="18"
              r="16"
              fill="none"
              strokeWidth="2.5"
              strokeLinecap="round"
              pathLength={RING_LENGTH}
              strokeDasharray={`${length} ${RING_LENGTH}`}
              className={index === 0 ? 'stroke-muted' : 'stroke-primary transition-all'}
            />
          ))}
        </svg>
        <span className="text-base font-semibold">{percent} %</span>
      </div>
      <Progress value={progress.overallPercent} className="mb-2" />
      <p className="font-medium">
        {total > 1
          ? t('addonManager.installer.progress', { current, total })
          : t('addonManager.installer.installing')}
      </p>
      <p className="w-full truncate">{currentTaskName}</p>
      {/* It keeps its line, so that nothing moves between two files. */}
      <p className="identifier h-4 w-full truncate text-xs text-muted-foreground">{currentFile}</p>
    </div>
  );
}
