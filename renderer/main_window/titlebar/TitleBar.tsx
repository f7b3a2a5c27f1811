/*
 * Draws the strip at the top of the window: the menu button, the program's name and version, the
 * active installation and the debug button. The version and the installation appear once their
 * queries have data. The strip drags the window, so the buttons in it opt out with noDragRegion.
 * useBarStyle sizes it and leaves room for the system's window buttons, and double clicks on its
 * free area are passed to the back end.
 */
import { useActiveInstallation, useAppVersion } from '@app/queries/useAppFacts';
import { useAppStore } from '@app/stores/useAppStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { cn } from '@app/ui/cn';
import type { CSSProperties, MouseEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { AppMenu } from './AppMenu';
import { DebugMenuButton } from './DebugMenuButton';
import { dragRegion } from './dragRegion';
import { titleBarMetrics } from './titleBarMetrics';

/** The window's own title bar, in every state of the program. */
export function TitleBar() {
  const { t } = useTranslation();
  const { data: version } = useAppVersion();
  const { data: installation } = useActiveInstallation();
  const { platform, isRemoteClient } = appAPI;

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: double clicks do what the system's own bar does
    <header
      className={cn(
        dragRegion,
        'flex shrink-0 select-none items-center gap-2 border-b bg-popover text-xs text-muted-foreground in-data-window-inactive:*:opacity-50',
      )}
      style={useBarStyle()}
      onDoubleClick={handleDoubleClick}
    >
      {platform !== 'darwin' && !isRemoteClient && <AppMenu />}
      <span className="font-semibold text-foreground">Corvane</span>
      {version && <span className="identifier">{t('titleBar.version', { version })}</span>}
      {installation && (
        <>
          <span aria-hidden className="h-3 w-px bg-border" />
          <span className="truncate">{installation.name}</span>
        </>
      )}
      <DebugMenuButton />
    </header>
  );
}

const EDGE = '0.75rem';
/** What the system's buttons cover at the right, or where they usually end when it doesn't say. */
const WINDOW_BUTTONS =
  'calc(100vw - env(titlebar-area-x, 0px) - env(titlebar-area-width, calc(100vw - 138px)))';

/**
 * At zoom 1.5 the height is 36 / 1.5 = 24 page pixels, which is 36 again on the screen. Where the
 * system gives no title bar area, WINDOW_BUTTONS comes to 100vw - 0px - (100vw - 138px) = 138px.
 */
function useBarStyle(): CSSProperties {
  const zoomLevel = useSettingsStore((state) => state.appearance.zoomLevel);
  const isFullScreen = useAppStore((state) => state.windowFullScreen);
  const { height, trafficLightInset } = titleBarMetrics(zoomLevel);
  const isMac = appAPI.platform === 'darwin';
  // In full screen and on a remote client no room is kept for window buttons, so the right side
  // falls back to EDGE and the left to at least EDGE.
  const hasButtons = !isFullScreen && !appAPI.isRemoteClient;
  return {
    height,
    // Some desktops have the window's buttons at the left.
    paddingLeft:
      isMac && hasButtons ? trafficLightInset : `max(${EDGE}, env(titlebar-area-x, 0px))`,
    paddingRight: !isMac && hasButtons ? WINDOW_BUTTONS : EDGE,
  };
}

/**
 * React events bubble along the component tree, so a double click in a menu opened from the bar
 * arrives here even if the menu is drawn elsewhere in the page. That is why menu roles are checked
 * as well as buttons.
 */
function handleDoubleClick({ target }: MouseEvent): void {
  const isOnControl =
    target instanceof Element && target.closest('button, [role="menu"], [role^="menuitem"]');
  if (!isOnControl && !appAPI.isRemoteClient) void appAPI.titleBarDoubleClick();
}
