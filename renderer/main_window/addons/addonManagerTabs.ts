/*
 * Lists the tabs of the add-on manager in one table, tying each id to its texts, its icon and the
 * panel that fills it.
 */
import type { LabelKey } from '@app/locales/localeTable';
import type { AddonTabId } from '@common/app/appAction';
import { Layers, type LucideIcon, PackagePlus, Plane } from 'lucide-react';
import type { ComponentType } from 'react';
import { InstalledAddonsPanel } from './installed/InstalledAddonsPanel';
import { InstallerPanel } from './installer/InstallerPanel';
import { SceneryPanel } from './scenery/SceneryPanel';

interface AddonManagerTab {
  id: AddonTabId;
  /**
   * A key and not a text, because the table is built once when the module loads and a text stored
   * here would not follow a change of language.
   */
  labelKey: LabelKey;
  descKey: LabelKey;
  icon: LucideIcon;
  /**
   * The type asks for no props, so a panel has to fetch its own data.
   */
  Panel: ComponentType;
}

/**
 * The id is typed as AddonTabId, so an entry with an unknown id does not compile.
 */
export const ADDON_MANAGER_TABS: readonly AddonManagerTab[] = [
  {
    id: 'scenery',
    labelKey: 'addonManager.tabs.scenery',
    descKey: 'addonManager.nav.sceneryDesc',
    icon: Layers,
    Panel: SceneryPanel,
  },
  {
    id: 'installed',
    labelKey: 'addonManager.tabs.installed',
    descKey: 'addonManager.nav.installedDesc',
    icon: Plane,
    Panel: InstalledAddonsPanel,
  },
  {
    id: 'installer',
    labelKey: 'addonManager.tabs.installer',
    descKey: 'addonManager.nav.installerDesc',
    icon: PackagePlus,
    Panel: InstallerPanel,
  },
];
