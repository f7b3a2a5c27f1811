/*
 * Chooses the dialog's content by whether a pilot is configured, whether there is a briefing, and
 * how the latest fetch stands. A briefing, once there, stays visible during a refresh, after a
 * failure and without a configured pilot, with notices placed above it. With no briefing, a single
 * message fills the space and offers the next step.
 */
import { Alert, AlertDescription } from '@app/ui/Alert';
import { Button } from '@app/ui/Button';
import { EmptyState } from '@app/ui/EmptyState';
import { Spinner } from '@app/ui/Spinner';
import { CircleAlert, TriangleAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { openSimbriefSettings } from './openSimbriefSettings';
import { SimbriefBriefingView } from './SimbriefBriefingView';
import { SimbriefHeader } from './SimbriefHeader';
import { SimbriefLogo } from './SimbriefLogo';
import { simbriefErrorText } from './simbriefQuery';
import type { LatestBriefing } from './useLatestBriefing';

/** The dialog's content, there as long as it is open. */
export default function SimbriefScreen(latest: LatestBriefing) {
  // The whole object is kept as well, because NoBriefing takes it as its props.
  const { ofp, isConfigured, isFetching, error, fetchLatest } = latest;
  const { t } = useTranslation();
  // The conditions are matched so that the empty states never meet. No pilot and no briefing gives
  // only NotConfigured; a pilot without a briefing gives only NoBriefing, which reports a failed
  // fetch itself. That is why the alert here also asks for a briefing: otherwise the same error
  // would appear twice.
  return (
    <>
      <SimbriefHeader
        ofp={ofp}
        isFetching={isFetching}
        canFetch={isConfigured}
        onRefresh={fetchLatest}
      />
      {!isConfigured && <NotConfigured hasBriefing={ofp !== null} />}
      {ofp && error && (
        <Alert variant="destructive" className="m-3">
          <CircleAlert />
          <AlertDescription>
            <span className="font-medium">{t('simbrief.fetchError')}</span>{' '}
            {simbriefErrorText(error, t)}
          </AlertDescription>
        </Alert>
      )}
      {ofp && <SimbriefBriefingView ofp={ofp} isFetching={isFetching} />}
      {isConfigured && !ofp && <NoBriefing {...latest} />}
    </>
  );
}

/**
 * The same message in two sizes: it fills the dialog when there is nothing else to show, and
 * shrinks to a strip when a briefing follows below.
 */
function NotConfigured({ hasBriefing }: { hasBriefing: boolean }) {
  const { t } = useTranslation();
  const action = (
    <Button variant="secondary" size="sm" onClick={openSimbriefSettings}>
      {t('simbriefDialog.actions.openSettings')}
    </Button>
  );
  if (!hasBriefing) {
    return (
      <EmptyState
        className="flex-1"
        icon={TriangleAlert}
        title={t('simbrief.notConfigured')}
        description={t('simbrief.configurePilotId')}
        action={action}
      />
    );
  }
  return (
    <Alert variant="warning" className="m-3 items-center">
      <TriangleAlert />
      <AlertDescription>
        <span className="font-medium">{t('simbrief.notConfigured')}</span>{' '}
        {t('simbrief.configurePilotId')}
      </AlertDescription>
      {action}
    </Alert>
  );
}

/**
 * The order of the tests matters. Fetching comes first, so a retry shows the spinner even if the
 * previous error is still set.
 */
function NoBriefing({ isFetching, error, fetchLatest }: LatestBriefing) {
  const { t } = useTranslation();
  if (isFetching) {
    return (
      <div className="flex flex-1 flex-col items-center justify-center gap-3">
        <Spinner className="size-6 text-muted-foreground" />
        <p className="text-muted-foreground">{t('simbrief.fetching')}</p>
      </div>
    );
  }
  if (error) {
    return (
      <EmptyState
        className="flex-1"
        icon={CircleAlert}
        title={t('simbrief.fetchError')}
        description={simbriefErrorText(error, t)}
        action={<Button onClick={fetchLatest}>{t('common.retry')}</Button>}
      />
    );
  }
  // Reached when no fetch is running and none has failed, for example after the dialog was opened
  // without autoFetch.
  return (
    <EmptyState
      className="flex-1"
      title={t('simbrief.ready')}
      description={t('simbrief.clickToFetch')}
      action={
        <Button size="lg" onClick={fetchLatest}>
          <SimbriefLogo size="xs" />
          {t('simbrief.fetchLatest')}
        </Button>
      }
    />
  );
}
