import { useMemo } from 'react';
import { useRouteTerrain } from './useRouteTerrain';
import { type LegSafeAltitudes, legSafeAltitudes } from './verticalProfile';

/** How high the plan on the map has to be flown, leg by leg and as a whole; null until that is known. */
export function useSafeAltitudes(): LegSafeAltitudes | null {
  const { terrain } = useRouteTerrain();
  return useMemo(() => {
    if (!terrain) return null;
    const { maxElevationPerLegFt, incompleteLegs } = terrain;
    return legSafeAltitudes(
      maxElevationPerLegFt.map((elevationFt, leg) => (incompleteLegs[leg] ? null : elevationFt)),
    );
  }, [terrain]);
}
