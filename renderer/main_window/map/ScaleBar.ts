/*
 * Shows a scale bar whose length stands for a round distance. Each move of the map or change of
 * its projection measures a short stretch at the map's centre, works out how many metres the
 * widest bar would hold, and lets scaleFor pick the longest round distance below that. The bar is
 * then made just as wide as that distance.
 */
import { formatAmount } from '@app/units/amounts';
import { haversineMetres } from '@common/geo/greatCircle';
import type { DistanceUnit } from '@common/settings/units';
import { unitConstants } from '@common/units/unitConstants';
import type { IControl, Map as MapLibreMap, Subscription } from 'maplibre-gl';

/**
 * The widest the bar may get; rounding down makes it shorter.
 */
const MAX_WIDTH_PX = 200;
/** Short enough to lie flat on a globe. */
const SAMPLE_PX = 20;

interface ScaleUnit {
  name: string;
  metres: number;
}

const FEET: ScaleUnit = { name: 'ft', metres: unitConstants.metresPerFoot };
/** The short distances are told in a smaller unit: nobody reads 0.05 nautical miles. */
const UNITS: Record<DistanceUnit, { large: ScaleUnit; small: ScaleUnit; smallBelow: number }> = {
  nm: { large: { name: 'nm', metres: unitConstants.metresPerNm }, small: FEET, smallBelow: 0.5 },
  mi: {
    large: { name: 'mi', metres: unitConstants.metresPerStatuteMile },
    small: FEET,
    smallBelow: 1,
  },
  km: { large: { name: 'km', metres: 1000 }, small: { name: 'm', metres: 1 }, smallBelow: 1 },
};

/**
 * From large to small, because the first one that fits is taken.
 */
const ROUND_NUMBERS = [5, 3, 2, 1];

/** The longest round distance that fits into so many metres, in the pilot's unit. */
export function scaleFor(unit: DistanceUnit, maxMetres: number): { label: string; metres: number } {
  const { large, small, smallBelow } = UNITS[unit];
  // For 900 m in nautical miles, the limit is 0.5 × 1852 = 926 m, so the bar is told in feet.
  const { name, metres } = maxMetres < smallBelow * large.metres ? small : large;
  const most = maxMetres / metres;
  // The power of ten at or below the most that fits. 1500 m are 0.81 nm, so power is 0.1, and 5 ×
  // 0.1 gives 0.5 nm.
  const power = 10 ** Math.floor(Math.log10(most));
  const distance = power * (ROUND_NUMBERS.find((number) => number * power <= most) ?? 1);
  return { label: `${formatAmount(distance, 1)}\u00a0${name}`, metres: distance * metres };
}

/** Tells distances on the map as they are in the middle of what panels leave free of it. */
export class ScaleBar implements IControl {
  #unit: DistanceUnit = 'nm';
  #map: MapLibreMap | null = null;
  #subscriptions: Subscription[] = [];
  readonly #element = document.createElement('div');

  onAdd(map: MapLibreMap): HTMLElement {
    this.#element.className = 'maplibregl-ctrl maplibregl-ctrl-scale';
    this.#map = map;
    this.#subscriptions = [
      map.on('move', this.#update),
      map.on('projectiontransition', this.#update),
    ];
    // A map at rest sends no move, so the first drawing has to be asked for.
    this.#update();
    return this.#element;
  }

  onRemove(): void {
    for (const subscription of this.#subscriptions) subscription.unsubscribe();
    this.#element.remove();
    this.#map = null;
  }

  setUnit(unit: DistanceUnit): void {
    this.#unit = unit;
    this.#update();
  }

  /**
   * An arrow function, so that it keeps its this when the map calls it. Without a map it does
   * nothing, and a unit set early is used from onAdd on.
   */
  readonly #update = (): void => {
    if (!this.#map) return;
    // The centre is projected rather than taken as half the canvas, as padding shifts it on the
    // screen.
    const { x, y } = this.#map.project(this.#map.getCenter());
    const left = this.#map.unproject([x - SAMPLE_PX / 2, y]);
    const right = this.#map.unproject([x + SAMPLE_PX / 2, y]);
    const metresPerPx = haversineMetres(left.lat, left.lng, right.lat, right.lng) / SAMPLE_PX;
    const { label, metres } = scaleFor(this.#unit, MAX_WIDTH_PX * metresPerPx);
    // At 7.5 m per pixel, 200 px hold 1500 m; the bar for 0.5 nm, or 926 m, is about 123 px wide.
    this.#element.style.width = `${metres / metresPerPx}px`;
    if (this.#element.textContent !== label) this.#element.textContent = label;
  };
}
