/*
 * Ties each settings tab id to the icon and the translation key that it is shown with. The table
 * is checked against `SettingsTabId`, so an id without an entry, or an entry that belongs to no
 * id, fails to compile, while `as const` keeps each label key a literal type. The icon drawn here
 * takes the same SVG props as the library's and fills itself with the current text colour, so both
 * kinds fit one slot.
 */
import type { SettingsTabId } from '@common/settings/settingsTabs';
import {
  AppWindow,
  Bot,
  Database,
  FileText,
  Gauge,
  Heart,
  Info,
  Monitor,
  Palette,
  PlaneTakeoff,
  Route,
  Ruler,
  ScrollText,
  Sparkles,
  Tablet,
  TowerControl,
} from 'lucide-react';
import type { ComponentType, SVGProps } from 'react';

/** A bold, slanted X. */
const XPlaneMark = (props: SVGProps<SVGSVGElement>) => (
  <svg aria-hidden viewBox="0 0 540 540" fill="currentColor" {...props}>
    <path d="M110 60H245L305 195L420 60H535L355 270L440 480H305L240 335L115 480H0L190 262Z" />
  </svg>
);

/** How the dialog, and each tab's own head, show a tab. */
const SETTINGS_TABS = {
  xplane: { icon: XPlaneMark, labelKey: 'settings.tabs.xplane' },
  launcher: { icon: PlaneTakeoff, labelKey: 'settings.tabs.launcher' },
  data: { icon: Database, labelKey: 'settings.tabs.data' },
  appearance: { icon: Palette, labelKey: 'settings.tabs.appearance' },
  'flight-strip': { icon: Gauge, labelKey: 'settings.tabs.flightStrip' },
  units: { icon: Ruler, labelKey: 'settings.tabs.units' },
  graphics: { icon: Sparkles, labelKey: 'settings.tabs.graphics' },
  flights: { icon: ScrollText, labelKey: 'settings.tabs.flights' },
  planner: { icon: Route, labelKey: 'settings.tabs.planner' },
  airports: { icon: TowerControl, labelKey: 'settings.tabs.airports' },
  simbrief: { icon: FileText, labelKey: 'settings.tabs.simbrief' },
  'companion-apps': { icon: AppWindow, labelKey: 'settings.tabs.companionApps' },
  tablet: { icon: Tablet, labelKey: 'settings.tabs.tablet' },
  assistant: { icon: Bot, labelKey: 'settings.tabs.assistant' },
  logs: { icon: Monitor, labelKey: 'settings.tabs.logs' },
  support: { icon: Heart, labelKey: 'settings.tabs.support' },
  about: { icon: Info, labelKey: 'settings.tabs.about' },
} as const satisfies Record<
  SettingsTabId,
  { icon: ComponentType<SVGProps<SVGSVGElement>>; labelKey: string }
>;

/**
 * The result needs no fallback, as each id has its entry. Don't build the label key from the id
 * instead: 'flight-strip' goes with 'settings.tabs.flightStrip'.
 */
export const findSettingsTab = (id: SettingsTabId) => SETTINGS_TABS[id];
