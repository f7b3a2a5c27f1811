import type { StandCode } from '@common/airports/airport';
import type { StandLink, TaxiDirection } from '@common/app/flightStrip';
import type { Position } from '@common/geo/position';
import { create } from 'zustand';
import { joinStand } from './joinStand';
import { appendAnchor, routeThroughNodes } from './routeThroughNodes';
import { summarizeTaxiRoute, type TaxiRouteResult } from './summarizeTaxiRoute';
import type { TaxiField } from './taxiField';
import type { TaxiGraph } from './taxiGraph';
import { standLinkTouchesNode } from './taxiLookups';

export type TaxiRouteMode = 'network' | 'freehand';
/** "auto" when the route was suggested for the flight plan's runway. */
export type TaxiRouteSource = 'planned' | 'auto';

/** A route on the taxi network, as one step of its history keeps it. */
interface RouteSnapshot {
  /** The anchors: the nodes that the pilot picked, or the two ends of an automatic route. */
  clickedNodeIds: readonly number[];
  /** The whole path through the anchors. */
  networkNodeIds: readonly number[];
  /** The summary of an automatic route. */
  autoRouteResult: TaxiRouteResult | null;
  /** The name of a runway end. */
  selectedRunway: string | null;
  source: TaxiRouteSource;
  /** The pilot clicked or dragged it. */
  isDrawn: boolean;
  standLink: StandLink;
}

export interface TaxiRouteFields extends RouteSnapshot {
  mode: TaxiRouteMode;
  direction: TaxiDirection;
  /** The points of a route that is drawn freehand. */
  waypoints: readonly Position[];
  /** The taxi network of the open airport. */
  graph: TaxiField | null;
  /** The aircraft's. */
  sizeCode: StandCode | null;
  /** The latest comes last. */
  history: readonly RouteSnapshot[];
  /** No taxiway joins the stand and the selected runway. */
  isUnreachable: boolean;
  /** The airport whose taxi routes are being planned, in capitals. */
  activeTaxiIcao: string | null;
  /** The pilot plans them, and clicks on the map belong to that. An assistant needs none. */
  clickModeEnabled: boolean;
}

export interface RestoredRoute {
  direction: TaxiDirection;
  anchorNodeIds: readonly number[];
  nodeIds: readonly number[];
  runway: string | null;
  source: TaxiRouteSource;
  isDrawn?: boolean | undefined;
  standLink?: StandLink | undefined;
}

interface TaxiRouteActions {
  setMode: (mode: TaxiRouteMode) => void;
  setDirection: (direction: TaxiDirection) => void;
  /** Node numbers mean nothing on another network. */
  setGraph: (graph: TaxiField | null) => void;
  setSizeCode: (sizeCode: StandCode | null) => void;
  setActiveAirport: (icao: string) => void;
  addWaypoint: (longitude: number, latitude: number) => void;
  addNetworkNode: (nodeId: number) => void;
  setAutoRoute: (result: TaxiRouteResult, runway: string, source: TaxiRouteSource) => void;
  /** Keeps the runway that no taxiway reaches, in place of a route. */
  setUnreachable: (runway: string, source: TaxiRouteSource) => void;
  /** Moves an anchor. */
  replaceNetworkNode: (index: number, nodeId: number) => void;
  /** Leads the route by a node after an anchor. */
  insertViaNode: (anchorIndex: number, nodeId: number) => void;
  /** The ends can't be removed. */
  removeViaNode: (index: number) => void;
  undo: () => void;
  restoreRoute: (route: RestoredRoute) => void;
  removeLastWaypoint: () => void;
  removeLastNetworkNode: () => void;
  clearRoute: () => void;
  deactivate: () => void;
  setClickModeEnabled: (enabled: boolean) => void;
}

const MAX_UNDO_STEPS = 30;

const NO_STAND_LINK: StandLink = { from: null, to: null };
const NO_NODES = {
  clickedNodeIds: [],
  networkNodeIds: [],
  history: [],
  standLink: NO_STAND_LINK,
  isUnreachable: false,
};
const NO_ROUTE = { ...NO_NODES, waypoints: [], autoRouteResult: null, selectedRunway: null };

/** A line drawn by hand leads to its runway still. A way on taxiways is found by choosing that again. */
const emptied = ({ mode, selectedRunway }: Pick<TaxiRouteFields, 'mode' | 'selectedRunway'>) => ({
  ...NO_ROUTE,
  selectedRunway: mode === 'freehand' ? selectedRunway : null,
});

/** The taxi route that is being planned, on the airport's taxi network or freehand. */
export const useTaxiRouteStore = create<TaxiRouteFields & TaxiRouteActions>()((set, get) => {
  /** What changes when the pilot changes the anchors: the route is the pilot's own from then on. */
  const routeBy = (clickedIds: readonly number[], standLink = get().standLink) => {
    const state = get();
    const { graph, sizeCode } = state;
    const { nodeIds } = routeThroughNodes(clickedIds, graph, sizeCode);
    const path = joinStand(graph, { anchorIds: clickedIds, nodeIds }, standLink);
    return {
      history: pushRouteHistory(state),
      clickedNodeIds: path.anchorIds,
      networkNodeIds: path.nodeIds,
      source: 'planned',
      isDrawn: true,
      standLink,
    } satisfies Partial<TaxiRouteFields>;
  };

  /** Dragged to where it goes by anyway, the route is still the one that was planned. */
  const dragTo = (...anchors: Parameters<typeof routeBy>) => {
    const route = routeBy(...anchors);
    if (String(route.networkNodeIds) === String(get().networkNodeIds)) return;
    set({ ...route, autoRouteResult: null });
  };

  return {
    ...NO_ROUTE,
    mode: 'network',
    direction: 'departure',
    graph: null,
    source: 'planned',
    isDrawn: false,
    sizeCode: null,
    activeTaxiIcao: null,
    clickModeEnabled: false,

    setMode: (mode) => set((state) => ({ ...emptied({ ...state, mode }), mode })),
    setDirection: (direction) =>
      set({ ...NO_NODES, direction, autoRouteResult: null, selectedRunway: null }),
    setGraph: (graph) => set((state) => (graph === state.graph ? state : { ...NO_ROUTE, graph })),
    setSizeCode: (sizeCode) => set({ sizeCode }),
    setActiveAirport: (icao) =>
      set({
        ...NO_NODES,
        activeTaxiIcao: icao.toUpperCase(),
        waypoints: [],
        clickModeEnabled: true,
      }),

    addWaypoint: (longitude, latitude) =>
      set(({ waypoints, selectedRunway }) => ({
        waypoints: [...waypoints, { latitude, longitude }],
        // Without a runway, it leads to none that the flight plan could change.
        ...(selectedRunway === null && { source: 'planned' }),
      })),
    addNetworkNode(nodeId) {
      const { clickedNodeIds, graph, sizeCode, standLink } = get();
      if (clickedNodeIds.at(-1) === nodeId) return;
      const anchorIds = appendAnchor(clickedNodeIds, nodeId, graph, sizeCode);
      set({
        ...routeBy(anchorIds, { ...standLink, to: null }),
        ...(clickedNodeIds.length === 0 && { selectedRunway: null, isUnreachable: false }),
      });
    },
    setAutoRoute(result, selectedRunway, source) {
      const { nodeIds, from = null, to = null } = result;
      set((state) => ({
        history: pushRouteHistory(state),
        mode: 'network',
        clickedNodeIds: [...nodeIds.slice(0, 1), ...nodeIds.slice(-1)],
        networkNodeIds: nodeIds,
        isUnreachable: false,
        autoRouteResult: result,
        selectedRunway,
        source,
        isDrawn: false,
        standLink: { from, to },
      }));
    },
    setUnreachable: (selectedRunway, source) =>
      set((state) => ({
        ...NO_ROUTE,
        history: pushRouteHistory(state),
        mode: 'network',
        selectedRunway,
        source,
        isUnreachable: true,
      })),
    replaceNetworkNode(index, nodeId) {
      const { clickedNodeIds, graph, standLink } = get();
      if (clickedNodeIds[index] === undefined) return;
      const moved = movedStandLink(standLink, { graph, clickedNodeIds, index, nodeId });
      dragTo(clickedNodeIds.with(index, nodeId), moved);
    },
    insertViaNode(anchorIndex, nodeId) {
      const { clickedNodeIds } = get();
      if (clickedNodeIds[anchorIndex] === undefined) return;
      dragTo(clickedNodeIds.toSpliced(anchorIndex + 1, 0, nodeId));
    },
    removeViaNode(index) {
      const { clickedNodeIds } = get();
      if (index <= 0 || index >= clickedNodeIds.length - 1) return;
      set({ ...routeBy(clickedNodeIds.toSpliced(index, 1)), autoRouteResult: null });
    },

    undo() {
      const { history, clickedNodeIds, removeLastNetworkNode, removeLastWaypoint } = get();
      const before = history.at(-1);
      if (isFreehand(get())) removeLastWaypoint();
      else if (before) set({ ...before, history: history.slice(0, -1), isUnreachable: false });
      else if (clickedNodeIds.length <= 2) set(NO_ROUTE);
      else {
        removeLastNetworkNode();
        set({ history: [] });
      }
    },
    restoreRoute: ({ direction, anchorNodeIds, nodeIds, runway, source, isDrawn, standLink }) =>
      set(({ graph }) => ({
        ...NO_NODES,
        mode: 'network',
        direction,
        clickedNodeIds: anchorNodeIds,
        networkNodeIds: nodeIds,
        autoRouteResult: graph && nodeIds.length >= 2 ? summarizeTaxiRoute(graph, nodeIds) : null,
        selectedRunway: runway,
        source,
        isDrawn: isDrawn ?? false,
        standLink: standLink ?? NO_STAND_LINK,
      })),

    removeLastWaypoint: () => set(({ waypoints }) => ({ waypoints: waypoints.slice(0, -1) })),
    removeLastNetworkNode() {
      const { clickedNodeIds, standLink } = get();
      if (clickedNodeIds.length === 0) return;
      const anchorIds = clickedNodeIds.slice(0, -1);
      const from = anchorIds.length > 0 ? standLink.from : null;
      set({ ...routeBy(anchorIds, { from, to: null }), selectedRunway: null });
    },
    clearRoute: () => set(emptied),
    deactivate: () => set({ ...NO_ROUTE, activeTaxiIcao: null, clickModeEnabled: false }),
    setClickModeEnabled: (clickModeEnabled) => set({ clickModeEnabled }),
  };
});

/** Without a taxi network there is no other way to draw a route. */
export const isFreehand = ({ mode, graph }: Pick<TaxiRouteFields, 'mode' | 'graph'>): boolean =>
  mode === 'freehand' || graph === null;

/** Every click on the map is then a point of the route, also on a stand. */
export const isDrawingFreehand = ({ activeTaxiIcao, mode }: TaxiRouteFields): boolean =>
  activeTaxiIcao !== null && mode === 'freehand';

/** An empty route is no step to go back to. */
function pushRouteHistory(state: TaxiRouteFields): readonly RouteSnapshot[] {
  if (state.networkNodeIds.length === 0) return state.history;
  const { clickedNodeIds, networkNodeIds, autoRouteResult, selectedRunway } = state;
  const { source, isDrawn, standLink } = state;
  const snapshot = {
    clickedNodeIds,
    networkNodeIds,
    autoRouteResult,
    selectedRunway,
    source,
    isDrawn,
    standLink,
  };
  return [...state.history, snapshot].slice(-MAX_UNDO_STEPS);
}

interface MovedAnchor {
  graph: TaxiGraph | null;
  clickedNodeIds: readonly number[];
  index: number;
  nodeId: number;
}

/** An end of the route that moves keeps its way to the stand only if it still lies on it. */
export function movedStandLink(
  { from, to }: StandLink,
  { graph, clickedNodeIds, index, nodeId }: MovedAnchor,
): StandLink {
  const isTouched = (point: StandLink['from']) =>
    point !== null &&
    graph !== null &&
    standLinkTouchesNode(graph, point.longitude, point.latitude, nodeId);
  return {
    from: index > 0 || isTouched(from) ? from : null,
    to: index < clickedNodeIds.length - 1 || isTouched(to) ? to : null,
  };
}
