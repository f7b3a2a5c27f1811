/*
 * Checks how long a weather report counts, and that asking for the wind replaces one that has
 * grown old. Reports are put straight into the shared query cache, where readPlanFacts finds them,
 * and a stubbed airportAPI answers the request; both are reset after each test.
 */
import { vatsimMetarQuery } from '@app/map/weather/useVatsimMetar';
import { queryClient } from '@app/queries/queryClient';
import { testMetar } from '@app/weather/metar/testMetar';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { ask } from './planQuestions';
import { readPlanFacts } from './readPlanFacts';

const MINUTE_MS = 60_000;
const fetchVatsimMetar = vi.fn();
beforeEach(() => vi.stubGlobal('airportAPI', { fetchVatsimMetar }));
afterEach(() => {
  queryClient.clear();
  vi.unstubAllGlobals();
});

const WIND = { degrees: 80, speed: 12 };
const facts = () => {
  const departure = { icao: 'EDDB', name: 'Berlin', latitude: 52.4, longitude: 13.5 };
  return readPlanFacts({ ...usePlanBuilderStore.getState(), departure }).departure;
};
/** It came a minute ago. */
const keepReport = (minutes: number) => {
  // Only the time of issue varies, so it is the age of the report itself that makes it old, not
  // the time since it was received.
  const report = { issuedMs: Date.now() - minutes * MINUTE_MS, parsed: { wind: WIND } };
  const { queryKey } = vatsimMetarQuery('EDDB');
  queryClient.setQueryData<unknown>(queryKey, report, { updatedAt: Date.now() - MINUTE_MS });
};

test.each([
  ['the next one', testMetar('EDDB', '25010KT 9999 FEW040 12/05 Q1013'), { degrees: 250 }],
  ['none, where the station has fallen silent', null, null],
])(
  'a weather report that has grown old counts for nothing, and is followed by %s',
  async (_, data, wind) => {
    // The two ages lie on either side of the limit: 89 minutes still counts, 91 does not.
    keepReport(89);
    expect(facts()).toMatchObject({ wind: WIND, isReportDue: false });
    keepReport(91);
    expect(facts()).toMatchObject({ wind: undefined, isReportDue: true });

    fetchVatsimMetar.mockResolvedValue({ data, error: null });
    ask({ what: 'wind', icao: 'EDDB' });
    // An empty answer ends the waiting too: the wind goes from undefined, not known yet, to null,
    // known to be none.
    await vi.waitFor(() => expect(facts().isReportDue).toBe(false));
    if (wind) expect(facts().wind).toMatchObject(wind);
    else expect(facts().wind).toBeNull();
  },
);
