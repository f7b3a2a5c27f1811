import { create } from 'zustand';

interface TaxiRouteState {
  /** The airport whose taxi routes are being planned. */
  activeTaxiIcao: string | null;
  setActiveAirport: (icao: string) => void;
  deactivate: () => void;
}

export const useTaxiRouteStore = create<TaxiRouteState>()((set) => ({
  activeTaxiIcao: null,
  setActiveAirport: (icao) => set({ activeTaxiIcao: icao.toUpperCase() }),
  deactivate: () => set({ activeTaxiIcao: null }),
}));

/** While taxi routes are planned, clicks on the map belong to them. */
export const useTaxiModeActive = (): boolean =>
  useTaxiRouteStore((state) => state.activeTaxiIcao !== null);
