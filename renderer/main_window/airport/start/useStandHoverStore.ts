import type { StandCode } from '@common/airports/airport';
import { create } from 'zustand';
import type { StandOperation } from '../stands/standOperations';

/** The stand under the pointer, and where on the map the pointer is. */
export interface StandHover {
  x: number;
  y: number;
  name: string;
  locationType: string;
  operation: StandOperation;
  widthCode?: StandCode;
  /** ICAO designators. */
  airlines: string[];
}

interface StandHoverState {
  hover: StandHover | null;
  setHover: (hover: StandHover | null) => void;
}

export const useStandHoverStore = create<StandHoverState>()((set) => ({
  hover: null,
  setHover: (hover) => set({ hover }),
}));
