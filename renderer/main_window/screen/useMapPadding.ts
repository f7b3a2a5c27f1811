import { useAirportActions } from '@app/airport/airportActions';
import { afterMove } from '@app/map/afterMove';
import { isFollowMove } from '@app/map/aircraft/createFollowCamera';
import { reframeIfUntouched } from '@app/map/keepFramed';
import { useMap } from '@app/map/MapContext';
import { pageRect } from '@app/ui/pagePixels';
import {
  concernsDocks,
  type Dock,
  findCornerPanels,
  findDocks,
  holdsDock,
  screenOf,
} from '@app/ui/panels/docks';
import { setRootVariable } from '@app/ui/panels/setRootVariable';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { useEffect } from 'react';
import { shallow } from 'zustand/shallow';
import { computeMapPadding, DOCK_GAP, dockReach, type MapPadding, MIN_CARD_PX } from './mapPadding';
import { putBack, standBesidePanels } from './standBesidePanels';

const EASE_DURATION_MS = 300;
/** For a strip that grows by a line, the map does not move under the pointer. */
const MIN_CHANGE_PX = 32;
/** In less, as beside the planner on a phone, panels can't be read, and may overlap docks instead. */
const MIN_ROOM_PX = 160;
const NO_PADDING: MapPadding = { top: 0, bottom: 0, left: 0, right: 0 };

/** Keeps the map's camera, and the panels that lie between docks, clear of whatever covers the map. */
export function useMapPadding(): void {
  const map = useMap();
  const { framePendingAirport } = useAirportActions();
  useEffect(
    () => padMap(map, () => framePendingAirport() || reframeIfUntouched(map)),
    [map, framePendingAirport],
  );
}

/**
 * Calls `moveCamera` after each change of the padding; it answers true when it has already moved the
 * camera for the new one. Answers how to stop.
 */
export function padMap(map: MapLibreMap, moveCamera: () => boolean): () => void {
  const root = screenOf(map);
  if (!root) return () => undefined;
  let applied: MapPadding | null = null;
  let watched: Element[] = [];
  let stopWaiting: (() => void) | null = null;
  let isFollowing = false;
  let frame = 0;

  function recompute(): void {
    if (!root?.isConnected) return;
    const docks = findDocks(root);
    const rootRect = pageRect(root);
    watchSizes([root, ...findCornerPanels(root), ...docks.map(({ element }) => element)]);
    const startsAt = () => root.style.getPropertyValue('--map-profile-left');
    const startedAt = startsAt();
    placePanels(root, rootRect, docks);
    // They begin beside the full planner now, and not both there and beside the small one.
    if (startsAt() !== startedAt) putBack(root);
    // The flight strip arranges itself a frame after its room has changed.
    nextFrame(() => nextFrame(() => standBesidePanels(root)));
    const padding = computeMapPadding(rootRect, docks);
    if (!map.isMoving()) apply(padding);
    // A map that follows the aircraft never rests; its next move goes on from there.
    else if (isFollowing) setAtOnce(padding);
    else stopWaiting ??= afterMove(map, recomputeAfterMove);
  }

  function nextFrame(act: () => void): void {
    cancelAnimationFrame(frame);
    frame = requestAnimationFrame(act);
  }

  function recomputeAfterMove(): void {
    stopWaiting = null;
    applied = { ...NO_PADDING, ...map.getPadding() };
    recompute();
  }

  function apply(padding: MapPadding): void {
    if (applied && isSamePadding(padding, applied)) return;
    const previous = applied;
    applied = padding;
    map.setPadding(padding);
    const hasMoved = moveCamera();
    if (!previous || hasMoved) return;
    map.setPadding(previous);
    map.easeTo({ padding, duration: EASE_DURATION_MS });
    // Another move may cut this one short.
    stopWaiting ??= afterMove(map, recomputeAfterMove);
  }

  function setAtOnce(padding: MapPadding): void {
    if (applied && isSamePadding(padding, applied)) return;
    applied = padding;
    map.setPadding(padding);
  }

  function watchSizes(elements: Element[]): void {
    if (shallow(elements, watched)) return;
    watched = elements;
    sizes.disconnect();
    for (const element of elements) sizes.observe(element);
  }

  const moves = map.on('movestart', (event) => {
    isFollowing = isFollowMove(event);
  });
  const sizes = new ResizeObserver(recompute);
  const changes = new MutationObserver((records) => {
    if (records.some(concernsDocks)) recompute();
  });
  changes.observe(root, {
    subtree: true,
    childList: true,
    attributeFilter: [
      'class',
      'style',
      'data-map-dock',
      'data-map-profile-inset',
      'data-map-profile',
    ],
  });
  const handleMotionEnd = ({ target }: Event) => {
    if (holdsDock(target)) recompute();
  };
  root.addEventListener('transitionend', handleMotionEnd);
  root.addEventListener('animationend', handleMotionEnd);
  recompute();
  return () => {
    cancelAnimationFrame(frame);
    moves.unsubscribe();
    sizes.disconnect();
    changes.disconnect();
    root.removeEventListener('transitionend', handleMotionEnd);
    root.removeEventListener('animationend', handleMotionEnd);
    stopWaiting?.();
  };
}

/** Tells the panels between the docks, by variables of the screen's style, how much room they have. */
function placePanels(root: HTMLElement, rootRect: DOMRectReadOnly, docks: Dock[]): void {
  const extentOn = (side: Dock['side'], bounds: Dock[]) =>
    Math.max(
      0,
      ...bounds.filter((dock) => dock.side === side).map((dock) => dockReach(rootRect, dock)),
    );
  const bounds = docks.filter((dock) => dock.boundsProfile);
  const left = extentOn('left', bounds);
  const right = extentOn('right', bounds);
  const leaveRoom = (name: string, extent: number, hasRoom: boolean) =>
    setRootVariable(root, name, hasRoom && extent > 0 ? `${extent + DOCK_GAP}px` : '');
  const hasRoom = rootRect.width - left - right >= MIN_ROOM_PX;
  leaveRoom('--map-profile-left', left, hasRoom);
  leaveRoom('--map-profile-right', right, hasRoom);
  // The profile goes under the summary of a briefing, and the report of a landing beside it.
  const cardLeft = extentOn('left', docks);
  leaveRoom('--map-card-left', cardLeft, rootRect.width - cardLeft - right >= MIN_CARD_PX);
  const profile = docks.find((dock) => dock.isProfile && dock.side === 'bottom');
  setRootVariable(
    root,
    '--map-replay-bottom',
    profile ? `calc(${profile.rect.height}px + 1.75rem)` : '',
  );
}

function isSamePadding(one: MapPadding, other: MapPadding): boolean {
  const sides = Object.keys(one) as (keyof MapPadding)[];
  return sides.every((side) => Math.abs(one[side] - other[side]) < MIN_CHANGE_PX);
}
