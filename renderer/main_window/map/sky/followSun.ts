import { GLOBE_MAX_ZOOM } from '@app/map/basemap/globeProjection';
import { forEachStyle, isStyleReady } from '@app/map/layers/styleReady';
import { headingDelta } from '@common/geo/angles';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { lightHillshade, showSky } from './earthSky';
import { skyAt } from './skyColors';
import { globeLight, hillshadeLight, mapLight } from './sunLight';
import { type SunPosition, sunPosition } from './sunPosition';
import { useSolarClockStore } from './useSolarClockStore';

/** By how much the sun moves before anybody sees a difference in the sky. */
const SEEN_ALTITUDE_DEG = 0.25;
const SEEN_AZIMUTH_DEG = 1;

/**
 * Draws light, sky and the shades of the mountains as the sun has them over the middle of the map:
 * whenever that or the clock has moved. Answers how to stop.
 */
export function followSun(map: MapLibreMap): () => void {
  let lightKey = '';
  let shownSun: SunPosition | null = null;
  let hillshadeDirection = 315;

  const update = () => {
    if (!isStyleReady(map)) return;
    const { timeMs, subsolar } = useSolarClockStore.getState();
    const sun = sunPosition(timeMs, map.getCenter());
    const colors = skyAt(sun.altitude);

    const isGlobe = map.getZoom() <= GLOBE_MAX_ZOOM;
    const light = isGlobe ? globeLight(subsolar) : mapLight(sun, colors);
    const key = [isGlobe, ...light.position.map((value) => value.toFixed(1))].join();
    if (key !== lightKey) map.setLight(light);
    lightKey = key;

    if (shownSun && looksSame(shownSun, sun)) return;
    shownSun = sun;
    showSky(map, colors);
    const slopes = hillshadeLight(sun, hillshadeDirection);
    lightHillshade(map, slopes);
    hillshadeDirection = slopes.direction;
  };

  const stopStyles = forEachStyle(map, () => {
    // A new base map brings its own light.
    lightKey = '';
    shownSun = null;
    update();
  });
  const moves = map.on('moveend', update);
  const stopClock = useSolarClockStore.subscribe((clock, before) => {
    if (clock.timeMs !== before.timeMs) update();
  });
  return () => {
    stopStyles();
    moves.unsubscribe();
    stopClock();
  };
}

const looksSame = (one: SunPosition, other: SunPosition) =>
  Math.abs(one.altitude - other.altitude) < SEEN_ALTITUDE_DEG &&
  Math.abs(headingDelta(one.azimuth, other.azimuth)) < SEEN_AZIMUTH_DEG;
