/** What leads to a screen of its own. */
export type ScreenControl =
  'addons' | 'explore' | 'launch' | 'logbook' | 'planner' | 'settings' | 'simbrief' | 'startPin';

/**
 * The controls whose screen is still to come: they are disabled and say so. A feature takes its own
 * off the list as it arrives.
 */
export const UPCOMING: ReadonlySet<ScreenControl> = new Set<ScreenControl>([
  'addons',
  'explore',
  'launch',
  'logbook',
  'planner',
  'settings',
  'simbrief',
  'startPin',
]);
