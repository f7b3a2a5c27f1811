/*
 * Holds what the parts of the main window share: the picked airport with its procedure and start
 * position, the dialogs that are open, and the requests that one part leaves for another. A
 * request is a `pending…` field: one action sets it, whoever carries it out reads it from the
 * state, and a clearing action sets it back. The store does none of the requested work itself.
 * Questions to the pilot differ in that they carry a callback, which the store calls with the
 * answer.
 */
import type { AirportData } from '@common/airports/airportData';
import type { AddonTabId, AirportTabId } from '@common/app/appAction';
import type { Procedure } from '@common/nav/procedures';
import type { SettingsTabId } from '@common/settings/settingsTabs';
import { create } from 'zustand';
import { subscribeWithSelector } from 'zustand/middleware';
import type { MapCommand } from './mapCommand';
import type { StartPosition } from './startPosition';

export type LogbookTab = 'flights' | 'launches';

export interface LogbookPanelState {
  open: boolean;
  tab: LogbookTab;
  flightId: string | null;
}

/** A question that the pilot answers before something from outside is taken in. */
export interface ConfirmationRequest {
  kind: 'import-url';
  url: string;
  host: string;
  path: string;
  /**
   * The store calls this once for each question: with the pilot's answer, or with false when
   * another question takes its place.
   */
  resolve: (confirmed: boolean) => void;
}

interface AppStateFields {
  /**
   * In capitals when it comes by way of `requestSelectAirport`; `selectAirport` itself stores the
   * code as given.
   */
  selectedICAO: string | null;
  /**
   * Set and cleared together with `selectedICAO`, so the two are either both null or both of the
   * same pick.
   */
  selectedAirportData: AirportData | null;
  /** The airport comes from a Custom Scenery pack. */
  selectedAirportIsCustom: boolean;
  showSidebar: boolean;
  /** The one drawn on the map. */
  selectedProcedure: Procedure | null;
  /** Where the next flight starts. */
  startPosition: StartPosition | null;

  showSettings: boolean;
  showLaunchDialog: boolean;
  showAddonManager: boolean;
  showShortcuts: boolean;
  windowFullScreen: boolean;
  logbook: LogbookPanelState;
  /**
   * Room for one question only, which is why a new one has to settle the old one first.
   */
  pendingConfirmation: ConfirmationRequest | null;

  // Requests that one part of the screen makes of another. Whoever carries one out clears it first.
  pendingSettingsTab: SettingsTabId | null;
  /**
   * Null opens the add-on manager without asking for a certain tab.
   */
  pendingAddonTab: AddonTabId | null;
  pendingAirportSelectionIcao: string | null;
  /** The airport is to be drawn where the map is, which looks at something in it already. */
  pendingAirportKeepsView: boolean;
  /** Waits until its airport is the selected one. */
  pendingAirportTab: { icao: string; tab: AirportTabId } | null;
  /** Waits until its airport is the selected one. */
  pendingStartRunway: { icao: string; runway: string } | null;
  /** Waits until its airport is the selected one. */
  pendingStartGate: { icao: string; index: number } | null;
  /**
   * Set together with `showLaunchDialog`, but cleared on its own: closing the dialog leaves it
   * standing.
   */
  pendingLaunch: boolean;
  /**
   * Holds a single command, so a second one replaces a first that has not been carried out yet.
   */
  pendingMapCommand: MapCommand | null;
}

interface AppActions {
  selectAirport: (icao: string, data: AirportData, isCustom?: boolean) => void;
  clearAirport: () => void;
  setShowSidebar: (shown: boolean) => void;
  selectProcedure: (procedure: Procedure | null) => void;
  setStartPosition: (position: StartPosition | null) => void;

  setShowSettings: (shown: boolean) => void;
  openSettings: (tab?: SettingsTabId | null) => void;
  clearPendingSettingsTab: () => void;
  setShowLaunchDialog: (shown: boolean) => void;
  setShowShortcuts: (shown: boolean) => void;
  setWindowFullScreen: (fullScreen: boolean) => void;
  openAddonManager: (tab?: AddonTabId | null) => void;
  closeAddonManager: () => void;
  clearPendingAddonTab: () => void;
  /** What is left out stays as it was; a null flight clears the selected one. */
  openLogbook: (tab?: LogbookTab, flightId?: string | null) => void;
  closeLogbook: () => void;
  setLogbookTab: (tab: LogbookTab) => void;
  setLogbookFlight: (flightId: string | null) => void;

  requestSelectAirport: (icao: string, options?: { keepsView?: boolean }) => void;
  clearPendingAirportSelection: () => void;
  requestAirportTab: (icao: string, tab: AirportTabId) => void;
  clearPendingAirportTab: () => void;
  requestStartRunway: (icao: string, runway: string) => void;
  clearPendingStartRunway: () => void;
  requestStartGate: (icao: string, index: number) => void;
  clearPendingStartGate: () => void;
  requestLaunch: () => void;
  clearPendingLaunch: () => void;
  requestMapCommand: (command: MapCommand) => void;
  clearPendingMapCommand: () => void;

  /** A question that is still open is answered with no. */
  requestConfirmation: (request: ConfirmationRequest) => void;
  resolveConfirmation: (confirmed: boolean) => void;
}

export type AppState = AppStateFields & AppActions;

/**
 * Serves both as the start of the store and as what `clearAirport` merges in. The procedure and
 * the start position belong here because they make no sense without their airport.
 */
const NO_AIRPORT = {
  selectedICAO: null,
  selectedAirportData: null,
  selectedAirportIsCustom: false,
  selectedProcedure: null,
  startPosition: null,
};

/** What more than one part of the main window knows of each other. Each start begins afresh. */
export const useAppStore = create<AppState>()(
  subscribeWithSelector((set, get) => ({
    ...NO_AIRPORT,
    showSidebar: true,
    showSettings: false,
    showLaunchDialog: false,
    showAddonManager: false,
    showShortcuts: false,
    windowFullScreen: false,
    logbook: { open: false, tab: 'flights', flightId: null },
    pendingConfirmation: null,
    pendingSettingsTab: null,
    pendingAddonTab: null,
    pendingAirportSelectionIcao: null,
    pendingAirportKeepsView: false,
    pendingAirportTab: null,
    pendingStartRunway: null,
    pendingStartGate: null,
    pendingLaunch: false,
    pendingMapCommand: null,

    // One `set` for all fields, so no subscriber sees the new airport with the old one's procedure
    // or start position. Picking the same airport again clears those two as well.
    selectAirport: (icao, data, isCustom = false) =>
      set({
        selectedICAO: icao,
        selectedAirportData: data,
        selectedAirportIsCustom: isCustom,
        showSidebar: true,
        selectedProcedure: null,
        startPosition: null,
      }),
    // The sidebar and the waiting requests are not part of `NO_AIRPORT` and stay as they are.
    clearAirport: () => set(NO_AIRPORT),
    setShowSidebar: (showSidebar) => set({ showSidebar }),
    selectProcedure: (selectedProcedure) => set({ selectedProcedure }),
    setStartPosition: (startPosition) => set({ startPosition }),

    setShowSettings: (showSettings) => set({ showSettings }),
    // Without a tab the field becomes null, which also drops a tab asked for earlier and not yet
    // opened.
    openSettings: (tab = null) => set({ showSettings: true, pendingSettingsTab: tab }),
    clearPendingSettingsTab: () => set({ pendingSettingsTab: null }),
    setShowLaunchDialog: (showLaunchDialog) => set({ showLaunchDialog }),
    setShowShortcuts: (showShortcuts) => set({ showShortcuts }),
    setWindowFullScreen: (windowFullScreen) => set({ windowFullScreen }),
    openAddonManager: (tab = null) => set({ showAddonManager: true, pendingAddonTab: tab }),
    closeAddonManager: () => set({ showAddonManager: false }),
    clearPendingAddonTab: () => set({ pendingAddonTab: null }),
    // The two arguments treat absence differently. A missing tab keeps the last one by `??`, but
    // for the flight null has a meaning of its own, so only undefined keeps it: after
    // `openLogbook('launches', 'flight-1')`, a bare `openLogbook()` shows that flight again and
    // `openLogbook('flights', null)` shows none.
    openLogbook: (tab, flightId) =>
      set(({ logbook }) => ({
        logbook: {
          open: true,
          tab: tab ?? logbook.tab,
          flightId: flightId === undefined ? logbook.flightId : flightId,
        },
      })),
    // Tab and flight are kept for the next time that the logbook opens.
    closeLogbook: () => set(({ logbook }) => ({ logbook: { ...logbook, open: false } })),
    setLogbookTab: (tab) => set(({ logbook }) => ({ logbook: { ...logbook, tab } })),
    setLogbookFlight: (flightId) => set(({ logbook }) => ({ logbook: { ...logbook, flightId } })),

    // Drops a waiting tab, which may belong to another airport. Who wants an airport and one of
    // its tabs therefore has to call this first and `requestAirportTab` after it. A waiting runway
    // or gate is left alone.
    requestSelectAirport: (icao, { keepsView = false } = {}) =>
      set({
        pendingAirportSelectionIcao: icao.toUpperCase(),
        pendingAirportKeepsView: keepsView,
        pendingAirportTab: null,
      }),
    // `pendingAirportKeepsView` keeps its value, as the next request sets it anew in any case.
    clearPendingAirportSelection: () => set({ pendingAirportSelectionIcao: null }),
    requestAirportTab: (icao, tab) => set({ pendingAirportTab: { icao: icao.toUpperCase(), tab } }),
    clearPendingAirportTab: () => set({ pendingAirportTab: null }),
    // Code and runway are both put in capitals: 'eddb' and '07l' wait as 'EDDB' and '07L'.
    requestStartRunway: (icao, runway) =>
      set({
        pendingStartRunway: { icao: icao.toUpperCase(), runway: runway.toUpperCase() },
      }),
    clearPendingStartRunway: () => set({ pendingStartRunway: null }),
    requestStartGate: (icao, index) =>
      set({ pendingStartGate: { icao: icao.toUpperCase(), index } }),
    clearPendingStartGate: () => set({ pendingStartGate: null }),
    // Opens the dialog in the same step, so the request never waits while the dialog is still
    // closed.
    requestLaunch: () => set({ showLaunchDialog: true, pendingLaunch: true }),
    clearPendingLaunch: () => set({ pendingLaunch: false }),
    requestMapCommand: (pendingMapCommand) => set({ pendingMapCommand }),
    clearPendingMapCommand: () => set({ pendingMapCommand: null }),

    requestConfirmation: (request) => {
      // Without this the earlier question would be overwritten and its asker would never get an
      // answer.
      get().pendingConfirmation?.resolve(false);
      set({ pendingConfirmation: request });
    },
    resolveConfirmation: (confirmed) => {
      // Kept in a constant, since the next line takes the question out of the state.
      const request = get().pendingConfirmation;
      // Cleared before the answer is given: if the callback asks a further question at once,
      // clearing afterwards would wipe that one out.
      set({ pendingConfirmation: null });
      // With no question open, nothing is called.
      request?.resolve(confirmed);
    },
  })),
);
