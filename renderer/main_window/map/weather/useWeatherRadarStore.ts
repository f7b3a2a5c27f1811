import { create } from 'zustand';

interface WeatherRadarState {
  /** When each frame was taken, in seconds since 1970; none while nothing is loaded. */
  frameTimes: readonly number[];
  frameIndex: number;
  isPlaying: boolean;
  setPlaying: (isPlaying: boolean) => void;
  /** Goes on, or back, and round at the ends. */
  step: (frames: number) => void;
}

/** Which frame of the weather radar the map shows. */
export const useWeatherRadarStore = create<WeatherRadarState>()((set) => ({
  frameTimes: [],
  frameIndex: 0,
  isPlaying: false,
  setPlaying: (isPlaying) => set({ isPlaying }),
  step: (frames) =>
    set(({ frameTimes: { length }, frameIndex }) => ({
      frameIndex: length > 0 ? (frameIndex + frames + length) % length : 0,
    })),
}));
