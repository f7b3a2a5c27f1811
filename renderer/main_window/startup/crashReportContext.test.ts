/*
 * Drives the real stores and reads from Sentry's isolation scope what a report would carry, both
 * while the feed runs and after it has ended.
 */
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useAppStore } from '@app/stores/useAppStore';
import { useMapStore } from '@app/stores/useMapStore';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { getIsolationScope, init } from '@sentry/react';
import { expect, test } from 'vitest';
import { feedCrashReportContext } from './crashReportContext';

test('a crash report tells where the pilot was and what they did last', () => {
  // Without the default integrations no breadcrumbs of their making mix with the three expected
  // below.
  init({ defaultIntegrations: false });
  const end = feedCrashReportContext();
  // Reads the scope anew at each call, so that later checks see later changes.
  const reported = () => getIsolationScope().getScopeData();

  useMapStore.getState().setNavVisibility({ ils: true, airwaysMode: 'high' });
  useAppStore.setState({ selectedICAO: 'EDDM', showSettings: true });
  useLaunchStore.setState({ selectedAircraft: { name: 'Cessna 172' } as ScannedAircraft });
  // Set after the aircraft, as the launch message takes its name from the state at that moment.
  useLaunchStore.setState({ isLaunching: true });

  const { tags, contexts, breadcrumbs } = reported();
  expect(tags.airport).toBe('EDDM');
  expect(contexts.app_state).toMatchObject({ aircraft: 'Cessna 172', start_position: null });
  expect(contexts.map_state?.active_layers).toEqual(
    expect.arrayContaining(['runways', 'ils', 'airways:high']),
  );
  // Layers that are off must be missing from the list, not listed as off.
  expect(contexts.map_state?.active_layers).not.toContain('navaids');
  expect(breadcrumbs.map(({ message }) => message)).toEqual([
    'Airport switched to EDDM',
    'Settings dialog opened',
    'Flight launched with Cessna 172',
  ]);

  // The airport switch after the end would otherwise leave a fourth breadcrumb.
  end();
  useAppStore.setState({ selectedICAO: 'LOWI' });
  expect(reported().breadcrumbs).toHaveLength(3);
});
