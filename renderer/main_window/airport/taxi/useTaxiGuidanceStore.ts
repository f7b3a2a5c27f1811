import {
  type FlightStripGuidance,
  type GuidanceRoute,
  NO_GUIDANCE,
  type TaxiDirection,
} from '@common/app/flightStrip';
import { create } from 'zustand';

interface TaxiGuidanceState extends FlightStripGuidance {
  /** Replaces the route of the same direction. */
  setRoute: (route: GuidanceRoute) => void;
  clearRoute: (direction: TaxiDirection) => void;
  setGoing: (going: TaxiDirection) => void;
  /** Where the aircraft is going stays, unless it is told. */
  setRoutes: (routes: Omit<FlightStripGuidance, 'going'> & Partial<FlightStripGuidance>) => void;
}

/** The taxi routes that the pilot is guided along, one for each direction. */
export const useTaxiGuidanceStore = create<TaxiGuidanceState>()((set) => ({
  ...NO_GUIDANCE,
  setRoute: (route) => set({ [route.direction]: route }),
  clearRoute: (direction) => set({ [direction]: null }),
  setGoing: (going) => set({ going }),
  setRoutes: ({ departure, arrival, going }) =>
    set({ departure, arrival, ...(going && { going }) }),
}));
