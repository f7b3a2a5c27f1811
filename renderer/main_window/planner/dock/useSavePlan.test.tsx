// @vitest-environment happy-dom

import { initI18n } from '@app/locales/i18n';
import type { RouteResolution } from '@common/plan/routeResolution';
import { act, renderHook } from '@testing-library/react';
import { toast } from 'sonner';
import { afterEach, expect, test, vi } from 'vitest';
import { procedure } from '../procedures/testProcedures';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { useSavePlan } from './useSavePlan';

afterEach(() => {
  // Without both resets the calls counted on the toast in one row could carry over into the next.
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

// A warning is due only for the X-Plane format with a STAR but no arrival runway; each other row
// changes one of these.
test.each([
  ['xplane', null, 1],
  ['xplane', '27', 0],
  ['rotate', null, 0],
] as const)(
  'a plan saved for %s with the runway %s leaves out %d STARs, and says so',
  async (format, runway, count) => {
    void initI18n();
    vi.stubGlobal('analyticsAPI', { track: vi.fn() });
    const warning = vi.spyOn(toast, 'warning');
    const ends = { departure: { icao: 'EDDB', runway: '25C' }, arrival: { icao: 'LEMD', runway } };
    const plan = { version: 1100, cycle: null, ...ends, waypoints: [] };
    usePlanBuilderStore.setState({
      result: { plan } as unknown as RouteResolution,
      procedures: { star: procedure('STAR T1Y: C GATE') },
      // The path must not be empty, or save would return before it gets to the warning.
      exportPlan: async () => '/plans/EDDBLEMD.fms',
    });
    const { result } = renderHook(() => useSavePlan(vi.fn()));
    // Waits for the whole save, including the isSaving update in its finally block.
    await act(() => result.current.save(format));
    expect(warning).toHaveBeenCalledTimes(count);
  },
);
