/*
 * Renders one label for each leg of the measured line, and gives the last one the total.
 */
import { useMeasureStore } from '@app/stores/useMeasureStore';
import { useMemo } from 'react';
import { MeasureLegLabel } from './measure/MeasureLegLabel';
import { measureLegs } from './measure/measureLeg';

/** The courses and distances along the measured line. */
export function MeasureLabels() {
  // A draft takes precedence over the stored line, so the labels follow a change in progress.
  const line = useMeasureStore((state) => state.draft ?? state.line);
  const isPlacing = useMeasureStore((state) => state.placing);
  const legs = useMemo(() => (line ? measureLegs(line) : []), [line]);
  const totalNm = legs.reduce((total, { distanceNm }) => total + distanceNm, 0);

  return legs.map((leg, index) => {
    // Legs of 3 and 4 put a total of 7 on the second label. A single leg gets null, as its total
    // would repeat its own distance.
    const isLast = index === legs.length - 1;
    return (
      <MeasureLegLabel
        // biome-ignore lint/suspicious/noArrayIndexKey: a leg is the one between two points
        key={index}
        leg={leg}
        isMoving={isPlacing && isLast}
        totalNm={isLast && legs.length > 1 ? totalNm : null}
        canClear={isLast && !isPlacing}
      />
    );
  });
}
