// @vitest-environment happy-dom
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { TooltipProvider } from '@app/ui/Tooltip';
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { FmsExportTargetsList } from './FmsExportTargetsList';

/**
 * Reads the store itself, so the checks cover what saving really leaves there.
 */
const targets = () => useSettingsStore.getState().simbrief.fmsExportTargets;
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

// Adds a target and then edits it, in one run. Buttons and fields are found by their translation
// keys, which stand as their text here.
test('a target is called after its format until the pilot names it', async () => {
  vi.stubGlobal('appAPI', { pickDirectory: async () => '/fms' });
  render(
    <TooltipProvider>
      <FmsExportTargetsList />
    </TooltipProvider>,
  );
  const label = () =>
    screen.getByLabelText<HTMLInputElement>('settings.simbrief.fmsExportTargets.label');
  // Works the select by keyboard, and waits for the option, which may not be there right after the
  // key press.
  const choose = async (format: string) => {
    fireEvent.keyDown(screen.getByRole('combobox'), { key: 'Enter' });
    fireEvent.keyDown(await screen.findByRole('option', { name: format }), { key: 'Enter' });
  };

  press('settings.simbrief.fmsExportTargets.add');
  expect(label().value).toBe('X-Plane 11/12');
  await choose('IXEG 737');
  expect(label().value).toBe('IXEG 737');
  // The blanks stay in the field and are trimmed on saving, so the store gets 'Mine'.
  fireEvent.change(label(), { target: { value: ' Mine ' } });
  await choose('Aerowinx PSX');
  expect(label().value).toBe(' Mine ');
  press('common.browse');
  // The picker answers through a promise, so the folder shows up only after the click has been
  // handled.
  await waitFor(() => expect(screen.getByDisplayValue('/fms')).toBeTruthy());
  press('common.save');
  expect(targets()).toMatchObject([{ formatKey: 'psx', label: 'Mine', folderPath: '/fms' }]);

  // A saved label counts as the pilot's own, so another format must leave it alone.
  press('common.edit');
  await choose('FlightFactor A320');
  press('common.save');
  expect(targets()).toMatchObject([{ formatKey: 'ffa', label: 'Mine' }]);
});
