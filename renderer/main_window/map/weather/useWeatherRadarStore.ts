import { create } from 'zustand';

interface WeatherRadarState {
  /** When each frame was taken, in seconds since 1970; none while nothing is loaded. */
  frameTimes: readonly number[];
  frameIndex: number;
  isPlaying: boolean;
  /** What the map still shows is another frame, or none. */
  isLoading: boolean;
  /** It plays, but no other frame has come yet. */
  isWaiting: boolean;
  setPlaying: (isPlaying: boolean) => void;
  /** Stops playing, and goes on or back, round at the ends. */
  step: (frames: number) => void;
}

/** Which frame of the weather radar the map shows. */
export const useWeatherRadarStore = create<WeatherRadarState>()((set) => ({
  frameTimes: [],
  frameIndex: 0,
  isPlaying: false,
  isLoading: false,
  isWaiting: false,
  setPlaying: (isPlaying) => set({ isPlaying, isWaiting: false }),
  step: (frames) =>
    set(({ frameTimes: { length }, frameIndex }) => ({
      isPlaying: false,
      isWaiting: false,
      frameIndex: length > 0 ? (frameIndex + frames + length) % length : 0,
    })),
}));
