import { scrubCrashEvent } from '@common/crashReports/scrubUserPaths';
import { IGNORED_NETWORK_ERRORS } from '@common/crashReports/settings';
import { addEventProcessor, init, replayIntegration, setUser } from '@sentry/react';
import { feedCrashReportContext } from './crashReportContext';
import { isFlightStripView } from './flightStripView';

/** Failures of an add-on's download or installation, which the pilot is told about. */
const EXPECTED_ERRORS = /^(AddonActionError|InstallerRequestError)\b/;

const RECORDED_SHARE_OF_ERRORS = 0.2;

export async function connectCrashService(address: string): Promise<void> {
  init({
    dsn: address,
    release: `corvane@${await appAPI.getVersion()}`,
    ignoreErrors: [...IGNORED_NETWORK_ERRORS, EXPECTED_ERRORS],
    beforeSend: scrubCrashEvent,
    dataCollection: { userInfo: false },
    replaysSessionSampleRate: 0,
    replaysOnErrorSampleRate: RECORDED_SHARE_OF_ERRORS,
    integrations: (defaults) => [
      // It would tell the service of every start, crash or not.
      ...defaults.filter(({ name }) => name !== 'BrowserSession'),
      ...(isFlightStripView ? [] : [screenRecording()]),
    ],
  });
  // `beforeSend` hears of crashes alone, and not of what pilots report themselves.
  addEventProcessor((event) => (event.type === 'feedback' ? scrubCrashEvent(event) : event));
  feedCrashReportContext();
  const id = await appAPI.getCrashReportId();
  if (id) setUser({ id });
}

/** Shows how the screen was arranged before an error, and nothing of what stood on it. */
function screenRecording() {
  return replayIntegration({
    maskAllText: true,
    maskAllInputs: true,
    blockAllMedia: true,
    // Clicks and console lines are recorded too, and can name files.
    beforeAddRecordingEvent: (recorded) => scrubCrashEvent({ extra: recorded }).extra,
  });
}
