import { useMap } from '@app/map/MapContext';
import { cachedAirportList } from '@app/queries/useAirportList';
import { useAppStore } from '@app/stores/useAppStore';
import { usePanelModeStore } from '@app/ui/panels/usePanelModeStore';
import { showErrorToast } from '@app/ui/showErrorToast';
import type { AirportData } from '@common/airports/airportData';
import { findAirport } from '@common/airports/findAirport';
import { oncePerObject } from '@common/collections/oncePerObject';
import type { LonLat } from '@common/geo/position';
import { t } from 'i18next';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { type AirportRenderer, createAirportRenderer } from './airportRenderer';
import { frameAirport, showAirportDetails } from './frameAirport';

interface AirportActions {
  /**
   * Loads, draws, selects and frames an airport, unless the map and its panels are to stay as they are.
   * The newest opening wins; true when it is open.
   */
  openAirport: (icao: string, keepsView?: boolean) => Promise<boolean>;
  /** Closes the airport if it is the open one, else opens it. */
  toggleAirport: (icao: string) => Promise<void>;
  frameOpenAirport: () => void;
  /** Shows what has changed in the open airport's scenery. */
  updateOpenAirport: () => Promise<void>;
  /** Frames an airport that waits for the panel beside it; true when there was one. */
  framePendingAirport: () => boolean;
  /** Takes an airport off the map that is no longer selected. */
  clearClosedAirport: () => void;
  showAirportGround: AirportRenderer['setGroundVisible'];
}

interface Frame {
  airport: AirportData;
  center: LonLat;
}

const airportActions = oncePerObject(createAirportActions);
export const useAirportActions = (): AirportActions => airportActions(useMap());

function createAirportActions(map: MapLibreMap): AirportActions {
  const { renderAirport, updateAirport, clearAirport, setGroundVisible } =
    createAirportRenderer(map);
  /** The opening that is on its way. */
  let opening: symbol | null = null;
  let pendingFrame: Frame | null = null;

  function framePendingAirport(): boolean {
    const frame = pendingFrame;
    pendingFrame = null;
    if (frame) frameAirport(map, frame.airport, frame.center);
    return frame !== null;
  }

  /** Leaves the map where it is, a panel that is closed, and the start, unless its scenery has changed. */
  function showInPlace(icao: string, airport: AirportData, center: LonLat): void {
    useAppStore.setState(({ selectedICAO, startPosition }) => ({
      selectedICAO: icao,
      selectedAirportData: airport,
      selectedAirportIsCustom: findAirport(cachedAirportList(), icao)?.isCustom ?? false,
      selectedProcedure: null,
      startPosition:
        selectedICAO === icao && startPosition?.airport === icao ? null : startPosition,
    }));
    showAirportDetails(map, airport, center);
  }

  function show(icao: string, airport: AirportData, center: LonLat): void {
    const app = useAppStore.getState();
    const { activePanel, isAirportFolded, unfoldAirport } = usePanelModeStore.getState();
    const isUnfolded = activePanel === 'airport' && !isAirportFolded;
    const isPanelOpen = app.showSidebar && app.selectedAirportData !== null && isUnfolded;
    unfoldAirport();
    if (icao === app.selectedICAO) app.setShowSidebar(true);
    else app.selectAirport(icao, airport, findAirport(cachedAirportList(), icao)?.isCustom);

    const frame = { airport, center };
    pendingFrame = frame;
    if (isPanelOpen) framePendingAirport();
    else {
      // The panel narrows the map as it appears.
      afterTwoFrames(() => {
        if (pendingFrame === frame) framePendingAirport();
      });
    }
  }

  async function openAirport(requestedIcao: string, keepsView = false): Promise<boolean> {
    const summary = findAirport(cachedAirportList(), requestedIcao);
    if (!summary) return false;
    const { icao, longitude, latitude } = summary;
    const center: LonLat = [longitude, latitude];
    const app = useAppStore.getState();
    if (icao === app.selectedICAO && app.selectedAirportData && !opening) {
      if (!keepsView) show(icao, app.selectedAirportData, center);
      return true;
    }
    const thisOpening = Symbol(icao);
    opening = thisOpening;
    try {
      const airport = await renderAirport(icao, center);
      if (opening !== thisOpening) return false;
      if (!airport) {
        giveUp(icao, 'not known');
        return false;
      }
      (keepsView ? showInPlace : show)(icao, airport, center);
      return true;
    } catch (error) {
      if (opening === thisOpening) giveUp(icao, error);
      return false;
    } finally {
      if (opening === thisOpening) opening = null;
    }
  }

  return {
    openAirport,
    async toggleAirport(icao) {
      const app = useAppStore.getState();
      if (icao === app.selectedICAO && !opening) app.clearAirport();
      else await openAirport(icao);
    },
    frameOpenAirport() {
      const { selectedICAO, selectedAirportData } = useAppStore.getState();
      const summary = selectedICAO && findAirport(cachedAirportList(), selectedICAO);
      if (!summary || !selectedAirportData) return;
      frameAirport(map, selectedAirportData, [summary.longitude, summary.latitude]);
    },
    async updateOpenAirport() {
      const { selectedICAO } = useAppStore.getState();
      const summary = selectedICAO && findAirport(cachedAirportList(), selectedICAO);
      if (!summary || opening) return;
      const { icao, longitude, latitude } = summary;
      const airport = await updateAirport(icao, [longitude, latitude]);
      // A stand that was chosen may be gone.
      if (airport) showInPlace(icao, airport, [longitude, latitude]);
    },
    framePendingAirport,
    clearClosedAirport() {
      if (!opening && useAppStore.getState().selectedICAO === null) clearAirport();
    },
    showAirportGround: setGroundVisible,
  };
}

/** The airport that was open before is off the map already. */
function giveUp(icao: string, cause: unknown): void {
  useAppStore.getState().clearAirport();
  showErrorToast(
    'airport',
    { action: 'open_airport', cause },
    t('airportInfo.openFailed', { icao }),
  );
}

function afterTwoFrames(action: () => void): void {
  requestAnimationFrame(() => requestAnimationFrame(action));
}
