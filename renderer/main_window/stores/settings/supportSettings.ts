/*
 * Keeps whether the support prompt was dismissed; what was stored below version 18 gives way to
 * the default, false.
 */
import { z } from 'zod';
import { settingsSlice } from '../settingsSlice';
import { storedRecord } from '../storedValues';

const schema = storedRecord({ promptDismissed: z.boolean().catch(false) });

export const supportSettings = settingsSlice({
  schema,
  upgrades: [{ below: 18, change: () => schema.parse({}) }],
  actions: (change) => ({ updateSupportSettings: change }),
});
