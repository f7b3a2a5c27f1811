/*
 * Defines the stored support settings, a single flag that becomes false when its stored value is
 * missing or no boolean.
 */
import { z } from 'zod';
import { settingsSlice } from '../stores/settingsSlice';
import { storedRecord } from '../stores/storedValues';

const schema = storedRecord({ promptDismissed: z.boolean().catch(false) });

export const supportSettings = settingsSlice({
  schema,
  upgrades: [{ below: 18, change: () => schema.parse({}) }],
  actions: (change) => ({ updateSupportSettings: change }),
});
