/*
 * Builds three MapLibre markers for one aircraft, its shadow, its picture and its caption, and
 * returns the functions that drive them. `describe` loads new pictures when the type or category
 * changes and writes the caption, while `moveTo` places and turns the same markers. They start at
 * [0, 0], so `moveTo` has to follow before they stand over the aircraft. `remove` must be called
 * in the end, because the zoom listener and the markers otherwise stay with the map.
 */
import { svgAddress } from '@app/map/layers/svgImage';
import type { OwnshipPosition } from '@app/stores/ownshipPosition';
import { OWNSHIP_STYLE, type OwnshipLook, ownshipPalette } from '@app/stores/settings/ownshipStyle';
import { type Map as MapLibreMap, Marker, type MarkerOptions } from 'maplibre-gl';
import { loadOwnshipImage } from './ownshipImages';
import { ownshipLabel, shadowPosition } from './ownshipView';

const SHADOW_SIZE = 0.9;
const SHADOW_OPACITY = 0.35;
/**
 * Below `from` the label is hidden; from there its letters grow evenly until `full` and then keep
 * their size.
 */
const LABEL_ZOOMS = { from: 7, full: 12 };
const LABEL_GAP_PX = 4;
const LABEL_PX = { from: 10, full: 12 };

/**
 * Aligned to the map, a rotation counts from the map's north even when the map is turned, so a
 * heading can be passed on as it is.
 */
const ON_THE_GROUND: MarkerOptions = { rotationAlignment: 'map', pitchAlignment: 'map' };

/**
 * The own aircraft with its shadow and its label. They lie over the map and not in it, so that they
 * can move sixty times a second without the map being drawn anew.
 */
export function createOwnshipMarker(map: MapLibreMap, look: OwnshipLook) {
  const size = OWNSHIP_STYLE.sizes[look.size];
  const palette = ownshipPalette(look.color);
  const pictures = {
    shadow: createPicture(SHADOW_SIZE * size),
    aircraft: createPicture(size),
  };
  const label = createLabel(palette.accent, size);
  const addMarker = (element: HTMLElement, options: MarkerOptions) =>
    new Marker({ element, subpixelPositioning: true, opacityWhenCovered: 0, ...options })
      .setLngLat([0, 0])
      .addTo(map);
  // Markers lie over each other in the order they are added, so the shadow has to come first.
  const shadow = addMarker(pictures.shadow, { ...ON_THE_GROUND, opacity: SHADOW_OPACITY });
  const aircraft = addMarker(pictures.aircraft, ON_THE_GROUND);
  const caption = addMarker(label.element, { anchor: 'left' });

  let picturedType = '';
  async function showPictures(position: OwnshipPosition): Promise<void> {
    const type = `${position.icaoType} ${position.aircraftCategory}`;
    if (type === picturedType) return;
    // Noted before the loading, so that further calls for the same type don't load it again
    // meanwhile.
    picturedType = type;
    const [aircraftSvg, shadowSvg] = await Promise.all([
      loadOwnshipImage(position, palette),
      loadOwnshipImage(position, OWNSHIP_STYLE.shadow),
    ]);
    // Another type may have been asked for during the loading; the older pictures must not replace
    // the newer ones.
    if (type !== picturedType) return;
    pictures.aircraft.src = svgAddress(aircraftSvg);
    pictures.shadow.src = svgAddress(shadowSvg);
  }

  const fitLabel = () => {
    // Zoom 9.5 gives a share of 0.5 and letters of 11 px; zoom 6 gives a negative share and hides
    // the label.
    const share = (map.getZoom() - LABEL_ZOOMS.from) / (LABEL_ZOOMS.full - LABEL_ZOOMS.from);
    label.element.hidden = share < 0;
    label.element.style.fontSize = `${LABEL_PX.from + Math.min(share, 1) * (LABEL_PX.full - LABEL_PX.from)}px`;
  };
  // The event comes only with a change of zoom, so the first size is set here.
  fitLabel();
  map.on('zoom', fitLabel);

  return {
    /** Shows which aircraft it is and how it flies; where it is comes with `moveTo`. */
    describe(position: OwnshipPosition): void {
      void showPictures(position);
      label.write(ownshipLabel(position));
    },
    moveTo(position: OwnshipPosition): void {
      const { longitude, latitude, heading } = position;
      aircraft.setRotation(heading).setLngLat([longitude, latitude]);
      caption.setLngLat([longitude, latitude]);
      // Null when the cues are switched off as well as when the aircraft is too low.
      const shadowAt = look.altitudeCues ? shadowPosition(position) : null;
      pictures.shadow.hidden = !shadowAt;
      if (shadowAt) shadow.setRotation(heading).setLngLat(shadowAt);
    },
    /** What is drawn may hold no more. */
    setStale(isStale: boolean): void {
      for (const element of [pictures.aircraft, label.element]) {
        element.style.filter = isStale ? 'grayscale(1) brightness(1.5) opacity(0.75)' : '';
      }
    },
    remove(): void {
      map.off('zoom', fitLabel);
      for (const marker of [shadow, aircraft, caption]) marker.remove();
    },
  };
}

function createPicture(size: number): HTMLImageElement {
  const picture = new Image(size, size);
  picture.alt = '';
  picture.className = 'pointer-events-none';
  return picture;
}

function createLabel(color: string, aircraftPx: number) {
  const element = document.createElement('div');
  const plate = document.createElement('div');
  const lines = [document.createElement('div'), document.createElement('div')];
  element.className = 'pointer-events-none';
  // The caption is anchored by its left edge at the aircraft's centre, so the padding clears half
  // the picture: 24 px for one of 40 px.
  element.style.paddingLeft = `${aircraftPx / 2 + LABEL_GAP_PX}px`;
  // Aprons and light maps would swallow the letters.
  plate.className =
    'rounded-sm px-1 py-0.5 whitespace-pre font-semibold tabular-nums leading-tight *:last:text-[0.85em]';
  plate.style.cssText = `color: ${color}; background: rgb(0 0 0 / 80%);`;
  plate.append(...lines);
  element.append(plate);
  return {
    element,
    write(texts: string[]): void {
      for (const [index, line] of lines.entries()) {
        const text = texts[index] ?? '';
        // Even the same text would be laid out anew.
        if (line.textContent !== text) line.textContent = text;
      }
    },
  };
}
