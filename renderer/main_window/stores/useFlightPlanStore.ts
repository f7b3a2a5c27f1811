import type { LoadedEndpoint, LoadedPlan, LoadedRoutePoint } from '@common/plan/sharedPlan';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { create } from 'zustand';
import { parseRouteString } from './loadedRoute';
import { useAppStore } from './useAppStore';

interface FlightPlanState extends LoadedPlan {
  isEnriching: boolean;
  /** The picked waypoint, by its place in the plan. */
  selectedWaypointIndex: number | null;
  simbriefDialogOpen: boolean;
  /** What the dialog shows before the briefing on the map; it outlasts the dialog's closing. */
  simbriefBriefing: SimbriefOfp | null;
  /** Used in place of the settings' id while the dialog is open. */
  simbriefPilotIdOverride: string | null;
  /** The dialog is to fetch the latest briefing as it opens. */
  simbriefAutoFetch: boolean;

  setDeparture: (departure: LoadedEndpoint | null) => void;
  setArrival: (arrival: LoadedEndpoint | null) => void;
  setCruiseAltitude: (altitudeFt: number | null) => void;
  addWaypoint: (point: LoadedRoutePoint) => void;
  removeWaypoint: (index: number) => void;
  updateWaypoint: (index: number, changes: Partial<LoadedRoutePoint>) => void;
  setRoute: (route: LoadedRoutePoint[]) => void;
  clearRoute: () => void;
  /** Takes the ends and points of a typed route. */
  parseRouteString: (text: string) => void;
  setSelectedWaypoint: (index: number | null) => void;
  setFlightPlanBarShown: (shown: boolean) => void;
  clearFlightPlan: () => void;
  /** Forgets the cruise altitude too. */
  clearAll: () => void;
  /** Shows the given briefing, else the one that was shown last. */
  openSimbriefDialog: (options?: {
    pilotId?: string;
    autoFetch?: boolean;
    briefing?: SimbriefOfp;
  }) => void;
  showSimbriefBriefing: (briefing: SimbriefOfp) => void;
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
export const useFlightPlanStore = create<FlightPlanState>()((set, get) => ({
  ...NO_PLAN,
  ...SIMBRIEF_CLOSED,
  simbriefBriefing: null,
  cruiseAltitude: null,

  setDeparture: (departure) => set({ departure }),
  setArrival: (arrival) => set({ arrival }),
  setCruiseAltitude: (cruiseAltitude) => set({ cruiseAltitude }),
  addWaypoint: (point) => set(({ route }) => ({ route: [...route, point] })),
  removeWaypoint: (index) =>
    set(({ route }) => ({ route: route.filter((_point, place) => place !== index) })),
  updateWaypoint: (index, changes) =>
    set(({ route }) => ({
      route: route.map((point, place) => (place === index ? { ...point, ...changes } : point)),
    })),
  setRoute: (route) => set({ route }),
  clearRoute: () => set({ route: [] }),
  parseRouteString: (text) => set(parseRouteString(text)),
  setSelectedWaypoint: (selectedWaypointIndex) => set({ selectedWaypointIndex }),
  setFlightPlanBarShown: (showFlightPlanBar) => set({ showFlightPlanBar }),
  clearFlightPlan: () => {
    useAppStore.getState().selectProcedure(null);
    set(NO_PLAN);
  },
  clearAll: () => {
    get().clearFlightPlan();
    set({ cruiseAltitude: null });
  },
  openSimbriefDialog: ({ pilotId = null, autoFetch = false, briefing } = {}) =>
    set(({ simbriefBriefing }) => ({
      simbriefDialogOpen: true,
      simbriefPilotIdOverride: pilotId,
      simbriefAutoFetch: autoFetch,
      simbriefBriefing: briefing ?? simbriefBriefing,
    })),
  showSimbriefBriefing: (simbriefBriefing) => set({ simbriefBriefing }),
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
