/*
 * Builds the window: a title bar and notices that stay, and below them one screen chosen by the
 * startup phase. useStartup holds that phase; PhaseScreen hands its load, finish and configure
 * functions to the screens, which call them to move on. The hooks that keep stores, windows and
 * settings in step run from the first render, whatever the phase.
 */
import { useStripOpacityChannel } from '@app/airport/strip/useStripOpacityChannel';
import { useTaxiGuidancePublisher } from '@app/airport/taxi/useTaxiGuidancePublisher';
import { useAssistantBridge } from '@app/assistant/useAssistantBridge';
import { useAppActions } from '@app/desktop/useAppActions';
import { useDesktopIntegration } from '@app/desktop/useDesktopIntegration';
import { useFlightStripWindowSync } from '@app/desktop/useFlightStripWindowSync';
import { useSharedPlanSync } from '@app/desktop/useSharedPlanSync';
import { FirstRunNotices } from '@app/notices/FirstRunNotices';
import { ImportLinkConfirmDialog } from '@app/notices/ImportLinkConfirmDialog';
import { OfflineBanner } from '@app/notices/OfflineBanner';
import { ZoomIndicator } from '@app/notices/ZoomIndicator';
import { useSettingsStorageSync } from '@app/stores/useSettingsStorageSync';
import { ShortcutsDialog } from '@app/titlebar/ShortcutsDialog';
import { TitleBar } from '@app/titlebar/TitleBar';
import { ErrorBoundary } from '@app/ui/ErrorBoundary';
import { lazy } from 'react';
import { CheckingScreen } from './CheckingScreen';
import { ErrorScreen } from './ErrorScreen';
import { LoadingScreen } from './LoadingScreen';
import { loadMapScreen } from './loadMapScreen';
import { SetupScreen } from './SetupScreen';
import { useStartOptionsSync } from './useStartOptionsSync';
import { type Startup, useStartup } from './useStartup';
import { useWebApiPortSync } from './useWebApiPortSync';

/**
 * Created once at module level, since a lazy component made during rendering would be a new type
 * each time and lose its state.
 */
const MapScreen = lazy(loadMapScreen);

/** The window from its first moment on: the title bar, and below it whatever it is time for. */
export function AppRoot() {
  const startup = useStartup();
  // Tells the app actions and the assistant bridge whether the map phase has been reached; both
  // hooks are called in every phase, as React demands a fixed order.
  const isReady = startup.phase === 'ready';
  useFlightStripWindowSync();
  useSettingsStorageSync();
  useStripOpacityChannel(false);
  useWebApiPortSync();
  useStartOptionsSync();
  useTaxiGuidancePublisher();
  useSharedPlanSync();
  useDesktopIntegration();
  useAppActions(isReady);
  useAssistantBridge(isReady);

  return (
    <div className="flex h-full flex-col">
      <TitleBar />
      <OfflineBanner />
      <ZoomIndicator />
      <ShortcutsDialog />
      <main className="relative min-h-0 flex-1">
        <PhaseScreen startup={startup} />
      </main>
    </div>
  );
}

/**
 * Switching on phase also narrows the type, so each case sees the fields of its own phase, such as
 * missingFolder in setup.
 */
function PhaseScreen({ startup }: { startup: Startup }) {
  switch (startup.phase) {
    case 'checking':
      return <CheckingScreen />;
    case 'setup':
      return <SetupScreen onComplete={startup.load} missingFolder={startup.missingFolder} />;
    case 'loading':
      return <LoadingScreen onComplete={startup.finish} onConfigurePath={startup.configure} />;
    case 'error':
      // Retrying reloads the whole page, so startup begins again from nothing.
      return (
        <ErrorScreen
          message={startup.errorMessage}
          onConfigure={startup.configure}
          onRetry={() => location.reload()}
        />
      );
    case 'ready':
      // The boundary encloses the map alone, so an error while rendering it leaves the notices and
      // the title bar standing.
      return (
        <>
          <ErrorBoundary name="Map">
            <MapScreen />
          </ErrorBoundary>
          <FirstRunNotices />
          <ImportLinkConfirmDialog />
        </>
      );
  }
}
