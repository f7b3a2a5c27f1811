import { rendererLogger } from '@app/logging/rendererLogger';
import { keepValid } from '@common/feeds/keepValid';
import { MAP_SERVICES } from '@common/settings/mapStyles';
import { z } from 'zod';

const frame = z.object({
  /** When the picture was taken, in seconds since 1970. */
  time: z.number(),
  path: z.string().startsWith('/'),
});
export type RadarFrame = z.infer<typeof frame>;

/** The service may leave out either list, but not both. */
const frames = keepValid(frame, (dropped) =>
  rendererLogger.weather.warn('Radar frames left out:', dropped),
).default([]);
const indexSchema = z.object({
  host: z.url({ protocol: /^https$/ }),
  radar: z
    .object({ past: frames, nowcast: frames })
    .refine(({ past, nowcast }) => past.length + nowcast.length > 0, 'no frames'),
});

export interface RadarIndex {
  host: string;
  /** The oldest first; what is expected to come follows what was seen. */
  frames: RadarFrame[];
  /** The place of the latest that was seen. */
  latestIndex: number;
}

const TIMEOUT_MS = 15_000;

/** What the radar service has to show; null when it doesn't say. */
export async function fetchRadarIndex(signal: AbortSignal): Promise<RadarIndex | null> {
  const response = await fetch(`${MAP_SERVICES.weatherRadar}/public/weather-maps.json`, {
    signal: AbortSignal.any([signal, AbortSignal.timeout(TIMEOUT_MS)]),
  }).catch((error) => {
    if (!signal.aborted) rendererLogger.weather.warn('RainViewer unreachable:', error);
    return null;
  });
  if (!response) return null;
  if (!response.ok) {
    rendererLogger.weather.warn(`RainViewer answered HTTP ${response.status}`);
    return null;
  }
  try {
    const { host, radar } = indexSchema.parse(await response.json());
    return {
      host,
      frames: [...radar.past, ...radar.nowcast],
      latestIndex: Math.max(0, radar.past.length - 1),
    };
  } catch (error) {
    if (!signal.aborted) rendererLogger.weather.error('Failed to fetch RainViewer data:', error);
    return null;
  }
}
