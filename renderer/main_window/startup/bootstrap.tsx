/*
 * Starts the page: it loads the code, the texts and crash reporting, draws the application into
 * the root element, and then waits for the map screen unless the page is a flight strip. Failures
 * reject the promise, so the caller must handle them.
 */
import { initI18n } from '@app/locales/i18n';
import { loadMapScreen } from '@app/root/loadMapScreen';
import { keepComposingKeys } from '@app/ui/composition';
import { reactErrorHandler } from '@sentry/react';
import { type ComponentType, StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { isFlightStripView } from './flightStripView';
import { startCrashReports } from './startCrashReports';
import { showStartupFailure } from './startupPage';

/** Draws the application that the page was opened for. Fails when any of its code can't be loaded. */
export async function bootstrap(): Promise<void> {
  // The three run side by side, and nothing is drawn until all are done. If one rejects, no root
  // is created.
  const [{ default: Application }] = await Promise.all([
    loadApplication(),
    initI18n(),
    startCrashReports(),
  ]);
  const container = document.getElementById('root');
  if (!container) throw new Error('The page has no place for the application');
  keepComposingKeys();
  const root = createRoot(container, {
    onCaughtError: () => undefined, // The boundary that caught it has logged it.
    onUncaughtError: reactErrorHandler((error) => showStartupFailure(error, 'render')),
  });
  root.render(
    <StrictMode>
      <Application />
    </StrictMode>,
  );
  // The strip view doesn't wait for the map screen.
  if (isFlightStripView) return;
  try {
    await loadMapScreen();
  } catch (error) {
    // Takes down what has already been drawn before the error goes on to the caller.
    root.unmount();
    throw error;
  }
}

/**
 * Imported on demand, so a page loads the code of the application it shows and not that of the
 * other.
 */
function loadApplication(): Promise<{ default: ComponentType }> {
  return isFlightStripView ? import('@app/airport/strip/FlightStripApp') : import('@app/App');
}
