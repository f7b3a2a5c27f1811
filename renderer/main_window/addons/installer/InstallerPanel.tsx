/*
 * Lays out the installer and decides what is seen in which phase: drop zone, analysis, review,
 * progress or result. State and actions come from useInstaller, and this code mostly turns its
 * flags into sections. Files enter by a drop or through the drop zone, and both end in
 * installer.start. The tasks found are then reviewed and installed, and the outcome takes their
 * place until the pilot clears it.
 */
import { Alert, AlertDescription } from '@app/ui/Alert';
import { Button } from '@app/ui/Button';
import { onFirstClick } from '@app/ui/onFirstClick';
import { ScrollArea } from '@app/ui/ScrollArea';
import { Spinner } from '@app/ui/Spinner';
import { fileBaseName } from '@common/text/fileBaseName';
import { CircleAlert, TriangleAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { AddonBackupList } from './AddonBackupList';
import { AddonDropZone } from './AddonDropZone';
import { ArchivePasswordDialog } from './ArchivePasswordDialog';
import { DetectedAddonRow } from './DetectedAddonRow';
import { formatAddonSize } from './formatAddonSize';
import { InstallProgressCard } from './InstallProgressCard';
import { InstallResultCard } from './InstallResultCard';
import { requestErrorText } from './installErrorText';
import { findOrigins } from './sameTargets';
import { useFileDrop } from './useFileDrop';
import { MAX_PASSWORD_ATTEMPTS, useInstaller } from './useInstaller';

/** Installs whatever add-on a pilot drops. */
export function InstallerPanel() {
  const { t } = useTranslation();
  const installer = useInstaller();
  // The selection is a set of task ids. A row gets its select handler only where there are two or
  // more tasks, so a single find can't be unticked here.
  const { tasks, selected, outcome, isInstalling, isAnalyzing, isBusy } = installer;
  // These two concern a whole request. Archives that failed singly come in installer.unread and
  // get an alert each, with the file's name. An analysisError also holds back the warning about
  // unknown archives.
  const { analysisError, installError } = installer;
  // Review, progress and result exclude each other: a running installation or an outcome hides the
  // review even though tasks are still held. Analysis isn't asked about, so tasks held during one
  // stay in view below the spinner, with the buttons disabled while the installer is busy.
  const isReviewing = tasks.length > 0 && !isInstalling && !outcome;
  // Dropping is disabled beside an outcome too, as the drop zone is hidden then and the result has
  // to be cleared first. The returned props go on the whole scroll area, so a file need not hit
  // the zone itself.
  const { isOver, dropTarget } = useFileDrop({
    disabled: isBusy || outcome !== null,
    onDrop: installer.start,
  });
  // Worked out over all tasks at once and looked up by task id. A row without an entry gets
  // undefined.
  const origins = findOrigins(tasks);
  // Adds up all tasks found, ticked or not, so the size beside the heading stays put while the
  // pilot selects. Three tasks of 3 MiB each read as 9.0 MB.
  const size = tasks.reduce((sum, { estimatedSize }) => sum + estimatedSize, 0);

  return (
    <>
      <ArchivePasswordDialog
        prompt={installer.prompt}
        maxAttempts={MAX_PASSWORD_ATTEMPTS}
        onSubmit={installer.enterPassword}
        onCancel={installer.cancelPassword}
      />
      <ScrollArea className="flex flex-1 flex-col gap-3 p-3" {...dropTarget}>
        {!isInstalling && !outcome && (
          <AddonDropZone
            disabled={isBusy}
            isOver={isOver}
            isSmall={tasks.length > 0}
            onChoose={installer.start}
          />
        )}
        {isAnalyzing && (
          <div className="flex items-center justify-center gap-3 py-4">
            <Spinner className="size-5 text-primary" />
            <div>
              <p className="font-medium">{t('addonManager.installer.analyzing')}</p>
              <p className="text-muted-foreground">{t('addonManager.installer.analyzingHint')}</p>
            </div>
          </div>
        )}
        {analysisError && !isAnalyzing && (
          <Failure
            text={requestErrorText(analysisError, t('addonManager.installer.analysisFailed'))}
          />
        )}
        {!isAnalyzing &&
          installer.unread.map(({ path, error }) => (
            <Failure
              key={path}
              name={fileBaseName(path)}
              text={
                error.code === 'INVALID_PASSWORD'
                  ? t('addonManager.installer.password.tooMany')
                  : requestErrorText(error, t('addonManager.installer.analysisFailed'))
              }
            />
          ))}
        {installer.unknown.length > 0 && !isBusy && !analysisError && (
          <Alert variant="warning">
            <TriangleAlert />
            <AlertDescription className="break-words">
              {tasks.length > 0 || outcome
                ? t('addonManager.installer.warnings.OTHERS_LEFT_OUT', {
                    names: installer.unknown.map(fileBaseName).join(', '),
                  })
                : t('addonManager.installer.noAddonFound')}
            </AlertDescription>
          </Alert>
        )}
        {installError && !isInstalling && !outcome && (
          <Failure
            text={requestErrorText(installError, t('addonManager.installer.installFailed'))}
          />
        )}
        {isReviewing && (
          <>
            <div className="flex items-center gap-1.5">
              <h3 className="font-semibold">
                {tasks.length === 1
                  ? t('addonManager.installer.detectedOne')
                  : t('addonManager.installer.detectedMany', { count: tasks.length })}
              </h3>
              <span className="text-muted-foreground">· {formatAddonSize(size)}</span>
              <Button
                variant="ghost"
                size="xs"
                className="ml-auto"
                disabled={isBusy}
                onClick={installer.clear}
              >
                {t('addonManager.installer.clear')}
              </Button>
            </div>
            <ul className="flex flex-col gap-2">
              {tasks.map((task) => (
                <DetectedAddonRow
                  key={task.id}
                  task={task}
                  origin={origins.get(task.id)}
                  isSelected={selected.has(task.id)}
                  onSelect={
                    tasks.length > 1
                      ? (isSelected) => installer.select(task.id, isSelected)
                      : undefined
                  }
                  onChange={(change) => installer.changeTask(task.id, change)}
                />
              ))}
            </ul>
          </>
        )}
        {isInstalling && <InstallProgressCard />}
        {outcome && <InstallResultCard outcome={outcome} onInstallMore={installer.clear} />}
        {!isInstalling && !isReviewing && <AddonBackupList />}
      </ScrollArea>
      {isReviewing && (
        <footer className="flex shrink-0 justify-end border-t px-3 py-2.5">
          <InstallButton
            count={selected.size}
            disabled={isBusy}
            onInstall={() => void installer.install()}
          />
        </footer>
      )}
    </>
  );
}

/**
 * Serves the analysis, archive and installation errors alike. The name is given for a single
 * archive, to tell several apart, and left out where the whole request failed.
 */
function Failure({ name, text }: { name?: string; text: string }) {
  return (
    <Alert variant="destructive">
      <CircleAlert />
      <AlertDescription>
        {name && <p className="font-medium break-words">{name}</p>}
        <p>{text}</p>
      </AlertDescription>
    </Alert>
  );
}

interface InstallButtonProps {
  /**
   * The ticked tasks, not all that were found. Zero disables the button and puts the reason in the
   * title of the span around it.
   */
  count: number;
  /**
   * Blocks the button whatever the count, here while the installer is busy.
   */
  disabled: boolean;
  /**
   * The panel doesn't wait for the installation it starts here; it learns the end from outcome or
   * installError.
   */
  onInstall: () => void;
}

/**
 * The label names a number from two on: 2 ticked add-ons read "Install 2 add-ons", while 1 and 0
 * share the text for one.
 */
function InstallButton({ count, disabled, onInstall }: InstallButtonProps) {
  const { t } = useTranslation();
  return (
    // A disabled button shows no text of its own.
    <span title={count === 0 ? t('addonManager.installer.review.noneSelected') : undefined}>
      <Button size="sm" disabled={disabled || count === 0} onClick={onFirstClick(onInstall)}>
        {count > 1
          ? t('addonManager.installer.installMany', { count })
          : t('addonManager.installer.installOne')}
      </Button>
    </span>
  );
}
