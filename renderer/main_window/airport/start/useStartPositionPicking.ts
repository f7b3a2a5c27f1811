import { forEachStyle } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useAppStore } from '@app/stores/useAppStore';
import { useEffect } from 'react';
import { attachStartPicking } from './attachStartPicking';
import { toggleStart } from './startActions';
import { markPlace, startFeature } from './startMarks';
import { useStandHoverStore } from './useStandHoverStore';

/** Lets stands, runway ends and helipads be picked on the map as the start position. */
export function useStartPositionPicking(): void {
  const map = useMap();
  const airport = useAppStore((state) => state.selectedAirportData);
  const start = useAppStore((state) => state.startPosition);
  const onStandHover = useStandHoverStore((state) => state.setHover);

  useEffect(
    () => attachStartPicking(map, { onPick: toggleStart, onStandHover }),
    [map, onStandHover],
  );
  // Nothing is left under the pointer when the airport goes.
  useEffect(() => (airport ? () => onStandHover(null) : undefined), [airport, onStandHover]);

  useEffect(() => {
    const feature = startFeature(start, airport);
    if (!feature) return;
    const stopMarking = forEachStyle(map, () => markPlace(map, feature, { selected: true }));
    return () => {
      stopMarking();
      markPlace(map, feature, { selected: false });
    };
  }, [map, start, airport]);
}
