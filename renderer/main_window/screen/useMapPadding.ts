import type { MapRef } from '@app/map/mapRef';
import { type RefObject, useEffect, useRef } from 'react';
import {
  computeMapPadding,
  DOCK_GAP,
  type DockRect,
  type DockSide,
  dockReach,
  type MapPadding,
} from './mapPadding';
import { setRootVariable } from './setRootVariable';

const DOCK_SIDES: readonly string[] = ['top', 'bottom', 'left', 'right'] satisfies DockSide[];
const EASE_DURATION_MS = 300;

interface MapPaddingInput {
  mapRef: MapRef;
  rootRef: RefObject<HTMLElement | null>;
  /** Answers true when it has already moved the camera for the new padding. */
  onChange: (padding: MapPadding) => boolean;
}

/**
 * Keeps the map's camera, and the panels that lie between docks, clear of whatever covers the map.
 * Docks tell what they cover by their `data-map-dock` attributes.
 */
export function useMapPadding({ mapRef, rootRef, onChange }: MapPaddingInput): void {
  const onChangeRef = useRef(onChange);
  onChangeRef.current = onChange;

  useEffect(() => {
    const root = rootRef.current;
    if (!root) return;
    let applied: MapPadding | null = null;
    let watchedProfile: HTMLElement | null = null;
    let endWaiting: (() => void) | null = null;
    const sizes = new ResizeObserver(() => recompute());

    const recompute = () => {
      const map = mapRef.current;
      if (!map || !root.isConnected) return;
      const profile = root.querySelector<HTMLElement>('[data-map-dock="bottom"][data-map-profile]');
      if (profile !== watchedProfile) {
        if (watchedProfile) sizes.unobserve(watchedProfile);
        if (profile) sizes.observe(profile);
        watchedProfile = profile;
      }
      const rootRect = root.getBoundingClientRect();
      const docks = findDocks(root);
      placePanels(root, rootRect, docks, profile);

      if (map.isMoving()) {
        waitForMoveEnd();
        return;
      }
      const padding = computeMapPadding(rootRect, docks);
      if (applied && isSamePadding(padding, applied)) return;
      const previous = applied;
      applied = padding;
      map.setPadding(padding);
      const cameraMoved = onChangeRef.current(padding);
      if (!previous || cameraMoved) return;
      map.setPadding(previous);
      map.easeTo({ padding, duration: EASE_DURATION_MS });
    };

    const waitForMoveEnd = () => {
      const map = mapRef.current;
      if (endWaiting || !map) return;
      let task: ReturnType<typeof setTimeout> | undefined;
      const moved = () => {
        // The handlers of the same event may start another move: look again after them.
        task = setTimeout(() => {
          endWaiting = null;
          recompute();
        });
      };
      map.once('moveend', moved);
      endWaiting = () => {
        map.off('moveend', moved);
        clearTimeout(task);
      };
    };

    const changes = new MutationObserver(recompute);
    changes.observe(root, {
      subtree: true,
      childList: true,
      attributes: true,
      attributeFilter: [
        'class',
        'style',
        'data-map-dock',
        'data-map-profile-inset',
        'data-map-profile',
      ],
    });
    sizes.observe(root);
    const topDock = root.querySelector('[data-map-dock="top"]');
    if (topDock) sizes.observe(topDock);
    root.addEventListener('transitionend', recompute);
    recompute();
    return () => {
      changes.disconnect();
      sizes.disconnect();
      root.removeEventListener('transitionend', recompute);
      endWaiting?.();
    };
  }, [mapRef, rootRef]);
}

interface Dock extends DockRect {
  boundsProfile: boolean;
}

function findDocks(root: HTMLElement): Dock[] {
  return [...root.querySelectorAll<HTMLElement>('[data-map-dock]')]
    .filter((element) => DOCK_SIDES.includes(element.dataset.mapDock ?? ''))
    .map((element) => ({
      side: element.dataset.mapDock as DockSide,
      rect: element.getBoundingClientRect(),
      boundsProfile: element.dataset.mapProfileInset !== undefined,
    }));
}

function placePanels(
  root: HTMLElement,
  rootRect: DOMRectReadOnly,
  docks: Dock[],
  profile: HTMLElement | null,
): void {
  for (const side of ['left', 'right'] as const) {
    const reaches = docks
      .filter((dock) => dock.boundsProfile && dock.side === side)
      .map((dock) => dockReach(rootRect, dock));
    const extent = Math.max(0, ...reaches);
    setRootVariable(root, `--map-profile-${side}`, extent > 0 ? `${extent + DOCK_GAP}px` : '');
  }
  const profileHeight = profile?.getBoundingClientRect().height;
  setRootVariable(
    root,
    '--map-replay-bottom',
    profileHeight === undefined ? '' : `calc(${profileHeight}px + 1.75rem)`,
  );
}

function isSamePadding(one: MapPadding, other: MapPadding): boolean {
  return (Object.keys(one) as DockSide[]).every(
    (side) => Math.round(one[side]) === Math.round(other[side]),
  );
}
