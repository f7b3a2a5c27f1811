/*
 * Ties each settings tab id to the component that draws its page and to a name for it. The record
 * is keyed by `SettingsTabId`, so a tab id without an entry, or an entry without a tab id, fails
 * to compile. The components hold all the content; the table only joins them to their ids.
 */
import FlightStripSection from '@app/airport/strip/settings/FlightStripSection';
import { AssistantTab } from '@app/remote/settings/AssistantTab';
import { TabletAccessTab } from '@app/remote/settings/TabletAccessTab';
import type { SettingsTabId } from '@common/settings/settingsTabs';
import type { ComponentType } from 'react';
import { AboutTab } from './about/AboutTab';
import { AirportsTab } from './airports/AirportsTab';
import { AppearanceTab } from './appearance/AppearanceTab';
import { CompanionAppsTab } from './companionApps/CompanionAppsTab';
import { NavigationDataTab } from './data/NavigationDataTab';
import { FlightsTab } from './flights/FlightsTab';
import { GraphicsTab } from './graphics/GraphicsTab';
import { FlightSetupTab } from './launcher/FlightSetupTab';
import { LogsTab } from './logs/LogsTab';
import { FlightPlannerTab } from './planner/FlightPlannerTab';
import { SimbriefTab } from './simbrief/SimbriefTab';
import { SupportTab } from './support/SupportTab';
import { UnitsTab } from './units/UnitsTab';
import { XPlaneSettingsTab } from './xplane/XPlaneSettingsTab';

interface SettingsPanel {
  /** Names it where it fails. */
  name: string;
  /**
   * A component that declares no props, such as `SimbriefTab`, fits this type too and ignores
   * `isShown`.
   */
  Panel: ComponentType<{ isShown: boolean }>;
}

/**
 * The names are plain English and don't pass through translation. The flight strip's section is
 * wrapped in an arrow function, which leaves out `isShown`; as the arrow is made once, with the
 * module, the section isn't mounted anew at each render.
 */
export const SETTINGS_PANELS: Record<SettingsTabId, SettingsPanel> = {
  xplane: { name: 'X-Plane Settings', Panel: XPlaneSettingsTab },
  launcher: { name: 'Flight Setup Settings', Panel: FlightSetupTab },
  data: { name: 'Navigation Data', Panel: NavigationDataTab },
  appearance: { name: 'Appearance', Panel: AppearanceTab },
  'flight-strip': { name: 'FlightStrip', Panel: () => <FlightStripSection /> },
  units: { name: 'Units', Panel: UnitsTab },
  graphics: { name: 'Graphics', Panel: GraphicsTab },
  flights: { name: 'Flights', Panel: FlightsTab },
  planner: { name: 'Flight planner', Panel: FlightPlannerTab },
  airports: { name: 'Airports', Panel: AirportsTab },
  simbrief: { name: 'SimBrief', Panel: SimbriefTab },
  'companion-apps': { name: 'Companion Apps', Panel: CompanionAppsTab },
  tablet: { name: 'Tablet Access', Panel: TabletAccessTab },
  assistant: { name: 'AI Assistants', Panel: AssistantTab },
  logs: { name: 'Logs', Panel: LogsTab },
  support: { name: 'Support', Panel: SupportTab },
  about: { name: 'About', Panel: AboutTab },
};
