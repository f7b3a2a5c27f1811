import { forEachStyle } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useEffect } from 'react';
import { showDaySky } from './earthSky';
import { fillHorizonGap } from './fillHorizonGap';
import { followSun } from './followSun';

/** Lights the earth and its sky as the sun does at the app clock's time, or as on one fine day. */
export function useSunLighting(): void {
  const map = useMap();
  useEffect(() => fillHorizonGap(map), [map]);

  const isDynamic = useSettingsStore((state) => state.graphics.dynamicSky);
  useEffect(
    () => (isDynamic ? followSun(map) : forEachStyle(map, () => showDaySky(map))),
    [map, isDynamic],
  );
}
