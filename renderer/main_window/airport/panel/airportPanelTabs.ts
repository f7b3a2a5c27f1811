/*
 * Lists the tabs of the airport panel, each with its label, icon and content. The panel builds
 * both its tab bar and the open tab from this list.
 */
import type { LabelKey } from '@app/locales/localeTable';
import type { AirportTabId } from '@common/app/appAction';
import { Info, type LucideIcon, PlaneTakeoff, Waypoints } from 'lucide-react';
import type { ComponentType } from 'react';
import type { AirportTabProps } from './airportTab';
import { AirportInfoTab } from './info/AirportInfoTab';
import { ProceduresTab } from './procedures/ProceduresTab';
import { StartTab } from './start/StartTab';

interface AirportPanelTab {
  id: AirportTabId;
  labelKey: LabelKey;
  icon: LucideIcon;
  Content: ComponentType<AirportTabProps>;
}

/**
 * The order is that of the tab bar, and the first entry is also the fallback for an unknown tab
 * id.
 */
export const AIRPORT_PANEL_TABS: AirportPanelTab[] = [
  { id: 'info', labelKey: 'airportInfo.tabs.info', icon: Info, Content: AirportInfoTab },
  { id: 'start', labelKey: 'airportInfo.tabs.start', icon: PlaneTakeoff, Content: StartTab },
  { id: 'proc', labelKey: 'airportInfo.tabs.proc', icon: Waypoints, Content: ProceduresTab },
];
