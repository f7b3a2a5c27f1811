import type { SettingsTabId } from '../settings/settingsTabs';

export const AIRPORT_TAB_IDS = ['info', 'start', 'proc'] as const;
export const ADDON_TAB_IDS = ['scenery', 'installed', 'installer'] as const;
/** Where a link to the application was published. */
export const LINK_SOURCES = ['website', 'discord', 'manual'] as const;

export type AirportTabId = (typeof AIRPORT_TAB_IDS)[number];
export type AddonTabId = (typeof ADDON_TAB_IDS)[number];
export type LinkSource = (typeof LINK_SOURCES)[number];

type Action =
  | { kind: 'airport'; icao: string; tab?: AirportTabId; runway?: string }
  | { kind: 'route'; from?: string; to?: string; via?: string; airac?: string }
  | { kind: 'simbrief'; pilotId?: string }
  | { kind: 'import-url'; url: string }
  | { kind: 'import-file'; path: string }
  | { kind: 'launch'; icao?: string; aircraft?: string }
  | { kind: 'settings'; tab?: SettingsTabId }
  | { kind: 'logs' }
  | { kind: 'update' }
  | { kind: 'addon'; tab?: AddonTabId }
  /** Another start asked for what only the first can do. */
  | { kind: 'new-start-needed'; flags: string[] };

/** What another program, the system or the assistant asks the front end to do. */
export type AppAction = Action & { source?: LinkSource };
