/*
 * Keeps four switches for recording flights and reporting landings, all on by default; records
 * from below version 26 keep their values and gain the missing ones.
 */
import { z } from 'zod';
import { settingsSlice } from '../settingsSlice';
import { storedRecord } from '../storedValues';

const schema = storedRecord({
  recording: z.boolean().catch(true),
  landingReport: z.boolean().catch(true),
  landingFlyTo: z.boolean().catch(true),
  landingNotification: z.boolean().catch(true),
});

export const flightsSettings = settingsSlice({
  schema,
  upgrades: [{ below: 26, change: (flights) => ({ ...schema.parse({}), ...flights }) }],
  actions: (change) => ({ updateFlightsSettings: change }),
});
