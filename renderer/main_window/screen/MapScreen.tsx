import { AirportInfoPanel } from '@app/airport/panel/AirportInfoPanel';
import { StandHoverTooltip } from '@app/airport/start/StandHoverTooltip';
import { FlightStripPanel } from '@app/airport/strip/FlightStripPanel';
import { DebugOverlay } from '@app/debug/DebugOverlay';
import { ChartOverlayPanel } from '@app/map/charts/ChartOverlayPanel';
import { NavInfoPopup } from '@app/map/navigation/NavInfoPopup';
import { OnlinePilotPopup } from '@app/map/online/OnlinePilotPopup';
import { CompassRose } from '@app/map/tools/CompassRose';
import { MapContextMenu } from '@app/map/tools/MapContextMenu';
import { MeasureLabels } from '@app/map/tools/MeasureLabels';
import { FlightInfoPanel } from '@app/planner/FlightInfoPanel';
import { FlightPlanBar } from '@app/planner/FlightPlanBar';
import { FlightPlanBuilder } from '@app/planner/FlightPlanBuilder';
import { ProfilePanel } from '@app/planner/ProfilePanel';
import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { ErrorBoundary } from '@app/root/ErrorBoundary';
import { LandingReportCard } from '@app/simlink/LandingReportCard';
import { ReplayControls } from '@app/simlink/ReplayControls';
import { useAppStore } from '@app/stores/useAppStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useStandHoverStore } from '@app/stores/useStandHoverStore';
import { MapToolbar } from '@app/toolbar/MapToolbar';
import type { AirportSummary } from '@common/airports/airport';
import { memo, useCallback, useRef } from 'react';
import { AppDialogs } from './AppDialogs';
import { toggleIvao, toggleVatsim, toggleWeatherRadar } from './overlayToggles';
import { useMapBehaviours } from './useMapBehaviours';
import { usePanelMode } from './usePanelMode';

const Toolbar = memo(MapToolbar);
const PlanBar = memo(FlightPlanBar);
const Compass = memo(CompassRose);
const Profile = memo(ProfilePanel);
const FlightInfo = memo(FlightInfoPanel);
const AirportPanel = memo(AirportInfoPanel);

interface MapScreenProps {
  airports: AirportSummary[];
}

/** The main screen: the map, and everything that floats over it. */
export function MapScreen({ airports }: MapScreenProps) {
  const rootRef = useRef<HTMLDivElement | null>(null);
  const topDockRef = useRef<HTMLDivElement | null>(null);
  const airportPanelShown = useAppStore(
    (state) => state.showSidebar && state.selectedAirportData !== null,
  );
  const { singlePanel, inlineExplore, activePanel, setActivePanel } = usePanelMode({
    rootRef,
    topDockRef,
    airportPanelShown,
  });
  const map = useMapBehaviours({ airports, rootRef });
  const plannerOpen = usePlanBuilderStore((state) => state.isOpen);
  const landingReport = useSettingsStore((state) => state.flights.landingReport);

  const mustFold = singlePanel && plannerOpen && airportPanelShown;
  const activatePlanner = useCallback(() => setActivePanel('planner'), [setActivePanel]);
  const activateAirport = useCallback(() => setActivePanel('airport'), [setActivePanel]);

  return (
    <div ref={rootRef} className="relative size-full overflow-hidden bg-space">
      <div ref={map.containerRef} className="absolute inset-0" />

      <div
        ref={topDockRef}
        data-map-dock="top"
        className="pointer-events-none absolute inset-x-0 top-0 z-40 flex flex-col"
      >
        <Toolbar
          airports={airports}
          onSelectAirport={map.selectAirport}
          onToggleVatsim={toggleVatsim}
          onToggleIvao={toggleIvao}
          onToggleWeatherRadar={toggleWeatherRadar}
          weatherRadarControls={map.weatherRadar}
          onNavToggle={map.toggleNavLayer}
          onPinDrop={map.startPin.placeAtCenter}
          onPinDropAtCoordinates={map.startPin.placeAtCoordinates}
          onActivatePlanner={activatePlanner}
        />
        <PlanBar onWaypointClick={map.handleWaypointClick} />
      </div>

      <Compass />
      <DebugOverlay mapRef={map.mapRef} />
      {map.showPlaneTracker && <FlightStripPanel onCenterPlane={map.handleCenterPlane} />}
      <Profile airports={airports} />
      <div
        className="absolute left-1/2 z-20 -translate-x-1/2"
        style={{ bottom: 'var(--map-replay-bottom, 6rem)' }}
      >
        <ReplayControls />
      </div>
      {landingReport && <LandingReportCard onShowOnMap={map.showTouchdown} />}
      <HoveredStand />
      <ChartOverlayPanel />
      <NavInfoPopup mapRef={map.mapRef} airports={airports} />
      {map.network && (
        <OnlinePilotPopup mapRef={map.mapRef} airports={airports} pilots={map.pilots} />
      )}
      <MapContextMenu mapRef={map.mapRef} onStartHere={map.startHere} />
      <MeasureLabels mapRef={map.mapRef} />
      <FlightInfo />
      <ErrorBoundary name="FlightPlanBuilder">
        <FlightPlanBuilder
          airports={airports}
          foldForSpace={mustFold && activePanel === 'airport'}
          inlineExplore={inlineExplore}
          onActivate={activatePlanner}
        />
      </ErrorBoundary>
      {airportPanelShown && (
        <ErrorBoundary name="AirportInfoPanel">
          <AirportPanel
            onSelectRunway={map.starts.navigateToRunway}
            onSelectGateAsStart={map.starts.selectGateAsStart}
            onSelectRunwayEndAsStart={map.starts.selectRunwayEndAsStart}
            onSelectHelipadAsStart={map.starts.selectHelipadAsStart}
            foldForSpace={mustFold && activePanel === 'planner'}
            onActivate={activateAirport}
          />
        </ErrorBoundary>
      )}
      <AppDialogs />
    </div>
  );
}

/** Apart from the screen, which need not be drawn again for every stand that the pointer meets. */
function HoveredStand() {
  const stand = useStandHoverStore((state) => state.hover);
  return stand && <StandHoverTooltip stand={stand} />;
}
