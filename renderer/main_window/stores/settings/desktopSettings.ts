/*
 * Keeps three switches for the program's behaviour on the desktop, each falling back to its shared
 * default when the stored value is no boolean; records from below version 34 start afresh.
 */
import { DEFAULT_DESKTOP_SETTINGS } from '@common/app/desktopSettings';
import { z } from 'zod';
import { settingsSlice } from '../settingsSlice';
import { storedRecord } from '../storedValues';

const schema = storedRecord({
  keepRunningOnClose: z.boolean().catch(DEFAULT_DESKTOP_SETTINGS.keepRunningOnClose),
  attention: z.boolean().catch(DEFAULT_DESKTOP_SETTINGS.attention),
  recentAirportsMenu: z.boolean().catch(DEFAULT_DESKTOP_SETTINGS.recentAirportsMenu),
});

export const desktopSettings = settingsSlice({
  schema,
  upgrades: [{ below: 34, change: () => schema.parse({}) }],
  actions: (change) => ({ updateDesktopSettings: change }),
});
