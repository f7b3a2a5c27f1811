/*
 * Leads the pilot from picking a folder to handing it over. useFolderChoice holds the choice, the
 * error and the busy state and supplies the actions, while the screen decides which of them to
 * offer: to continue once a folder is chosen, to retry when the last one is missing, and otherwise
 * just to select one.
 */
import { Alert, AlertDescription } from '@app/ui/Alert';
import { Button } from '@app/ui/Button';
import { DesktopOnly } from '@app/ui/DesktopOnly';
import { Spinner } from '@app/ui/Spinner';
import { ArrowRight, CircleAlert, FolderOpen, RotateCw } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { StartScreen } from './StartScreen';
import { useFolderChoice } from './useFolderChoice';

interface SetupScreenProps {
  /** The back end has accepted the chosen folder. */
  onComplete: () => void;
  /** Where X-Plane was the last time. */
  missingFolder?: string | null;
}

/** Asks for the X-Plane folder. */
export function SetupScreen({ onComplete, missingFolder }: SetupScreenProps) {
  const { t } = useTranslation();
  // isBusy disables all the buttons, so that no second action starts while one runs. The spinner
  // sits on the select button until there is a folder, and on the continue button after that.
  const { folder, error, isBusy, browse, save, retry } = useFolderChoice(onComplete);
  // A new choice outranks the missing folder: the notice, the old path and the retry button then
  // give way to the chosen path and the continue button.
  const isMissing = Boolean(missingFolder) && !folder;
  // Used only when no folder is missing, as that notice comes first.
  const invitation = appAPI.isRemoteClient ? 'setup.onComputer' : 'setup.subtitle';

  return (
    <StartScreen title={t('setup.title')}>
      <p className="mt-2 text-center text-base text-muted-foreground">
        {t(isMissing ? 'setup.missing' : invitation)}
      </p>
      <div className="mt-8 flex min-h-44 w-full flex-col gap-3">
        {folder && <ChosenFolder path={folder} />}
        {missingFolder && isMissing && <ChosenFolder path={missingFolder} />}
        <div className="flex gap-2 *:flex-1">
          <DesktopOnly className="*:flex-1">
            <Button
              size="lg"
              variant={folder || isMissing ? 'secondary' : 'default'}
              disabled={isBusy}
              onClick={browse}
            >
              {isBusy && !folder ? <Spinner /> : <FolderOpen />}
              {t(folder || isMissing ? 'setup.changeFolder' : 'setup.selectFolder')}
            </Button>
          </DesktopOnly>
          {isMissing && (
            <Button size="lg" disabled={isBusy} onClick={retry} autoFocus>
              <RotateCw />
              {t('common.retry')}
            </Button>
          )}
          {folder && (
            <Button size="lg" disabled={isBusy} onClick={save} autoFocus>
              {t('common.continue')}
              {isBusy ? <Spinner /> : <ArrowRight />}
            </Button>
          )}
        </div>
        {error && (
          <Alert variant="destructive">
            <CircleAlert />
            <AlertDescription>
              {error.text}
              {error.details && (
                <small className="mt-1 block text-xs wrap-anywhere text-muted-foreground">
                  {error.details}
                </small>
              )}
            </AlertDescription>
          </Alert>
        )}
      </div>
    </StartScreen>
  );
}

function ChosenFolder({ path }: { path: string }) {
  return (
    <div className="animate-appear rounded-md border bg-popover px-3 py-2">
      <p className="truncate text-base font-medium">{folderName(path)}</p>
      <p className="text-xs break-all text-muted-foreground">{path}</p>
    </div>
  );
}

/**
 * Splits at both kinds of slash and takes the last part that isn't empty, so that a slash at the
 * end does no harm: "D:\Games\X-Plane 12\" gives "X-Plane 12". A path of slashes alone has no such
 * part and is returned whole.
 */
function folderName(path: string): string {
  return path.split(/[\\/]/).findLast((part) => part !== '') ?? path;
}
