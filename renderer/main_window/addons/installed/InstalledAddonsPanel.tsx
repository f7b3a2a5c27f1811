/*
 * Shows the installed plugins and aircraft in two tabs, with a shared search, totals and a rescan.
 * Two queries supply the lists, which are filtered for display, while the change hooks get the
 * whole lists and hand back the actions for the cards. The liveries and scripts dialogs and the
 * delete question are drawn once at the end and opened through state held here.
 */
import { openInXPlane } from '@app/addons/openInXPlane';
import { itemsChangedText, showRescanResult } from '@app/addons/rescanResult';
import { useDeleteQuestion } from '@app/addons/useDeleteQuestion';
import { Badge } from '@app/ui/Badge';
import { IconButton } from '@app/ui/IconButton';
import { Input } from '@app/ui/Input';
import { ScrollArea } from '@app/ui/ScrollArea';
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@app/ui/Tabs';
import type { VersionedAddon } from '@common/addons/installedAddons';
import { typedCode } from '@common/text/typedCode';
import { RefreshCw, Search } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AddonListState } from './AddonListState';
import { AircraftGrid } from './AircraftGrid';
import { useAircraftList, usePluginList } from './installedQueries';
import { LiveriesDialog } from './LiveriesDialog';
import { LuaScriptsDialog } from './LuaScriptsDialog';
import { PluginCard } from './PluginCard';
import { useAircraftChanges, usePluginChanges } from './useInstalledChanges';

/** The aircraft and plugins in the X-Plane folder. */
export function InstalledAddonsPanel() {
  const { t, i18n } = useTranslation();
  const aircraftList = useAircraftList();
  const pluginList = usePluginList();
  // Empty until the first scan has succeeded, so counts and filters need no check for missing
  // data. AddonListState gets the query itself and can still tell loading from empty.
  const { data: aircraft = [] } = aircraftList;
  const { data: plugins = [] } = pluginList;
  // Both change hooks share this one ask, so a single dialog serves the deletion of aircraft and
  // plugins.
  const { ask, dialog } = useDeleteQuestion();
  const aircraftChanges = useAircraftChanges(aircraft, ask);
  const pluginChanges = usePluginChanges(plugins, ask);
  const [search, setSearch] = useState('');
  // Holds the folder name and not the aircraft, which is looked up anew on each render. After a
  // rescan the dialog thus gets the current data, and it closes if the aircraft is gone. The
  // lookup uses the unfiltered list, so a search cannot close it.
  const [shownLiveries, setShownLiveries] = useState<string | null>(null);
  const [showsScripts, setShowsScripts] = useState(false);

  // One search text filters both tabs, so it still applies after switching between them.
  const shownAircraft = filterAddons(aircraft, search);
  const shownPlugins = filterAddons(plugins, search);
  // Counts what is installed, not what the search leaves over. With 12 add-ons of which 9 are
  // enabled, the header tells 12, 9 and 3 whatever is typed.
  const total = aircraft.length + plugins.length;
  const enabled = [...aircraft, ...plugins].filter((addon) => addon.enabled).length;
  // Also true for a fetch that was not started by the button, which then spins and is disabled as
  // well.
  const isScanning = aircraftList.isFetching || pluginList.isFetching;
  // Builds the two texts that name the kind of add-on, in a form that AddonListState takes as
  // props.
  const stateTexts = (kind: 'aircraft' | 'plugins') => {
    const title = t(`addonManager.installed.${kind}`);
    // Within a sentence only German writes its nouns with a capital.
    const type = i18n.language === 'de' ? title : title.toLocaleLowerCase(i18n.language);
    // Separates a search without a hit from a folder without add-ons. Spaces alone do not count as
    // a search.
    const emptyText = search.trim() ? 'noMatch' : 'notFound';
    return {
      failedText: t('addonManager.installed.loadFailed', { type }),
      emptyText: t(`addonManager.installed.${emptyText}`, { type }),
    };
  };

  const rescan = async () => {
    // Both scans run side by side, and the comparison waits for the slower one.
    const scans = await Promise.all([aircraftList.refetch(), pluginList.refetch()]);
    // With one list failed, the sum would be wrong and report add-ons as removed.
    if (scans.some(({ isError }) => isError)) return; // Its list says why.
    // Compared with total, which still has its value from the render in which the button was
    // clicked. From 12 before and 14 now, the message is made for a change of 2. One add-on gained
    // and another lost cancel out to 0.
    const found = scans.reduce((sum, { data }) => sum + (data?.length ?? 0), 0);
    showRescanResult(itemsChangedText(found - total));
  };

  return (
    <Tabs defaultValue="plugins" className="flex min-h-0 flex-1 flex-col">
      <div className="flex h-12 shrink-0 items-center gap-3 px-3">
        <TabsList>
          <TabsTrigger value="plugins">
            {t('addonManager.installed.plugins')}
            <Counts addons={plugins} />
          </TabsTrigger>
          <TabsTrigger value="aircraft">
            {t('addonManager.installed.aircraft')}
            <Counts addons={aircraft} />
          </TabsTrigger>
        </TabsList>
        <Input
          size="sm"
          className="max-w-72 min-w-32"
          startIcon={<Search aria-hidden />}
          placeholder={t('addonManager.installed.searchPlaceholder')}
          aria-label={t('addonManager.installed.searchPlaceholder')}
          value={search}
          onChange={(event) => setSearch(event.target.value)}
        />
        <span className="ml-auto shrink-0 text-muted-foreground">
          {t('addonManager.browser.tabStats', { count: total, enabled, disabled: total - enabled })}
        </span>
        <IconButton
          size="icon-xs"
          label={t('addonManager.rescan')}
          disabled={isScanning}
          onClick={() => void rescan()}
        >
          <RefreshCw className={isScanning ? 'animate-spin' : undefined} />
        </IconButton>
      </div>

      <TabsContent value="plugins" asChild>
        <ScrollArea className="flex-1 border-t data-[state=active]:flex data-[state=active]:flex-col">
          <AddonListState
            list={pluginList}
            isEmpty={shownPlugins.length === 0}
            loadingText={t('addonManager.installed.scanningPlugins')}
            {...stateTexts('plugins')}
          >
            <ul className="flex animate-appear flex-col gap-1.5 p-3">
              {shownPlugins.map((plugin) => (
                <PluginCard
                  key={plugin.folderName}
                  plugin={plugin}
                  {...pluginChanges}
                  onOpenFolder={openPluginFolder}
                  onOpenScripts={() => setShowsScripts(true)}
                />
              ))}
            </ul>
          </AddonListState>
        </ScrollArea>
      </TabsContent>
      <TabsContent value="aircraft" asChild>
        <ScrollArea className="flex-1 border-t data-[state=active]:flex data-[state=active]:flex-col">
          <AddonListState
            list={aircraftList}
            isEmpty={shownAircraft.length === 0}
            loadingText={t('addonManager.installed.scanningAircraft')}
            {...stateTexts('aircraft')}
          >
            <AircraftGrid
              aircraft={shownAircraft}
              {...aircraftChanges}
              onOpenFolder={openAircraftFolder}
              onOpenLiveries={setShownLiveries}
            />
          </AddonListState>
        </ScrollArea>
      </TabsContent>

      <LiveriesDialog
        aircraft={aircraft.find(({ folderName }) => folderName === shownLiveries) ?? null}
        onClose={() => setShownLiveries(null)}
      />
      <LuaScriptsDialog isOpen={showsScripts} onClose={() => setShowsScripts(false)} />
      {dialog}
    </Tabs>
  );
}

/**
 * Kept outside the component so that the function stays the same between renders, which the
 * memoised aircraft cards need to skip drawing.
 */
const openAircraftFolder = (folderName: string) => void openInXPlane(`/Aircraft/${folderName}`);
const openPluginFolder = (folderName: string) =>
  void openInXPlane(`/Resources/plugins/${folderName}`);

/** How many there are, and how many of them have a newer version. */
function Counts({ addons }: { addons: readonly VersionedAddon[] }) {
  // The second badge is left out at 0, so the warning colour appears only when there is something
  // to update.
  const updates = addons.filter(({ hasUpdate }) => hasUpdate).length;
  return (
    <>
      <Badge variant="secondary">{addons.length}</Badge>
      {updates > 0 && <Badge variant="warning">{updates}</Badge>}
    </>
  );
}

/**
 * Keeps the order of the list and the add-on's own type, so the result fits the cards of either
 * kind.
 */
function filterAddons<Addon extends VersionedAddon>(
  addons: readonly Addon[],
  search: string,
): readonly Addon[] {
  // The search and the names go through the same conversion; comparing a converted text with a raw
  // name could miss hits.
  const text = typedCode(search);
  // Without a search the very same array is returned, not a copy.
  if (!text) return addons;
  return addons.filter(({ displayName, folderName }) =>
    [displayName, folderName].some((name) => typedCode(name).includes(text)),
  );
}
