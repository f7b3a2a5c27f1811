import type { Map as MapLibreMap } from 'maplibre-gl';
import { looksStill, type Pose } from './looksStill';

/** Marks the moves that follow the aircraft. */
const FOLLOW_MOVE = { isFollowing: true };
/** Marks the program's other moves for the aircraft's sake. */
export const AIRCRAFT_MOVE = { isForAircraft: true };

/** Whether an event of the map comes from a move that follows an aircraft. */
export const isFollowMove = (event: object): boolean => 'isFollowing' in event;

/** A change of the panels or of the zoom leaves the middle of the map nearly where it was. */
const ELSEWHERE_PX = 20;

/** By map, whoever has its wheel zoom around the middle. */
const wheelHolders = new WeakMap<MapLibreMap, symbol>();

/**
 * Keeps the map over an aircraft until the pilot goes somewhere else: with its nose up, or with north
 * up once the pilot has asked for that.
 */
export function createFollowCamera(map: MapLibreMap, onLeave: () => void) {
  // On its way to the aircraft or to another zoom, the map is left alone until it is there.
  let isUnderWay = map.isZooming();
  let isByWheel = false;
  let isNorthUp = false;
  let middle = map.getCenter();
  const self = Symbol('camera');
  const subscriptions = [
    map.on('movestart', (event) => {
      isUnderWay = !isFollowMove(event);
      // The map names no event for a wheel that has only been turned by single steps so far.
      isByWheel = map.scrollZoom.isZooming();
    }),
    map.on('moveend', (event) => {
      isUnderWay = false;
      const before = middle;
      middle = map.getCenter();
      // Zooming by hand is around the pointer.
      const isByHand = event.originalEvent || isByWheel;
      if (isByHand || isFollowMove(event) || 'isForAircraft' in event) return;
      if (map.project(before).dist(map.project(middle)) > ELSEWHERE_PX) onLeave();
    }),
    map.on('rotatestart', ({ originalEvent }) => {
      // Of all ways to turn the map by hand, only the button that turns it north is a click.
      isNorthUp ||= originalEvent?.type === 'click';
    }),
    map.on('dragstart', ({ originalEvent }) => {
      // Two fingers zoom, and never quite without moving the map.
      const fingers =
        originalEvent && 'touches' in originalEvent ? originalEvent.touches.length : 1;
      if (fingers === 1) onLeave();
    }),
  ];
  const bearingFor = (headingDeg: number) => (isNorthUp ? 0 : headingDeg);

  /** While the map is over the aircraft, the wheel zooms around that, and else around the pointer. */
  function holdWheel(isHeld: boolean): void {
    if (isHeld === (wheelHolders.get(map) === self)) return;
    if (isHeld) wheelHolders.set(map, self);
    else wheelHolders.delete(map);
    // Only what is switched on anew takes other options.
    map.scrollZoom.disable();
    map.scrollZoom.enable(isHeld ? { around: 'center' } : undefined);
  }

  return {
    holdWheel,
    /** How the map lies over an aircraft with this heading. */
    bearingFor,
    follow({ longitude, latitude, headingDeg }: Pose, durationMs: number): void {
      const { lat, lng } = map.getCenter();
      const shown = { latitude: lat, longitude: lng, headingDeg: map.getBearing() };
      const bearing = bearingFor(headingDeg);
      if (isUnderWay || looksStill(map, shown, { longitude, latitude, headingDeg: bearing }))
        return;
      const motion = { duration: durationMs, easing: (share: number) => share, essential: true };
      map.easeTo({ center: [longitude, latitude], bearing, ...motion }, FOLLOW_MOVE);
    },
    stop(): void {
      holdWheel(false);
      for (const subscription of subscriptions) subscription.unsubscribe();
    },
  };
}
