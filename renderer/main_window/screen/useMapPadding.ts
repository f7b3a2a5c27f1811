import type { MapRef } from '@app/map/mapRef';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { type RefObject, useEffect, useEffectEvent } from 'react';
import { shallow } from 'zustand/shallow';
import { concernsDocks, type Dock, findDocks, holdsDock } from './docks';
import { computeMapPadding, DOCK_GAP, dockReach, type MapPadding } from './mapPadding';
import { setRootVariable } from './setRootVariable';

const EASE_DURATION_MS = 300;

interface MapPaddingInput {
  mapRef: MapRef;
  rootRef: RefObject<HTMLElement | null>;
  /** Answers true when it has already moved the camera for the new padding. */
  onChange: (padding: MapPadding) => boolean;
}

/** Keeps the map's camera, and the panels that lie between docks, clear of whatever covers the map. */
export function useMapPadding({ mapRef, rootRef, onChange }: MapPaddingInput): void {
  const moveCamera = useEffectEvent(onChange);

  useEffect(() => {
    const root = rootRef.current;
    if (!root) return;
    let applied: MapPadding | null = null;
    let watched: Element[] = [];
    let stopWaiting: (() => void) | null = null;

    function recompute(): void {
      const map = mapRef.current;
      if (!map || !root?.isConnected) return;
      const docks = findDocks(root);
      const rootRect = root.getBoundingClientRect();
      watchSizes([root, ...docks.map(({ element }) => element)]);
      placePanels(root, rootRect, docks);
      if (map.isMoving()) stopWaiting ??= afterMove(map, recomputeAfterMove);
      else apply(map, computeMapPadding(rootRect, docks));
    }

    function recomputeAfterMove(): void {
      stopWaiting = null;
      recompute();
    }

    function apply(map: MapLibreMap, padding: MapPadding): void {
      if (applied && isSamePadding(padding, applied)) return;
      const previous = applied;
      applied = padding;
      map.setPadding(padding);
      const hasMoved = moveCamera(padding);
      if (!previous || hasMoved) return;
      map.setPadding(previous);
      map.easeTo({ padding, duration: EASE_DURATION_MS });
    }

    function watchSizes(elements: Element[]): void {
      if (shallow(elements, watched)) return;
      watched = elements;
      sizes.disconnect();
      for (const element of elements) sizes.observe(element);
    }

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
      sizes.disconnect();
      changes.disconnect();
      root.removeEventListener('transitionend', handleMotionEnd);
      root.removeEventListener('animationend', handleMotionEnd);
      stopWaiting?.();
    };
  }, [mapRef, rootRef]);
}

/** Tells the panels between the docks, by variables of the screen's style, how much room they have. */
function placePanels(root: HTMLElement, rootRect: DOMRectReadOnly, docks: Dock[]): void {
  for (const side of ['left', 'right'] as const) {
    const bounds = docks.filter((dock) => dock.boundsProfile && dock.side === side);
    const extent = Math.max(0, ...bounds.map((dock) => dockReach(rootRect, dock)));
    setRootVariable(root, `--map-profile-${side}`, extent > 0 ? `${extent + DOCK_GAP}px` : '');
  }
  const profile = docks.find((dock) => dock.isProfile && dock.side === 'bottom');
  setRootVariable(
    root,
    '--map-replay-bottom',
    profile ? `calc(${profile.rect.height}px + 1.75rem)` : '',
  );
}

/** Calls back once a move and its handlers, which may start another, are done. */
function afterMove(map: MapLibreMap, callBack: () => void): () => void {
  let task: ReturnType<typeof setTimeout> | undefined;
  const handleEnd = () => {
    task = setTimeout(callBack);
  };
  void map.once('moveend', handleEnd);
  return () => {
    map.off('moveend', handleEnd);
    clearTimeout(task);
  };
}

function isSamePadding(one: MapPadding, other: MapPadding): boolean {
  const sides = Object.keys(one) as (keyof MapPadding)[];
  return sides.every((side) => Math.round(one[side]) === Math.round(other[side]));
}
