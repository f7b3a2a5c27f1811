import type { StandHover } from '@app/stores/useStandHoverStore';
import type { GateProperties } from '../stands/gateFeatures';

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
