/*
 * Shows the tab list beside the panel of the chosen tab. The chosen tab lives in a store, which
 * SettingsDialog also writes to when a tab is requested from elsewhere, so both ways end in the
 * same render. Panels are mounted on their first visit and afterwards only hidden, until the
 * screen itself is unmounted.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { useAppVersion } from '@app/queries/useAppFacts';
import { DialogTitle } from '@app/ui/Dialog';
import { ErrorBoundary } from '@app/ui/ErrorBoundary';
import { ScreenDialogClose } from '@app/ui/ScreenDialog';
import { findSettingsTab } from '@app/ui/settings/settingsTabs';
import { Tabs, TabsContent } from '@app/ui/Tabs';
import { SETTINGS_TAB_IDS, type SettingsTabId } from '@common/settings/settingsTabs';
import { Tabs as Kit } from 'radix-ui';
import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { SETTINGS_PANELS } from './settingsPanels';
import { keepForLater, useSettingsScreenStore } from './useSettingsScreenStore';

/** The settings' content, there as long as they are open. */
export default function SettingsScreen() {
  const tab = useSettingsScreenStore((state) => state.tab);
  const visited = useVisited(tab);
  // Called for choices made in this list. A tab requested from elsewhere goes straight to the
  // store, so it is not tracked here.
  const choose = (chosen: string) => {
    // Tabs hands over a plain string; looking it up gives a typed id, and an unknown value is
    // dropped.
    const next = SETTINGS_TAB_IDS.find((id) => id === chosen);
    if (!next) return;
    keepForLater({ tab: next });
    trackEvent('settings_tab_opened', { tab: next });
  };
  return (
    <Tabs
      orientation="vertical"
      value={tab}
      onValueChange={choose}
      className="flex min-h-0 min-w-0 flex-1"
    >
      <Navigation />
      <ScreenDialogClose className="absolute top-1.5 right-3 z-20" />
      {visited.map((id) => {
        // The name goes to the error boundary around this one panel, so a panel that fails leaves
        // the navigation and the other tabs standing.
        const { name, Panel } = SETTINGS_PANELS[id];
        return (
          <TabsContent
            key={id}
            value={id}
            // A tab that was looked at keeps its place, and what was typed there.
            forceMount
            className="min-w-0 flex-1 overflow-y-auto px-6 pb-6 [scrollbar-gutter:stable] data-[state=inactive]:hidden"
          >
            <ErrorBoundary name={name}>
              <Panel isShown={id === tab} />
            </ErrorBoundary>
          </TabsContent>
        );
      })}
    </Tabs>
  );
}

/**
 * Collects the tabs in the order of their first visit. The list starts anew with the current tab
 * when the screen is mounted again.
 */
function useVisited(tab: SettingsTabId): SettingsTabId[] {
  const [visited, setVisited] = useState([tab]);
  // Setting state while rendering makes React render again at once, before the children. The check
  // ends this after one extra pass, and without it the rendering would never settle.
  if (!visited.includes(tab)) setVisited([...visited, tab]);
  return visited;
}

/**
 * Has to stand inside Tabs, because the list and its triggers get the chosen tab from the context
 * there.
 */
function Navigation() {
  const { t } = useTranslation();
  const { data: version } = useAppVersion();
  // Focus goes to the list itself when it is mounted, so that the arrow keys work without a click.
  const list = useRef<HTMLDivElement>(null);
  // The dialog took it while this was still loading.
  useEffect(() => list.current?.focus(), []);
  return (
    // On a phone the symbols alone.
    <div className="flex shrink-0 flex-col border-r bg-card/60 @min-[36rem]/dialog:w-40 @min-[46rem]/dialog:w-56">
      <header className="border-b px-4 py-3 @max-[36rem]/dialog:sr-only">
        <DialogTitle className="text-base">{t('settings.title')}</DialogTitle>
        <p className="truncate text-xs text-muted-foreground">{t('settings.subtitle')}</p>
      </header>
      <Kit.List ref={list} className="min-h-0 flex-1 overflow-y-auto p-2">
        {SETTINGS_TAB_IDS.map((id) => {
          // Renamed with a capital, since JSX would take a lower-case name for an HTML element.
          const { icon: Icon, labelKey } = findSettingsTab(id);
          return (
            <Kit.Trigger
              key={id}
              value={id}
              className="flex h-7 w-full select-none items-center gap-2.5 rounded-md px-2.5 text-left text-muted-foreground transition-colors hover:bg-accent/60 hover:text-foreground focus-visible:-outline-offset-2 data-[state=active]:bg-primary/12 data-[state=active]:font-medium data-[state=active]:text-primary [@media(min-height:48rem)]:h-8"
            >
              <Icon className="size-4 shrink-0" />
              <span className="truncate @max-[36rem]/dialog:sr-only">{t(labelKey)}</span>
            </Kit.Trigger>
          );
        })}
      </Kit.List>
      <footer className="h-7 border-t px-4 py-1.5 font-mono text-2xs text-muted-foreground @max-[36rem]/dialog:hidden">
        {version && `v${version}`}
      </footer>
    </div>
  );
}
