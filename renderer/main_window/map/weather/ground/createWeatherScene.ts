import { degToRad } from '@common/geo/greatCircle';
import { clamp } from '@common/math/clamp';
import { createFog } from './fog';
import { type GroundWeather, hasStreaks } from './groundWeather';
import type { ScreenWind, Size } from './particles';
import { createRain } from './rain';
import { createSnow } from './snow';
import { createWindStreaks } from './windStreaks';

/** How the map lies under the weather. */
interface MapView {
  bearing: number;
  zoom: number;
}

/** In a sixtieth of a second. */
const TRAIL_FADE = 0.09;

/** Wind, rain, snow and fog over a view of the map, as they move from one picture to the next. */
export function createWeatherScene(weather: GroundWeather, size: Size) {
  const { windFromDeg, windKt, precip } = weather;
  const drawStreaks = hasStreaks(weather) ? createWindStreaks(size) : null;
  const drawRain = precip === 'rain' ? createRain(size) : null;
  const drawSnow = precip === 'snow' ? createSnow(size) : null;
  const drawFog = weather.fog > 0 ? createFog(size, weather.fog) : null;

  /** Strokes leave trails on one canvas; the other begins anew each time. */
  return (
    effects: CanvasRenderingContext2D,
    veil: CanvasRenderingContext2D,
    { bearing, zoom }: MapView,
    stepS: number,
    timeMs: number,
  ): void => {
    const towards = degToRad((windFromDeg ?? 0) + 180 - bearing);
    const scale = clamp(2 ** (zoom - 14), 0.5, 2);
    const wind: ScreenWind = {
      east: Math.sin(towards),
      south: -Math.cos(towards),
      pxPerS: (25 + 7 * windKt) * scale,
    };
    veil.clearRect(0, 0, size.width, size.height);
    drawFog?.(veil, wind, (6 + 1.5 * windKt) * stepS);
    drawSnow?.(veil, wind, drawStreaks ? wind.pxPerS * 0.4 : 8 * scale, scale, stepS);

    if (!drawStreaks && !drawRain) return;
    effects.globalCompositeOperation = 'destination-out';
    // On a slow computer trails would grow long enough to hide the ground.
    effects.fillStyle = `rgba(0, 0, 0, ${1 - (1 - TRAIL_FADE) ** (60 * stepS)})`;
    effects.fillRect(0, 0, size.width, size.height);
    effects.globalCompositeOperation = 'source-over';
    const gust = 1 + 0.15 * Math.sin(timeMs / 900);
    drawStreaks?.(effects, wind, gust * stepS);
    drawRain?.(effects, wind, scale, stepS);
  };
}
