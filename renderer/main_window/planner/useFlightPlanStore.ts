import type { LoadedPlan } from '@common/plan/sharedPlan';
import { create } from 'zustand';
import { useAppStore } from '../stores/useAppStore';

interface FlightPlanState extends LoadedPlan {
  isEnriching: boolean;
  /** The picked waypoint, by its place in the plan. */
  selectedWaypointIndex: number | null;
  simbriefDialogOpen: boolean;
  /** Used in place of the settings' id while the dialog is open. */
  simbriefPilotIdOverride: string | null;
  /** The dialog is to fetch the latest briefing as it opens. */
  simbriefAutoFetch: boolean;

  setSelectedWaypoint: (index: number | null) => void;
  setFlightPlanBarShown: (shown: boolean) => void;
  clearFlightPlan: () => void;
  openSimbriefDialog: (options?: { pilotId?: string; autoFetch?: boolean }) => void;
  clearSimbriefAutoFetch: () => void;
  closeSimbriefDialog: () => void;
}

const NO_PLAN = {
  departure: null,
  arrival: null,
  route: [],
  fmsData: null,
  fileName: null,
  simbriefData: null,
  showFlightPlanBar: false,
  isEnriching: false,
  selectedWaypointIndex: null,
};

const SIMBRIEF_CLOSED = {
  simbriefDialogOpen: false,
  simbriefPilotIdOverride: null,
  simbriefAutoFetch: false,
};

/** The flight plan that the map shows. It is replaced as a whole, never changed in place. */
export const useFlightPlanStore = create<FlightPlanState>()((set) => ({
  ...NO_PLAN,
  ...SIMBRIEF_CLOSED,
  cruiseAltitude: null,

  setSelectedWaypoint: (selectedWaypointIndex) => set({ selectedWaypointIndex }),
  setFlightPlanBarShown: (showFlightPlanBar) => set({ showFlightPlanBar }),
  clearFlightPlan: () => {
    useAppStore.getState().selectProcedure(null);
    set(NO_PLAN);
  },
  openSimbriefDialog: ({ pilotId = null, autoFetch = false } = {}) =>
    set({
      simbriefDialogOpen: true,
      simbriefPilotIdOverride: pilotId,
      simbriefAutoFetch: autoFetch,
    }),
  clearSimbriefAutoFetch: () => set({ simbriefAutoFetch: false }),
  closeSimbriefDialog: () => set(SIMBRIEF_CLOSED),
}));

/** The plan without the state of the screens around it. */
export function loadedPlan({
  departure,
  arrival,
  route,
  cruiseAltitude,
  fmsData,
  fileName,
  simbriefData,
  showFlightPlanBar,
}: LoadedPlan): LoadedPlan {
  return {
    departure,
    arrival,
    route,
    cruiseAltitude,
    fmsData,
    fileName,
    simbriefData,
    showFlightPlanBar,
  };
}
