import type { DistanceUnit } from '@common/settings/units';
import type { Map as MapLibreMap, ScaleControl, Unit } from 'maplibre-gl';

export const SCALE_BAR_PX = 200;

const METRES_PER_NM = 1852;
const UNITS: Record<DistanceUnit, Unit> = { nm: 'nautical', mi: 'imperial', km: 'metric' };

/** Nobody reads 0.05 nautical miles: the short ones are told in feet, which the imperial scale has. */
const scaleUnit = (unit: DistanceUnit, barMetres: number): Unit =>
  unit === 'nm' && barMetres < METRES_PER_NM / 2 ? 'imperial' : UNITS[unit];

/** Keeps the scale bar to the pilot's unit while the map zooms. Answers how to stop. */
export function keepScaleUnit(
  map: MapLibreMap,
  scaleBar: ScaleControl,
  unit: DistanceUnit,
): () => void {
  let shown: Unit | null = null;
  const update = () => {
    const y = map.getContainer().clientHeight / 2;
    const barMetres = map.unproject([0, y]).distanceTo(map.unproject([SCALE_BAR_PX, y]));
    const next = scaleUnit(unit, barMetres);
    if (next === shown) return;
    shown = next;
    scaleBar.setUnit(next);
  };
  update();
  const moving = map.on('move', update);
  return () => moving.unsubscribe();
}
