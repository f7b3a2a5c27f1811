/*
 * Links the desktop window with the back end in both directions for as long as the component is
 * mounted. Settings, theme, window state, translated labels and the opened airport go out; menu
 * commands and requests to open the settings come in and are passed to `runMenuCommand` and
 * `runAppAction`. Every link hands back a function that ends it, and these are all called on
 * unmount. A remote client sets up none of this.
 */
import { cachedAirportList } from '@app/queries/useAirportList';
import { useAppStore } from '@app/stores/useAppStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useThemeStore } from '@app/stores/useThemeStore';
import { findAirport } from '@common/airports/findAirport';
import i18next from 'i18next';
import { useEffect } from 'react';
import { followStore } from './followStore';
import { followWindowState } from './followWindowState';
import { runAppAction } from './runAppAction';
import { runMenuCommand } from './runMenuCommand';

/** Carries out the native menu's commands and tells the back end what only this window knows. */
export function useDesktopIntegration(): void {
  useEffect(() => {
    if (appAPI.isRemoteClient) return;
    // Whatever is added here must return its own ending function, since the cleanup calls each
    // entry.
    const ends = [
      followWindowState(),
      sendNativeLabels(),
      followStore(useSettingsStore, (state) => state.desktop, appAPI.setDesktopPrefs),
      followStore(useThemeStore, (state) => state.theme, appAPI.setTheme),
      followStore(useAppStore, (state) => state.selectedICAO, noteAirportOpened),
      appAPI.onOpenSettings((tab) => runAppAction({ kind: 'settings', tab: tab ?? undefined })),
      appAPI.onMenuCommand(runMenuCommand),
    ];
    return () => {
      for (const end of ends) end();
    };
  }, []);
}

/** The labels of menus and dialogs that the system draws, in the language of the page. */
function sendNativeLabels(): () => void {
  // Translates anew at each call, so a change of language sends fresh texts. `returnObjects`
  // yields the whole group of labels instead of a single string.
  const send = () => appAPI.setNativeLabels(i18next.t('nativeShell', { returnObjects: true }));
  send();
  i18next.on('languageChanged', send);
  // Has to be given the same function as `on`, or i18next would keep the listener.
  return () => i18next.off('languageChanged', send);
}

function noteAirportOpened(icao: string | null): void {
  // No airport selected means nothing to note. The setting is read at the time of the call, so
  // switching the menu off takes effect with the next airport.
  if (!icao || !useSettingsStore.getState().desktop.recentAirportsMenu) return;
  // An airport that is not in the cached list is still noted, with an empty name.
  const airport = findAirport(cachedAirportList(), icao);
  appAPI.noteAirportOpened(icao, airport?.name ?? '');
}
