import { createGlide } from '@app/map/aircraft/glide';
import type { Pose } from '@app/map/aircraft/looksStill';
import { headingDelta, interpolateHeading, longitudeDelta } from '@common/geo/angles';
import { clamp } from '@common/math/clamp';
import { type Map as MapLibreMap, Marker } from 'maplibre-gl';
import { ownshipMarkerElement } from './ownshipMarkerElement';
import { MAX_STRIP_MAP_ZOOM, type StripMapKind } from './stripMapKinds';

/** What the map shows of the earth. */
interface View extends Pose {
  zoom: number;
}

/** The simulator tells of ten positions a second, sometimes of fewer. */
const GLIDE_MS = { min: 50, max: 250 };
/** Sixty pictures a second are enough. */
const MIN_FRAME_MS = 1000 / 60 - 1;
const ZOOM_MS = 150;
const ZOOM_PER_PX = 1 / 300;

/** What the eye takes for standing still; on a map that turns, more than this is seen as jerks. */
const STILL = { px: 0.1, deg: 0.05, zoom: 0.001 };
const TILE_PX = 512;

export type AircraftView = ReturnType<typeof createAircraftView>;

/** Keeps the map over the aircraft, evenly from each of its positions to the next. */
export function createAircraftView(map: MapLibreMap, kind: StripMapKind) {
  const { isHeadingUp, lookAhead, minZoom } = kind;
  const marker = new Marker({ element: ownshipMarkerElement(), rotationAlignment: 'viewport' });
  let pose: Pose | null = null;
  let poseAt = 0;
  let { zoom } = kind;

  const glide = createGlide<View>({
    between: viewBetween,
    looksSame: looksSameView,
    minFrameMs: MIN_FRAME_MS,
    draw({ latitude, longitude, headingDeg, zoom }) {
      const place: [number, number] = [longitude, latitude];
      marker.setRotation(isHeadingUp ? 0 : headingDeg).setLngLat(place);
      map.jumpTo({
        center: place,
        bearing: isHeadingUp ? headingDeg : 0,
        zoom,
        padding: { top: map.getContainer().clientHeight * lookAhead },
      });
      if (!marker.getElement().isConnected) marker.addTo(map);
    },
  });

  // The map's own zooming would end with every step of the aircraft.
  const zoomByWheel = (event: WheelEvent) => {
    event.preventDefault();
    zoom = clamp(zoom - event.deltaY * ZOOM_PER_PX, minZoom, MAX_STRIP_MAP_ZOOM);
    if (pose) glide.moveTo({ ...pose, zoom }, ZOOM_MS);
    else map.jumpTo({ zoom });
  };
  const container = map.getContainer();
  container.addEventListener('wheel', zoomByWheel, { passive: false });

  return {
    moveTo(next: Pose): void {
      const now = performance.now();
      const durationMs = pose ? clamp(now - poseAt, GLIDE_MS.min, GLIDE_MS.max) : 0;
      pose = next;
      poseAt = now;
      glide.moveTo({ ...next, zoom }, durationMs);
    },
    remove(): void {
      container.removeEventListener('wheel', zoomByWheel);
      glide.stop();
      marker.remove();
    },
  };
}

const viewBetween = (from: View, to: View, share: number): View => ({
  latitude: from.latitude + share * (to.latitude - from.latitude),
  longitude: from.longitude + share * longitudeDelta(from.longitude, to.longitude),
  headingDeg: interpolateHeading(from.headingDeg, to.headingDeg, share),
  zoom: from.zoom + share * (to.zoom - from.zoom),
});

function looksSameView(one: View, other: View): boolean {
  const pxPerDegree = (TILE_PX * 2 ** other.zoom) / 360;
  const movedDeg = Math.hypot(
    other.latitude - one.latitude,
    longitudeDelta(one.longitude, other.longitude),
  );
  return (
    movedDeg * pxPerDegree < STILL.px &&
    Math.abs(headingDelta(one.headingDeg, other.headingDeg)) < STILL.deg &&
    Math.abs(other.zoom - one.zoom) < STILL.zoom
  );
}
