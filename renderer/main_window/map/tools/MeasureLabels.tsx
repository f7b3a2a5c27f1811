import type { MapRef } from '@app/map/mapRef';

interface MeasureLabelsProps {
  mapRef: MapRef;
}

/** The distances along the measured line. */
export function MeasureLabels(_props: MeasureLabelsProps) {
  return null;
}
