/*
 * Puts a ring with a draggable handle around the start pin to set its heading. The MapLibre marker
 * keeps the element on the pin, while `place` moves the line, handle and label inside it whenever
 * the map or the heading changes. A press on the handle adds listeners to the document, which
 * report the heading as it turns and once more on release. The heading is kept here from then on
 * and not read from the pin again.
 */
import { ignoreNextClick } from '@app/map/tools/ignoreNextClick';
import { pointIn } from '@app/ui/pagePixels';
import { threeDigits } from '@app/units/formatCourse';
import { type Map as MapLibreMap, Marker } from 'maplibre-gl';
import { angleOfHeading, headingTowards } from './headingOnScreen';
import type { StartPin } from './startPinLayer';

interface HeadingHandlers {
  onTurn: (heading: number) => void;
  /** The pilot has let go. */
  onTurned: (heading: number) => void;
}

const SIZE = 76;
const CENTER = SIZE / 2;
const RING_RADIUS = 28;
/**
 * More than half of SIZE, which is 38, so the label lies outside the element's box.
 */
const LABEL_RADIUS = 48;

const MARKUP = `
<svg class="overflow-visible fill-none stroke-success" width="${SIZE}" height="${SIZE}">
  <circle class="opacity-50" cx="${CENTER}" cy="${CENTER}" r="${RING_RADIUS}" stroke-dasharray="4 6"/>
  <line class="opacity-70" x1="${CENTER}" y1="${CENTER}" stroke-dasharray="3 3"/>
  <circle data-handle r="5" stroke-width="1.5"
    class="pointer-events-auto in-[.maplibregl-marker-covered]:pointer-events-none cursor-grab fill-success stroke-popover data-held:cursor-grabbing data-held:[r:7px]"/>
</svg>
<div class="absolute -translate-x-1/2 -translate-y-1/2 rounded-sm bg-popover/90 px-1 font-mono text-2xs font-bold whitespace-nowrap text-success"></div>`;

/** The ring around the start pin with the handle that turns it. It turns with the map. */
export function createHeadingHandle(
  map: MapLibreMap,
  pin: StartPin,
  { onTurn, onTurned }: HeadingHandlers,
) {
  const element = document.createElement('div');
  element.className = 'pointer-events-none';
  element.innerHTML = MARKUP;
  element.style.cssText = `width: ${SIZE}px; height: ${SIZE}px;`;
  const line = element.querySelector('line');
  const handle = element.querySelector<SVGCircleElement>('[data-handle]');
  const label = element.querySelector('div');
  const marker = new Marker({ element, opacityWhenCovered: 0 })
    .setLngLat([pin.longitude, pin.latitude])
    .addTo(map);
  let { heading } = pin;

  function place(): void {
    // Depends on how the map is turned, so it can't be kept from one move to the next.
    const angle = angleOfHeading(map, pin, heading);
    // Angle 0 is up and grows clockwise: with radius 28 it gives (38, 10), and a quarter turn
    // gives (66, 38).
    const at = (radius: number) => ({
      x: CENTER + radius * Math.sin(angle),
      y: CENTER - radius * Math.cos(angle),
    });
    const grip = at(RING_RADIUS);
    line?.setAttribute('x2', `${grip.x}`);
    line?.setAttribute('y2', `${grip.y}`);
    handle?.setAttribute('cx', `${grip.x}`);
    handle?.setAttribute('cy', `${grip.y}`);
    if (!label) return;
    // A negative radius lands across the centre, so the label keeps clear of the handle: with the
    // handle on top it sits at (38, 86).
    const opposite = at(-LABEL_RADIUS);
    label.style.left = `${opposite.x}px`;
    label.style.top = `${opposite.y}px`;
    label.textContent = `HDG ${threeDigits(heading)}`;
  }

  function turn(event: MouseEvent): void {
    heading = headingTowards(map, pin, pointIn(map.getCanvas(), event));
    place();
    onTurn(heading);
  }

  function grab(event: MouseEvent): void {
    // The map would move, and the page would select text.
    event.stopPropagation();
    event.preventDefault();
    // Other buttons turn nothing, but by now they can't move the map either.
    if (event.button !== 0) return;
    // Letting go ends in a click, which isn't meant for the map.
    ignoreNextClick(map);
    handle?.toggleAttribute('data-held', true);
    map.getCanvas().style.cursor = 'grabbing';
    // On the document, so that turning goes on when the pointer leaves the small handle or the
    // map.
    document.addEventListener('mousemove', turn);
    document.addEventListener('mouseup', letGo, { once: true });
  }

  // Also runs on removal, when perhaps nothing is held. Taking off listeners that were never added
  // does nothing.
  function stopTurning(): void {
    handle?.removeAttribute('data-held');
    map.getCanvas().style.cursor = '';
    document.removeEventListener('mousemove', turn);
    document.removeEventListener('mouseup', letGo);
  }

  // A press without any movement still reports the heading, unchanged.
  function letGo(): void {
    stopTurning();
    onTurned(heading);
  }

  place();
  handle?.addEventListener('mousedown', grab);
  map.on('move', place);
  return {
    setShown(isShown: boolean): void {
      // Placing goes on while hidden, so the handle is right when it shows again.
      element.hidden = !isShown;
    },
    remove(): void {
      // Removal in the middle of a turn drops the document's listeners without calling `onTurned`.
      stopTurning();
      map.off('move', place);
      marker.remove();
    },
  };
}
