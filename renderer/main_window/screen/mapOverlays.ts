import { AirportInfoPanel } from '@app/airport/panel/AirportInfoPanel';
import { StandHoverTooltip } from '@app/airport/start/StandHoverTooltip';
import { FlightStripPanel } from '@app/airport/strip/FlightStripPanel';
import { DebugOverlay } from '@app/debug/DebugOverlay';
import { ChartOverlayPanel } from '@app/map/charts/ChartOverlayPanel';
import { CompassRose } from '@app/map/tools/CompassRose';
import { MapContextMenu } from '@app/map/tools/MapContextMenu';
import { MeasureLabels } from '@app/map/tools/MeasureLabels';
import { FlightInfoPanel } from '@app/planner/FlightInfoPanel';
import { FlightPlanBuilder } from '@app/planner/FlightPlanBuilder';
import { ProfilePanel } from '@app/planner/profile/ProfilePanel';
import { LandingReportCard } from '@app/simlink/landing/LandingReportCard';
import { ReplayControls } from '@app/simlink/replay/ReplayControls';
import type { ComponentType } from 'react';
import { NavInfoPopup } from './navInfo/NavInfoPopup';
import { OnlinePilotPopup } from './onlinePilot/OnlinePilotPopup';

/** What floats over the map, the later over the earlier. Each knows by itself whether it shows. */
export const MAP_OVERLAYS = {
  CompassRose,
  DebugOverlay,
  FlightStripPanel,
  ProfilePanel,
  ReplayControls,
  LandingReportCard,
  StandHoverTooltip,
  ChartOverlayPanel,
  NavInfoPopup,
  OnlinePilotPopup,
  MapContextMenu,
  MeasureLabels,
  FlightInfoPanel,
  FlightPlanBuilder,
  AirportInfoPanel,
} satisfies Record<string, ComponentType>;
