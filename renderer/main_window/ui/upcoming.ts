/** What leads to a screen that is still to come. */
export type ScreenControl = 'explore';

/**
 * The controls whose screen is still to come: they are disabled and say so. A feature takes its own
 * off the list as it arrives.
 */
export const UPCOMING: ReadonlySet<ScreenControl> = new Set<ScreenControl>(['explore']);
