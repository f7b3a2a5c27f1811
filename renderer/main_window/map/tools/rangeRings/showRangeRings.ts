/*
 * Draws range rings around a centre, animates their growth and lets them be dragged to another
 * flight time. The current time lives in a variable that dragging and `setHours` both change, and
 * each change redraws the features of one shared source. Ticks and labels start out invisible and
 * come up when the rings reach full size. A drag is reported to the caller when the ring is
 * dropped, not while it moves. The caller has to call `remove` to stop the animation and the
 * dragging and to clear the layers.
 */
import { CLASS_COLORS } from '@app/map/aircraftClassStyle';
import type { BaseStyleKind } from '@app/map/basemap/baseStyleKind';
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { placeLayer } from '@app/map/layers/placeLayer';
import { removeLayers } from '@app/map/layers/removeLayers';
import { setGeoJsonSource } from '@app/map/layers/sources';
import { makeDraggable } from '@app/map/tools/makeDraggable';
import { greatCircleNm } from '@common/geo/greatCircle';
import { AIRCRAFT_CLASSES, type AircraftClass } from '@common/settings/aircraftClasses';
import type { AddLayerObject, ExpressionSpecification, Map as MapLibreMap } from 'maplibre-gl';
import { hoursToReach, type RangeRings, ringFeatures } from './ringFeatures';

const SOURCE = 'range-rings-source';
const HITBOX = 'range-rings-hitbox';

const GROWTH_MS = 450;
const FIRST_SCALE = 0.2;
/**
 * The glow and line layers start with these values, and setLook puts them back when the pointer
 * leaves.
 */
const AT_REST = { glow: 0, width: 1.2, opacity: 0.5 };
const UNDER_POINTER = { glow: 0.4, width: 2, opacity: 0.8 };
const LABEL_OPACITY = 0.8;
const TICK_OPACITY = 0.35;

interface RingLook {
  colors: Record<AircraftClass, string>;
  halo: string;
}

const ON_DARK: RingLook = { colors: CLASS_COLORS, halo: 'rgba(0, 0, 0, 0.8)' };
const ON_LIGHT: RingLook = {
  colors: { jet: '#0369a1', turboprop: '#92400e', prop: '#047857' },
  halo: 'rgba(255, 255, 255, 0.9)',
};
const LOOKS: Record<BaseStyleKind, RingLook> = {
  dark: ON_DARK,
  satellite: ON_DARK,
  light: ON_LIGHT,
  custom: ON_LIGHT,
};

function layers(theme: BaseStyleKind): AddLayerObject[] {
  const { colors, halo } = LOOKS[theme];
  // Looks up the colour by the class that each feature carries, so one layer serves the rings of
  // all classes.
  const color: ExpressionSpecification = ['get', ['get', 'aircraftClass'], ['literal', colors]];
  return [
    {
      id: 'range-rings-glow',
      type: 'line',
      source: SOURCE,
      filter: ['!', ['has', 'tick']],
      paint: {
        'line-color': color,
        'line-width': 8,
        'line-opacity': AT_REST.glow,
        'line-blur': 6,
      },
    },
    {
      id: 'range-rings-line',
      type: 'line',
      source: SOURCE,
      filter: ['!', ['has', 'tick']],
      paint: {
        'line-color': color,
        'line-width': AT_REST.width,
        'line-opacity': AT_REST.opacity,
        'line-dasharray': [6, 4],
      },
    },
    {
      id: 'range-rings-ticks',
      type: 'line',
      source: SOURCE,
      filter: ['has', 'tick'],
      paint: {
        'line-color': color,
        'line-width': ['case', ['get', 'cardinal'], 1.6, 1],
        'line-opacity': 0,
      },
    },
    {
      id: HITBOX,
      type: 'line',
      source: SOURCE,
      filter: ['!', ['has', 'tick']],
      paint: { 'line-width': 20, 'line-opacity': 0 },
    },
    {
      id: 'range-rings-labels',
      type: 'symbol',
      source: SOURCE,
      filter: ['!', ['has', 'tick']],
      layout: {
        'symbol-placement': 'line',
        'symbol-spacing': 400,
        'text-field': ['get', 'label'],
        'text-font': mapFontStack('regular'),
        'text-size': 11,
        'text-letter-spacing': 0.05,
      },
      paint: {
        'text-color': color,
        'text-halo-color': halo,
        'text-halo-width': 1.5,
        'text-opacity': 0,
      },
    },
  ];
}

/**
 * The theme changes colours but no ids, so any theme will do here.
 */
const LAYER_IDS = layers('dark').map(({ id }) => id);

/** Draws the rings, which grow out of their centre, and lets the pilot drag them to another time. */
export function showRangeRings(
  map: MapLibreMap,
  rings: RangeRings,
  theme: BaseStyleKind,
  onHoursChange: (hours: number) => void,
) {
  // Split from `rings`, whose own hours stay at the first value. Drawing has to use this one.
  let { hours } = rings;
  let growth = 0;
  const draw = (scale: number) =>
    setGeoJsonSource(map, SOURCE, {
      type: 'FeatureCollection',
      features: ringFeatures({ ...rings, hours }, scale),
    });

  // Ends the growth at once, so a drag or a new time during the animation isn't overdrawn by a
  // later, smaller frame.
  function showWhole(): void {
    cancelAnimationFrame(growth);
    // Setting paint on layers that have gone would fail, so nothing happens once the source is
    // gone.
    if (!map.getSource(SOURCE)) return;
    // A scale of exactly 1 is what makes ringFeatures add the ticks.
    draw(1);
    map.setPaintProperty('range-rings-labels', 'text-opacity', LABEL_OPACITY);
    map.setPaintProperty('range-rings-ticks', 'line-opacity', TICK_OPACITY);
  }

  function grow(): void {
    const startedAt = performance.now();
    const step = (now: number) => {
      const elapsed = (now - startedAt) / GROWTH_MS;
      if (elapsed >= 1) return showWhole();
      if (!map.getSource(SOURCE)) return;
      // Fast at first, then slowing down: at half the time the scale is 0.2 + 0.8 * 0.875 = 0.9. A
      // frame's timestamp can lie before `startedAt`, hence the lower bound of 0.
      draw(FIRST_SCALE + (1 - FIRST_SCALE) * (1 - (1 - Math.max(0, elapsed)) ** 3));
      growth = requestAnimationFrame(step);
    };
    growth = requestAnimationFrame(step);
  }

  function setLook({ glow, width, opacity }: typeof AT_REST): void {
    // The pointer may leave after the layers have gone.
    if (!map.getLayer(HITBOX)) return;
    map.setPaintProperty('range-rings-glow', 'line-opacity', glow);
    map.setPaintProperty('range-rings-line', 'line-width', width);
    map.setPaintProperty('range-rings-line', 'line-opacity', opacity);
  }

  // The source has to exist before the layers that read it, and the layers before showWhole sets
  // their paint.
  draw(FIRST_SCALE);
  for (const layer of layers(theme)) placeLayer(map, layer);
  if (matchMedia('(prefers-reduced-motion: reduce)').matches) showWhole();
  else grow();

  /** The ring in the pilot's hand, which stays under the pointer. */
  let held: AircraftClass | undefined;
  const stopDragging = makeDraggable(map, HITBOX, {
    cursor: 'ew-resize',
    onHover: (isOver) => setLook(isOver ? UNDER_POINTER : AT_REST),
    // The property is untyped, so it is matched against the known classes. Without a match the
    // moves that follow do nothing.
    onStart({ properties }) {
      held = AIRCRAFT_CLASSES.find((one) => one === properties.aircraftClass);
    },
    onMove({ lngLat }) {
      if (!held) return;
      const pointer = { latitude: lngLat.lat, longitude: lngLat.lng };
      // The time moves in quarters of an hour and not below half an hour. At 400 kt, 530 nm are
      // 1.325 hours, which become 1.25 and a ring of 500 nm. The other rings follow, as they share
      // the time.
      hours = hoursToReach(held, greatCircleNm(rings.center, pointer));
      showWhole();
    },
    onDrop: () => onHoursChange(hours),
  });

  return {
    setHours(changed: number): void {
      // A time that comes back unchanged after a drop causes no redraw and doesn't cut the growth
      // short.
      if (changed === hours) return;
      hours = changed;
      showWhole();
    },
    remove(): void {
      cancelAnimationFrame(growth);
      stopDragging();
      removeLayers(map, LAYER_IDS, SOURCE);
    },
  };
}
