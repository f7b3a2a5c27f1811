/*
 * Turns a briefing's weights into text or numbers in the pilot's unit, with pounds as the step
 * between. A weight that isn't a finite number comes out as MISSING in text and as null in
 * figures.
 */
import { kgToLbs } from '@app/units/convert';
import { useUnits } from '@app/units/useUnits';
import { useMemo } from 'react';
import { MISSING, type OfpValue, ofpNumber } from './ofpValues';

export type OfpWeightFormatter = ReturnType<typeof useOfpWeightFormatter>;

/** The pilot's units, with two formatters for a briefing's weights, which are in its own unit. */
export function useOfpWeightFormatter(ofpUnit: string) {
  const units = useUnits();
  return useMemo(() => {
    const toPounds = (value: OfpValue): number | null => {
      const weight = ofpNumber(value);
      if (!Number.isFinite(weight)) return null;
      // Any unit but "kgs" is taken as pounds and passes unchanged: 1000 stays 1000, where 1000
      // "kgs" becomes about 2205.
      return ofpUnit === 'kgs' ? kgToLbs(weight) : weight;
    };
    return {
      ...units,
      ofpWeight: (value: OfpValue): string => {
        const pounds = toPounds(value);
        return pounds === null ? MISSING : units.weightExact(pounds);
      },
      /** In the pilot's unit. */
      ofpWeightF: (value: OfpValue): number | null => {
        const pounds = toPounds(value);
        return pounds === null ? null : units.weightF(pounds);
      },
    };
  }, [units, ofpUnit]);
}
