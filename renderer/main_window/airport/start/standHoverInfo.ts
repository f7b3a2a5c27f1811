import type { GateProperties } from '../stands/gateFeatures';
import type { StandHover } from './useStandHoverStore';

/** What the map's feature tells of a stand, for the card beside the pointer. */
export function standHoverInfo(
  { x, y }: { x: number; y: number },
  { name, locationType, operation, widthCode, airlines }: Partial<GateProperties>,
): StandHover {
  return {
    x,
    y,
    name: name ?? '',
    locationType: locationType ?? '',
    operation: operation ?? 'none',
    widthCode,
    airlines: airlines ? airlines.split(',') : [],
  };
}
