import { CloudSun, Dices, Headset, History, type LucideIcon, Signpost } from 'lucide-react';

/** The tabs of the explore panel, in their order. */
export const EXPLORE_TABS = ['random', 'routes', 'weather', 'online', 'logbook'] as const;

export type ExploreTab = (typeof EXPLORE_TABS)[number];

export const EXPLORE_TAB_ICONS: Record<ExploreTab, LucideIcon> = {
  random: Dices,
  routes: Signpost,
  weather: CloudSun,
  online: Headset,
  logbook: History,
};
