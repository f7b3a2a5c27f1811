import { oncePerObject } from '@common/collections/oncePerObject';
import type { RouteTerrain } from './sampleRouteTerrain';
import { useRouteTerrain } from './useRouteTerrain';
import { type LegSafeAltitudes, legSafeAltitudes } from './verticalProfile';

export const safeAltitudes = oncePerObject(
  ({ maxElevationPerLegFt, incompleteLegs }: RouteTerrain): LegSafeAltitudes =>
    legSafeAltitudes(
      maxElevationPerLegFt.map((elevationFt, leg) => (incompleteLegs[leg] ? null : elevationFt)),
    ),
);

/** How high the plan on the map has to be flown, leg by leg and as a whole; null until that is known. */
export function useSafeAltitudes(): LegSafeAltitudes | null {
  const { terrain } = useRouteTerrain();
  return terrain ? safeAltitudes(terrain) : null;
}
