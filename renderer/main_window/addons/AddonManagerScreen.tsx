/*
 * Draws the manager's two halves: a list of tabs at the left and the panel of the chosen tab at
 * the right. The choice lives in the add-on manager's store, so a press on a tab goes through
 * showAddonTab and comes back as a new render. The panel's wrapper has the tab's id as its key, so
 * a change of tab builds the panel and its error boundary anew: the panel's local state is lost,
 * the appearing animation plays again, and an error in one tab does not stay over the next.
 */
import { Button } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import { DialogTitle } from '@app/ui/Dialog';
import { ErrorBoundary } from '@app/ui/ErrorBoundary';
import { ScreenDialogClose } from '@app/ui/ScreenDialog';
import { FolderOpen, Package } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { ADDON_MANAGER_TABS } from './addonManagerTabs';
import { openInXPlane } from './openInXPlane';
import { showAddonTab, useAddonManagerStore } from './useAddonManagerStore';

/** The manager's content, there as long as it is open. */
export default function AddonManagerScreen() {
  const { t } = useTranslation();
  const activeId = useAddonManagerStore((state) => state.tab);
  // Undefined if no tab has the stored id; the heading is then empty and no panel is drawn, while
  // the list of tabs stays usable.
  const active = ADDON_MANAGER_TABS.find(({ id }) => id === activeId);
  // The marker beside the tabs moves by 3rem for each tab, which is the height of a button (h-12):
  // the third tab has index 2, so the marker shifts by 6rem. Its own 2rem and the 0.5rem above it
  // centre it on the button. A change of the buttons' height, or a gap between them, has to be
  // matched in that factor, or the marker drifts further off with each tab.
  return (
    <>
      <nav className="flex w-48 shrink-0 flex-col border-r bg-card/50 p-2 lg:w-54">
        <DialogTitle className="flex h-7 items-center gap-2 px-2 text-base">
          <Package aria-hidden className="size-4 text-primary" />
          {t('addonManager.title')}
        </DialogTitle>
        <div className="relative mt-3 flex flex-col">
          <span
            aria-hidden
            className="absolute top-2 left-0 h-8 w-0.5 rounded-full bg-primary transition-transform duration-150 ease-out"
            style={{
              transform: `translateY(${3 * ADDON_MANAGER_TABS.findIndex(({ id }) => id === activeId)}rem)`,
            }}
          />
          {ADDON_MANAGER_TABS.map(({ id, labelKey, descKey, icon: Icon }) => (
            <button
              key={id}
              type="button"
              aria-current={id === activeId ? 'page' : undefined}
              className={cn(
                'flex h-12 items-center gap-3 rounded-md px-3 text-left transition-colors hover:bg-accent/60',
                id === activeId ? 'bg-accent text-accent-foreground' : 'text-muted-foreground',
              )}
              onClick={() => showAddonTab(id)}
            >
              <Icon aria-hidden className="size-4 shrink-0" />
              <span className="min-w-0">
                <span className="block truncate font-medium text-foreground">{t(labelKey)}</span>
                <span className="block truncate text-xs text-muted-foreground">{t(descKey)}</span>
              </span>
            </button>
          ))}
        </div>
        <Button
          variant="ghost"
          size="sm"
          className="mt-auto justify-start px-3"
          onClick={() => void openInXPlane('')}
        >
          <FolderOpen aria-hidden />
          <span className="truncate">{t('addonManager.openXPlaneFolder')}</span>
        </Button>
      </nav>
      <section className="flex min-w-0 flex-1 flex-col">
        <header className="flex h-11 shrink-0 items-center border-b pr-1.5 pl-3">
          <h2 className="text-base font-semibold">{active && t(active.labelKey)}</h2>
          <ScreenDialogClose className="ml-auto" />
        </header>
        {active && (
          <div
            key={activeId}
            className="flex min-h-0 flex-1 animate-appear flex-col [--appear-from:0_6px]"
          >
            <ErrorBoundary name="Add-ons">
              <active.Panel />
            </ErrorBoundary>
          </div>
        )}
      </section>
    </>
  );
}
