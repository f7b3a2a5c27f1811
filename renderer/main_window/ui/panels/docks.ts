import { pageRect } from '@app/ui/pagePixels';
import type { Map as MapLibreMap } from 'maplibre-gl';

export type DockSide = 'top' | 'bottom' | 'left' | 'right';

export interface DockRect {
  side: DockSide;
  rect: DOMRectReadOnly;
}

const DOCK = '[data-map-dock]';
const SIDES: readonly string[] = ['top', 'bottom', 'left', 'right'] satisfies DockSide[];

/** An element that covers an edge of the map, as its attributes declare. */
export interface Dock extends DockRect {
  element: Element;
  isProfile: boolean;
  /** The profile strip keeps clear of it. */
  boundsProfile: boolean;
}

/** The element that the map fills, and over which everything else stands. */
export const screenOf = (map: MapLibreMap): HTMLElement | null => map.getContainer().parentElement;

export function findDocks(root: Element): Dock[] {
  return [...root.querySelectorAll<HTMLElement>(DOCK)]
    .filter(({ dataset }) => SIDES.includes(dataset.mapDock ?? ''))
    .map((element) => ({
      element,
      side: element.dataset.mapDock as DockSide,
      rect: pageRect(element),
      isProfile: element.dataset.mapProfile !== undefined,
      boundsProfile: element.dataset.mapProfileInset !== undefined,
    }));
}

/** What stands in the map's lower left corner, above the profile, and covers no edge. */
export const findCornerPanels = (root: Element): HTMLElement[] => [
  ...root.querySelectorAll<HTMLElement>('[data-map-dock="corner"]'),
];

/**
 * Whether a change of the page may have moved a dock. Most don't: markers, popups and tooltips move
 * all the time, and what happens inside a dock shows in its size.
 */
export function concernsDocks(change: MutationRecord): boolean {
  const { type, attributeName, target, addedNodes, removedNodes } = change;
  if (type === 'childList') return [...addedNodes, ...removedNodes].some(holdsDock);
  return attributeName?.startsWith('data-') || holdsDock(target);
}

export function holdsDock(node: unknown): boolean {
  return node instanceof Element && (node.matches(DOCK) || node.querySelector(DOCK) !== null);
}
