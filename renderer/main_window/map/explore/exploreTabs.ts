/** The tabs of the explore panel, in their order. */
export const EXPLORE_TABS = ['random', 'routes', 'weather', 'online', 'logbook'] as const;

export type ExploreTab = (typeof EXPLORE_TABS)[number];
