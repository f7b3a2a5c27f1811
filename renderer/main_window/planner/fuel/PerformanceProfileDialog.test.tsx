// @vitest-environment happy-dom
import { queryClient } from '@app/queries/queryClient';
import { QueryClientProvider } from '@tanstack/react-query';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { writeLnmPerf } from '../performance/performanceFile';
import { builtinPerformance } from '../performance/performanceProfile';
import { useAircraftPerformanceStore } from '../performance/useAircraftPerformanceStore';
import { PerformanceProfileDialog } from './PerformanceProfileDialog';

// The store and the stubbed globals outlive a test, so both are reset here. Without that, a
// profile saved in one test would break the checks for an empty store in the next.
afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
  useAircraftPerformanceStore.setState({ profiles: {} });
});

const stored = () => useAircraftPerformanceStore.getState().profiles;
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
/**
 * Undefined if there is no built-in profile for the type, which is why the tests guard it before
 * use.
 */
const b738 = builtinPerformance('B738')?.profile;

/**
 * Stubs the globals before it renders, then opens the dialog for one type and hands back the
 * onClose spy. By default the file picker answers null, as if the pilot had picked nothing.
 */
function edit(aircraftType: string, openPerformanceFile = async (): Promise<unknown> => null) {
  vi.stubGlobal('appAPI', { isRemoteClient: false });
  vi.stubGlobal('flightPlanAPI', { openPerformanceFile });
  const onClose = vi.fn();
  render(
    <QueryClientProvider client={queryClient}>
      <PerformanceProfileDialog
        target={{ aircraftType, name: 'Mine', usableFuelLbs: null }}
        onClose={onClose}
      />
    </QueryClientProvider>,
  );
  return onClose;
}

test("another type's file fills in the figures of the type that is edited", async () => {
  const header = { programName: '', programVersion: '', now: new Date() };
  // The file names the B738 while the dialog edits the C172, so the import has to replace the
  // type.
  const content = b738 && writeLnmPerf(b738, header);
  edit('C172', async () => ({ content, fileName: 'b738.lnmperf', error: null }));
  press('profileEditor.import');
  await screen.findByText('profileEditor.imported');
  // An import fills the form only. The store stays empty until the pilot saves.
  expect(stored()).toEqual({});

  press('common.save');
  expect(Object.keys(stored())).toEqual(['C172']);
  expect(stored().C172?.profile).toMatchObject({
    aircraftType: 'C172',
    cruise: { speedKt: 447, fuelFlowLbsPerHour: 5293 },
  });
});

test('a file that is none leaves the form as it is, and nothing incomplete is stored', async () => {
  const onClose = edit('C172', async () => ({ content: '<a/>', fileName: 'a', error: null }));
  press('profileEditor.import');
  await screen.findByText('profileEditor.importErrors.notLnmperf');
  expect(screen.getByDisplayValue('Mine')).toBeTruthy();

  // The target brings no figures and the failed import added none, so the speeds and flows are
  // still empty and the save stops at them.
  press('common.save');
  expect(screen.getByText('profileEditor.errors.figures')).toBeTruthy();
  expect(stored()).toEqual({});
  expect(onClose).not.toHaveBeenCalled();
});

test('what cannot be read is neither stored nor exported as something else', () => {
  const onClose = edit('B738');
  const savePerformanceFile = vi.fn();
  // Replaces the API after the dialog is rendered, which works because the export looks up the
  // global when it runs.
  vi.stubGlobal('flightPlanAPI', { savePerformanceFile });
  const taxiFuel = screen.getByLabelText('profileEditor.taxiFuel');
  fireEvent.change(taxiFuel, { target: { value: '500 kg' } });
  for (const button of ['common.save', 'profileEditor.export']) {
    press(button);
    expect(document.activeElement).toBe(taxiFuel);
    // Takes the focus away again, so that the second round proves that the export button moves it
    // and not that it stayed there from the save.
    taxiFuel.blur();
  }
  expect(stored()).toEqual({});
  expect(savePerformanceFile).not.toHaveBeenCalled();
  expect(onClose).not.toHaveBeenCalled();
});

test('an export that fails says so, one that the pilot cancels says nothing', async () => {
  edit('B738');
  const savePerformanceFile = vi.fn().mockResolvedValueOnce(null);
  vi.stubGlobal('appAPI', { isRemoteClient: false, getVersion: async () => '1.0.0' });
  vi.stubGlobal('flightPlanAPI', { savePerformanceFile });
  const exportButton = screen.getByRole<HTMLButtonElement>('button', {
    name: 'profileEditor.export',
  });
  press('profileEditor.export');
  await vi.waitFor(() => expect(savePerformanceFile).toHaveBeenCalledTimes(1));
  // The button is disabled while the export is pending. Waiting until it is enabled makes sure
  // that the empty notice is read after the outcome, not before it.
  await vi.waitFor(() => expect(exportButton.disabled).toBe(false));
  expect(screen.getByRole('status').textContent).toBe('');

  // A saved file is answered with its path as a string, a cancelled one with null. An object is
  // therefore a failure.
  savePerformanceFile.mockResolvedValueOnce({ error: 'write_failed' });
  press('profileEditor.export');
  await screen.findByText('profileEditor.exportFailed');
});

test('an own profile gives way to the built-in one', () => {
  if (b738) useAircraftPerformanceStore.getState().saveProfile(b738);
  // The target is written in lower case, yet the profile stored under B738 is found and removed,
  // since the editor normalises the type first.
  const onClose = edit('b738');
  press('profileEditor.useBuiltin');
  expect(stored()).toEqual({});
  expect(onClose).toHaveBeenCalled();
});
