/*
 * Clears the cache, starts loading again and reloads the window, as one mutation. The button and
 * the error alert follow the state of that mutation in the shared mutation cache, not in this
 * component. A failure at any step lands in the alert and leaves the window as it is.
 */
import { Alert, AlertDescription } from '@app/ui/Alert';
import { Button } from '@app/ui/Button';
import { DesktopOnly } from '@app/ui/DesktopOnly';
import { folderProblems } from '@app/ui/folderProblems';
import { Spinner } from '@app/ui/Spinner';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { describeError } from '@common/text/errors';
import { useMutation, useMutationState } from '@tanstack/react-query';
import { t } from 'i18next';
import { RefreshCw, TriangleAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';

/**
 * Ties the mutation to the filter that looks it up; the two must use the same key.
 */
const MUTATION_KEY = ['app', 'clearCache'];

/** Has everything read from the X-Plane folder again. */
export function CacheGroup() {
  const { t } = useTranslation();
  const { mutate: clear } = useMutation({ mutationKey: MUTATION_KEY, mutationFn: reloadAll });
  // It goes on when the settings are closed, and is still going on when they open again.
  const latest = useMutationState({ filters: { mutationKey: MUTATION_KEY } }).at(-1);
  // There is no latest entry until the first run, and that counts as not clearing.
  const isClearing = latest?.status === 'pending';
  return (
    <SettingGroup
      title={t('settings.navigation.cacheManagement')}
      description={t('settings.navigation.cacheDescription')}
    >
      {latest?.status === 'error' && (
        <Alert variant="destructive">
          <TriangleAlert />
          <AlertDescription>
            {t('settings.navigation.clearCacheFailed', { reason: describeError(latest.error) })}
          </AlertDescription>
        </Alert>
      )}
      <DesktopOnly>
        <Button
          variant="outline"
          size="sm"
          className="self-start"
          disabled={isClearing}
          onClick={() => clear()}
        >
          {isClearing ? <Spinner /> : <RefreshCw />}
          {t(isClearing ? 'settings.navigation.clearingCache' : 'settings.navigation.clearCache')}
        </Button>
      </DesktopOnly>
    </SettingGroup>
  );
}

/** Ends in a fresh window. */
async function reloadAll(): Promise<void> {
  try {
    const cleared = await appAPI.clearCache();
    // A refusal comes back as a result and not as an exception. Throwing turns it into a failed
    // mutation and skips the loading and the reload.
    if (!cleared.success) throw new Error(folderProblems(cleared, t));
    // Whatever it answers, the window's start goes on from there.
    await appAPI.startLoading();
    // Comes last, since it discards this window's state, the queries held in memory included.
    location.reload();
  } catch (error) {
    appAPI.log.error('Failed to clear cache', error);
    // Thrown on after logging, because swallowing it would make the mutation a success and the
    // alert would never show.
    throw error;
  }
}
