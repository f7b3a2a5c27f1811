import { type FlightStripGuidance, NO_GUIDANCE } from '@common/app/flightStrip';
import { create } from 'zustand';

interface TaxiGuidanceState extends FlightStripGuidance {
  setRoutes: (routes: FlightStripGuidance) => void;
}

/** The taxi routes that the pilot is guided along, one for each direction. */
export const useTaxiGuidanceStore = create<TaxiGuidanceState>()((set) => ({
  ...NO_GUIDANCE,
  setRoutes: ({ departure, arrival }) => set({ departure, arrival }),
}));
