/*
 * Draws the replayed aircraft as an arrow in a MapLibre marker. A caller's `moveTo` goes to the
 * glide, which works out places in between with `positionBetween` and passes them to `draw`, which
 * turns and moves the marker. `remove` ends both the glide and the marker.
 */
import { createGlide } from '@app/map/aircraft/glide';
import { type Map as MapLibreMap, Marker } from 'maplibre-gl';
import { positionBetween, type ReplayPosition } from './replayPosition';

const SIZE_PX = 26;
const ARROW = `
  <svg width="${SIZE_PX}" height="${SIZE_PX}" viewBox="-20 -20 40 40">
    <path d="M0-15 11 13 0 7-11 13z" fill="#fbbf24" stroke="rgb(15 23 42 / 90%)" stroke-width="3"
      stroke-linejoin="round" paint-order="stroke"/>
  </svg>`;

/** The replayed aircraft. Like the own one it lies over the map, which need not be drawn anew. */
export function createReplayMarker(map: MapLibreMap, at: ReplayPosition) {
  const element = document.createElement('div');
  element.className = 'pointer-events-none';
  element.innerHTML = ARROW;
  const marker = new Marker({
    element,
    rotationAlignment: 'map',
    pitchAlignment: 'map',
    subpixelPositioning: true,
    opacityWhenCovered: 0,
  });
  const draw = ({ longitude, latitude, headingDeg }: ReplayPosition) => {
    marker.setRotation(headingDeg).setLngLat([longitude, latitude]);
  };
  const glide = createGlide<ReplayPosition>({
    between: positionBetween,
    // Altitude and groundspeed are left out, because `draw` uses neither.
    looksSame: (one, other) =>
      one.latitude === other.latitude &&
      one.longitude === other.longitude &&
      one.headingDeg === other.headingDeg,
    draw,
  });
  // A marker needs a place before it is added to a map.
  draw(at);
  marker.addTo(map);
  return {
    moveTo: glide.moveTo,
    remove(): void {
      glide.stop();
      marker.remove();
    },
  };
}
