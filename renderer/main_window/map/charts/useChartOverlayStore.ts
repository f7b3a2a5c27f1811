import { persistOptions } from '@app/stores/persistence';
import { STORAGE_KEYS } from '@app/stores/storageKeys';
import { clamp } from '@common/math/clamp';
import { z } from 'zod';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';

/** A chart that shall lie on the map. */
export interface ChartOverlayRequest {
  /** Address of its PDF, by which it is known. */
  url: string;
  name: string;
  icao: string;
}

/** The download failed, there is no such chart, or the page doesn't say where it lies. */
export type ChartOverlayError = 'network' | 'unavailable' | 'unplaceable';

const opacity = z.number().min(0.1).max(1);
const cardPosition = z.object({ x: z.number(), y: z.number() }).nullable();

interface ChartOverlayState {
  chart: ChartOverlayRequest | null;
  status: 'idle' | 'loading' | 'shown' | 'error';
  /** Why there is no picture of the chart. */
  error: ChartOverlayError | null;
  opacity: z.infer<typeof opacity>;
  /** Where the chart's card was dragged; null is its own place. */
  cardPosition: z.infer<typeof cardPosition>;

  /** Shows the chart, or takes it away when it is the one. */
  toggle: (chart: ChartOverlayRequest) => void;
  hide: () => void;
  retry: () => void;
  // What is told of a chart that isn't wanted any more changes nothing.
  setShown: (url: string) => void;
  setError: (url: string, error: ChartOverlayError) => void;
  setOpacity: (opacity: number) => void;
  setCardPosition: (position: ChartOverlayState['cardPosition']) => void;
}

const HIDDEN = { chart: null, status: 'idle', error: null } as const;
const LOADING = { status: 'loading', error: null } as const;

/** The chart on the map. */
export const useChartOverlayStore = create<ChartOverlayState>()(
  persist(
    (set) => ({
      ...HIDDEN,
      opacity: 0.7,
      cardPosition: null,

      toggle: (chart) =>
        set((state) => (state.chart?.url === chart.url ? HIDDEN : { chart, ...LOADING })),
      hide: () => set(HIDDEN),
      retry: () => set((state) => (state.chart ? LOADING : state)),
      setShown: (url) =>
        set((state) => (state.chart?.url === url ? { status: 'shown', error: null } : state)),
      setError: (url, error) =>
        set((state) => (state.chart?.url === url ? { status: 'error', error } : state)),
      setOpacity: (wanted) => set({ opacity: clamp(wanted, 0.1, 1) }),
      setCardPosition: (position) => set({ cardPosition: position }),
    }),
    persistOptions({
      name: STORAGE_KEYS.chartOverlay,
      version: 1,
      fields: { opacity, cardPosition },
    }),
  ),
);
