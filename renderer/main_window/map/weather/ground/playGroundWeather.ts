import { addCanvasOverMap, emptyCanvas, removeCanvas } from '@app/map/addCanvasOverMap';
import { isFollowMove } from '@app/map/aircraft/createFollowCamera';
import { greatCircleNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { createWeatherScene } from './createWeatherScene';
import type { GroundWeather } from './groundWeather';

const MIN_ZOOM = 12;
/** Further away, a report says nothing of the weather. */
const REACH_NM = 10;
const FRAME_MS = 1000 / 60;
/** Screens are never quite on time. */
const EARLY_MS = 2;
const MAX_STEP_S = 0.05;

/**
 * Plays the weather over the airport while the map shows it and rests, or follows an aircraft. Answers
 * how to stop.
 */
export function playGroundWeather(
  map: MapLibreMap,
  weather: GroundWeather,
  airport: Position,
): () => void {
  // Each goes right above the map, and so under the one before: the veil lies lowest.
  const [effects, veil] = [addCanvasOverMap(map), addCanvasOverMap(map)];
  let drawScene: ReturnType<typeof createWeatherScene> | null = null;
  let isMoving = map.isMoving();
  let frame = 0;
  let drawnAtMs = 0;

  const isShown = (): boolean => {
    const { lat, lng } = map.getCenter();
    return (
      !isMoving &&
      !document.hidden &&
      map.getZoom() >= MIN_ZOOM &&
      greatCircleNm(airport, { latitude: lat, longitude: lng }) <= REACH_NM
    );
  };

  const draw = (timeMs: number) => {
    frame = 0;
    if (!drawScene || !isShown()) {
      stop();
      return;
    }
    frame = requestAnimationFrame(draw);
    const elapsedMs = timeMs - drawnAtMs;
    if (elapsedMs < FRAME_MS - EARLY_MS) return;
    const stepS = drawnAtMs === 0 ? 1 / 60 : Math.min(elapsedMs / 1000, MAX_STEP_S);
    drawnAtMs = timeMs;
    const view = { bearing: map.getBearing(), zoom: map.getZoom() };
    if (effects && veil) drawScene(effects, veil, view, stepS, timeMs);
  };

  function stop(): void {
    cancelAnimationFrame(frame);
    frame = 0;
    drawScene = null;
    for (const context of [effects, veil]) if (context) emptyCanvas(context);
  }

  /** With what fits into the view as it is now. */
  function restart(): void {
    stop();
    if (!isShown()) return;
    const { clientWidth: width, clientHeight: height } = map.getContainer();
    const size = { width, height };
    for (const context of [effects, veil]) if (context) Object.assign(context.canvas, size);
    drawScene = createWeatherScene(weather, size);
    drawnAtMs = 0;
    frame = requestAnimationFrame(draw);
  }

  restart();
  const subscriptions = [
    map.on('movestart', (event) => {
      if (isFollowMove(event)) return;
      isMoving = true;
      stop();
    }),
    map.on('moveend', (event) => {
      isMoving = false;
      if (!drawScene || !isFollowMove(event)) restart();
    }),
    map.on('resize', restart),
  ];
  document.addEventListener('visibilitychange', restart);
  return () => {
    stop();
    for (const subscription of subscriptions) subscription.unsubscribe();
    document.removeEventListener('visibilitychange', restart);
    for (const context of [effects, veil]) if (context) removeCanvas(context);
  };
}
