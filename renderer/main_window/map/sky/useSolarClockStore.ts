import type { ClockReading } from '@app/time/simClock';
import { create } from 'zustand';
import { type SubsolarPoint, subsolarPoint } from './subsolarPoint';

interface SolarClockState extends Omit<ClockReading, 'isStale'> {
  /** Where the sun stands overhead at `timeMs`. */
  subsolar: SubsolarPoint;
  /** A time that is being looked at; the clock waits meanwhile. */
  previewMs: number | null;
  setClock: (timeMs: number, source: ClockReading['source']) => void;
  /** Null ends the preview, whose time stays until the clock is set again. */
  setPreview: (previewMs: number | null) => void;
}

const sunAt = (timeMs: number) => ({ timeMs, subsolar: subsolarPoint(timeMs) });

/** The time for which the map draws sun, sky and night. */
export const useSolarClockStore = create<SolarClockState>()((set) => ({
  ...sunAt(Date.now()),
  source: 'system',
  previewMs: null,
  setClock: (timeMs, source) => set({ ...sunAt(timeMs), source }),
  setPreview: (previewMs) =>
    set(previewMs === null ? { previewMs } : { ...sunAt(previewMs), previewMs }),
}));
