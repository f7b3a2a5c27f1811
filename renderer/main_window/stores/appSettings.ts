import type { z } from 'zod';
import { airportsSettings } from './settings/airportsSettings';
import { appearanceSettings } from './settings/appearanceSettings';
import { desktopSettings } from './settings/desktopSettings';
import { flightStripSettings } from './settings/flightStripSettings';
import { flightsSettings } from './settings/flightsSettings';
import { graphicsSettings } from './settings/graphicsSettings';
import { launcherSettings } from './settings/launcherSettings';
import { mapSettings } from './settings/mapSettings';
import { plannerSettings } from './settings/plannerSettings';
import { simbriefSettings } from './settings/simbriefSettings';
import { supportSettings } from './settings/supportSettings';
import type { AnySettingsSlice } from './settingsSlice';

/** Every feature's part of the preferences, by the name under which it is stored. */
const SETTINGS_SLICES = {
  map: mapSettings,
  simbrief: simbriefSettings,
  appearance: appearanceSettings,
  graphics: graphicsSettings,
  launcher: launcherSettings,
  flights: flightsSettings,
  planner: plannerSettings,
  support: supportSettings,
  airports: airportsSettings,
  desktop: desktopSettings,
  flightStrip: flightStripSettings,
};

type Slices = typeof SETTINGS_SLICES;
type SettingsSliceName = keyof Slices;

/** Every preference of the front end. */
export type AppSettings = {
  [Name in SettingsSliceName]: z.infer<Slices[Name]['schema']>;
};

/** What the slices add to the store beside their settings. */
export type SettingsActions = Intersection<ReturnType<Slices[SettingsSliceName]['actions']>>;
type Intersection<Union> = (Union extends unknown ? (one: Union) => void : never) extends (
  all: infer All,
) => void
  ? All
  : never;

/** The slices as the store sees them, which knows nothing of what is in them. */
export const slices = Object.entries(SETTINGS_SLICES) as [SettingsSliceName, AnySettingsSlice][];

export const DEFAULT_SETTINGS = Object.fromEntries(
  slices.map(([name, { schema }]) => [name, schema.parse({})]),
) as AppSettings;
