import { vatsimMetarQuery } from '@app/map/weather/useVatsimMetar';
import { queryClient } from '@app/queries/queryClient';
import { afterEach, expect, test } from 'vitest';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { readPlanFacts } from './readPlanFacts';

afterEach(() => queryClient.clear());

test('the last report of a service that fell silent tells no wind once it is old', () => {
  const wind = { degrees: 80, speed: 12 };
  const windAfter = (minutes: number) => {
    const report = { issuedMs: Date.now() - minutes * 60_000, parsed: { wind } };
    queryClient.setQueryData<unknown>(vatsimMetarQuery('EDDB').queryKey, report);
    const departure = { icao: 'EDDB', name: 'Berlin', latitude: 52.4, longitude: 13.5 };
    return readPlanFacts({ ...usePlanBuilderStore.getState(), departure }).departure.wind;
  };
  expect(windAfter(89)).toEqual(wind);
  expect(windAfter(91)).toBeNull();
});
