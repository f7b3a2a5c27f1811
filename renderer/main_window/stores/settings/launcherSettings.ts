/*
 * Keeps how the simulator is launched: extra arguments, environment variables, the port of its web
 * API and whether to close afterwards.
 */
import { DEFAULT_WEB_API_PORT } from '@common/settings/webApiPort';
import { z } from 'zod';
import { settingsSlice } from '../settingsSlice';
import { storedList, storedRecord } from '../storedValues';

const schema = storedRecord({
  closeOnLaunch: z.boolean().catch(false),
  customLaunchArgs: storedList(z.string()),
  webApiPort: z.number().catch(DEFAULT_WEB_API_PORT),
  launchEnv: storedList(z.object({ name: z.string(), value: z.string() })),
});

const DEFAULTS = schema.parse({});

/**
 * The steps below 14 and 44 empty their list whatever the record held, while the one below 42 only
 * fills gaps.
 */
export const launcherSettings = settingsSlice({
  schema,
  upgrades: [
    { below: 11, change: () => DEFAULTS },
    { below: 14, change: (launcher) => ({ ...launcher, customLaunchArgs: [] }) },
    { below: 42, change: (launcher) => ({ ...DEFAULTS, ...launcher }) },
    { below: 44, change: (launcher) => ({ ...launcher, launchEnv: [] }) },
  ],
  actions: (change) => ({ updateLauncherSettings: change }),
});
